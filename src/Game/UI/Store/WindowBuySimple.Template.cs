/*
 * Lays out the small purchase dialog, with the item's icon and count above a single buy button.
 * Build only creates the parts and keeps them in fields. The amounts, icons and click action are
 * set by the other half of the class at each opening.
 */
namespace GaleFront.Game.UI.Store;

public sealed partial class WindowBuySimple
{
    private Label MaterialCount = null!;
    private Image MaterialIcon = null!;
    private PriceButton BuyButton = null!;

    private Label Price => BuyButton.Amount;

    public static WindowBuySimple Build() => Kit.Dialog<WindowBuySimple>(DialogSize.Small, window =>
    [
        Kit.Header(ShortfallTexts.Title, window.CloseWindow),
        Kit.Paragraph(ShortfallTexts.Text, Theme.LeadSize),
        Kit.Row(
                Kit.Box(Kit.Rays(Theme.Orens.WithAlpha(0.5f), 300), Kit.Icon((Sprite?)null, 150).Into(out window.MaterialIcon)).Size(170, 170),
                Kit.Heading("", Theme.BannerSize).Into(out window.MaterialCount))
            .Height(224).GrowWidth().On(PanelStyle.Well).With(new ClipMask()),
        Kit.PriceButton(ButtonStyle.Primary, caption: ShortfallTexts.Buy).Width(440).Named("BuyButton").Into(out window.BuyButton),
    ]);
}
