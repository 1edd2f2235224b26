/*
 * Builds the controls of a currency pack: a picture that grows beside a text column of fixed
 * width, with a bonus pennant over the corner. Build fills the fields that the other half of the
 * class writes to on Reload, so a pack is usable only when it comes from here.
 */
using GaleFront.Game.UI.Store.Tabs;

namespace GaleFront.Game.UI.Store.Packs;

public sealed partial class MaterialItem
{
    private const float TextWidth = 252;

    private Image itemIcon = null!;
    private Image rays = null!;
    private Image glow = null!;
    private Label itemNameText = null!;
    private Label itemAmountText = null!;
    private Label itemOldAmountText = null!;
    private Node bonusHolder = null!;
    /// <summary>
    /// Carries a price as plain text, where buyBtn shows a currency and a number; Reload leaves one
    /// of the two visible.
    /// </summary>
    private KitButton buyButtonHard = null!;

    public static MaterialItem Build()
    {
        // Created before its controls, because the out arguments fill its fields and both buttons
        // bind to its Buy.
        var pack = new MaterialItem();
        return Kit.Row(
                Kit.Box(
                        StoreKit.Spotlight(340, out pack.rays, out pack.glow).Fill(-12),
                        Kit.Icon((Sprite?)null).Fill(4).Into(out pack.itemIcon))
                    .Grow(),
                Kit.Column(
                        Kit.Heading("", Theme.BodySize).Into(out pack.itemNameText),
                        Kit.Heading("", Theme.DisplaySize).Into(out pack.itemAmountText),
                        StoreKit.CrossedOut(Theme.LeadSize).Into(out pack.itemOldAmountText),
                        Kit.Spacer(),
                        Kit.PriceButton(ButtonStyle.Good, pack.Buy).GrowWidth().Named("BuyButton").Into(out pack.buyBtn),
                        Kit.Button("", ButtonStyle.Good, pack.Buy).GrowWidth().Named("PayButton").Into(out pack.buyButtonHard))
                    .Gap(0).Pad(new Insets(0, 6, 0, 0)).Width(TextWidth).GrowHeight(),
                StoreKit.Pennant(Theme.Bad, Kit.Heading(TermTexts.OfferBonus, Theme.SmallSize)).At(Anchor.TopLeft, -4, 18).Into(out pack.bonusHolder))
            .Gap(8).Pad(20).On(PanelStyle.Raised).As(pack);
    }
}
