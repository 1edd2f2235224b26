/*
 * Lists the store's chest offers, with the free one, if there is one, at the front. Reload relies
 * on positions: the free offer and its special item must both come first, because offers and items
 * are then paired by index.
 */
using GaleFront.Game.Data.Store;
using GaleFront.Game.UI.Store.Tabs;

namespace GaleFront.Game.UI.Store.ChestOffers;

/// <summary>Chests for gold, after the free one.</summary>
public sealed class ChestOfferTab() : StoreTab(StoreTabType.Chests)
{
    private readonly List<ChestOfferItem> chestOfferItems = [];

    protected override bool HasGift => User.UserInfoData.freeCardsboxInfo.IsReady;

    public static ChestOfferTab Build() =>
        Kit.Widget<ChestOfferTab>(tab => [StoreKit.Stall(StoreTexts.ChestsTitle, StoreTexts.ChestsNote, Kit.Row().Into(out tab.BuyItemsHolder))]);

    protected override void Reload()
    {
        var free = DataUtility.Store.chestOffers.Find(offer => offer.firstPriceValue == 0);
        // Added only to an empty list, so the item lands at index 0 and later reloads reuse it.
        if (free is not null && chestOfferItems.Count == 0)
        {
            chestOfferItems.Add(FreeChestItem.Build().Spawn(BuyItemsHolder));
        }

        // False sorts before true, so the free offer leads; the sort is stable and the others keep
        // their order.
        List<StoreChestData> chestsData = [.. DataUtility.Store.chestOffers.OrderBy(offer => offer != free)];
        InitItems(chestsData.Count, chestOfferItems, ChestOfferItem.Build);
        foreach (var (data, item) in chestsData.Zip(chestOfferItems))
        {
            item.Init(data, OnNotEnoughGold);
        }
    }
}
