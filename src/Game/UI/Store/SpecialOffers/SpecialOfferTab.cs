/*
 * Fills a horizontal strip with one item per special offer on sale and swaps in a notice when
 * there are none. The base tab runs Reload when this tab is enabled and at user updates, then
 * flushes the layouts and calls RepositionItems, so the holder's height is settled before items
 * copy it. Opening the tab also raises an event, which tells the rest of the game that the offers
 * were seen.
 */
using GaleFront.Game.Data.Store;
using GaleFront.Game.UI.Store.Tabs;

namespace GaleFront.Game.UI.Store.SpecialOffers;

/// <summary>A strip of the special offers that can be bought now.</summary>
public sealed class SpecialOfferTab() : StoreTab(StoreTabType.SpecialOffers)
{
    private const float spacingX = 10;
    private const float maxFullHeight = 1000;

    private readonly List<SpecialOfferItem> specialOfferItems = [];
    private Node soldOutHolder = null!;

    public static SpecialOfferTab Build() => Kit.Widget<SpecialOfferTab>(tab =>
    [
        Kit.Scroll(Axis.Horizontal, Kit.Row().Gap(spacingX).Aligned(Anchor.TopLeft).Pad(new Insets(8, 0, Theme.Margin, 0)).Into(out tab.BuyItemsHolder))
            .Fill(new Insets(-8, 0, -Theme.Margin, 0)),
        Kit.Column(Kit.Icon("menu_store", 240), Kit.Paragraph(StoreTexts.NoOffers, Theme.LeadSize)).Width(1200).Into(out tab.soldOutHolder),
    ]);

    public override void ActivateTab(bool activate)
    {
        base.ActivateTab(activate);
        if (activate)
        {
            ManagerUtility.EventManager.Event(TypeOfEvent.SpecialOffersOpened);
        }
    }

    public override void RepositionItems() => specialOfferItems.ForEach(item => item.Height(MathF.Min(BuyItemsHolder.Height, maxFullHeight)));

    public void ReloadItems()
    {
        var dataSales = User.dataOffers.GetAvialableSpecialOffers();
        InitItems(dataSales.Count, specialOfferItems, SpecialOfferItem.Build);
        // Zip stops at the shorter list, so items beyond the number of offers keep their old data.
        foreach (var (data, item) in dataSales.Zip(specialOfferItems))
        {
            item.Init(data, OnNotEnoughGold);
        }

        soldOutHolder.SetActive(dataSales.Count == 0);
    }

    protected override void Reload() => ReloadItems();
}
