/*
 * Lays out and fills the panel that WindowSimple shows for a purchase: a description, and an
 * approval button that carries the amount and the picture of the price.
 */
using GaleFront.Game.UI.Framework.Windows;

namespace GaleFront.Game.UI.Framework.Dialogs;

/// <summary>An offer, with its price on the button.</summary>
public sealed class BuySmthWindow() : SimpleWindowBase(SimpleCallbackType.BuySmth)
{
    private Label descriptionText = null!;
    private KitButton priceButton = null!;

    public static BuySmthWindow Build(WindowSimple window) => Kit.Dialog<BuySmthWindow>(DialogSize.Small, panel =>
    [
        panel.Header(window),
        Kit.Paragraph("", TextSize).Into(out panel.descriptionText),
        panel.ApprovalButton(window).Into(out panel.priceButton),
    ]).Hidden();

    public override void Init(Dictionary<string, object> table)
    {
        base.Init(table);
        descriptionText.Text = table.ReadText(SimpleKeys.Description);
        priceButton.ShowIcon(IconOf(table, SimpleKeys.PriceSid));
    }

    /// <summary>
    /// The amount arrives as the caption, so 50 becomes "x50". Without one the button stays blank
    /// and doesn't fall back to the base's OK text.
    /// </summary>
    protected override string ApprovalCaption(string? given) => given == null ? "" : $"x{given}";
}
