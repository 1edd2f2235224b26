/*
 * Builds the stall for one chest: heading, lit picture, two totals and an action at the foot.
 * Build makes the plain version with a price button, while FreeChestItem calls Stand with an
 * action and colours of its own. Stand fills the fields as it lays out the column, and those
 * fields are what ShowChest writes to later.
 */
using GaleFront.Game.UI.Store.Tabs;

namespace GaleFront.Game.UI.Store.ChestOffers;

public partial class ChestOfferItem
{
    private Image itemIcon = null!;
    private Image rays = null!;
    private Image glow = null!;
    private Label itemNameText = null!;
    private Label totalCardsCount = null!;
    private Label totalOrensCount = null!;
    private Node orensHolder = null!;

    public static ChestOfferItem Build()
    {
        // The item exists before its layout, since the button needs its Buy method and the out
        // arguments fill its fields.
        var item = new ChestOfferItem();
        return item.Stand(PanelStyle.Raised, Theme.Gold, Kit.PriceButton(ButtonStyle.Good, item.Buy).GrowWidth().Named("BuyButton").Into(out item.buyBtn)).As(item);
    }

    /// <summary>The chest with its name and what it holds, over the way to get it.</summary>
    protected LinearLayout Stand(PanelStyle panel, Color light, Component action, params ReadOnlySpan<Component> overPicture)
    {
        var stand = Kit.Column(
                Kit.Heading("", Theme.LeadSize).Set(name => name.Gradient = Theme.Brass).Height(56).Into(out itemNameText),
                Kit.Box(
                        StoreKit.Spotlight(420, out rays, out glow).Fill(-14),
                        Kit.Tappable(Kit.Icon((Sprite?)null, 280).Into(out itemIcon), ItemIconClicked))
                    .Holding(overPicture).Grow(),
                Total("icon_cards", Kit.Heading("", Theme.LeadSize).Into(out totalCardsCount)),
                Total("icon_orens", Kit.Heading("", Theme.LeadSize).Into(out totalOrensCount)).Into(out orensHolder),
                action)
            .Gap(8).Pad(20).On(panel).Grow();
        // Has to follow the column, because Spotlight assigns both images while that expression
        // runs.
        rays.Color = glow.Color = light.WithAlpha(0.35f);
        return stand;
    }

    private static LinearLayout Total(string icon, Label amount) => Kit.Row(Kit.Icon(icon, 48), amount).Gap(12).Height(60).GrowWidth().On(PanelStyle.Well);
}
