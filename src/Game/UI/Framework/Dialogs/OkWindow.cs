/*
 * Lays out and fills the plainest panel of WindowSimple, a paragraph over one approval button; the
 * base class fills the title and the button's caption.
 */
using GaleFront.Game.UI.Framework.Windows;

namespace GaleFront.Game.UI.Framework.Dialogs;

/// <summary>A notice with one button.</summary>
public sealed class OkWindow() : SimpleWindowBase(SimpleCallbackType.Ok)
{
    private Label mainText = null!;

    public static OkWindow Build(WindowSimple window) => Kit.Dialog<OkWindow>(DialogSize.Small, panel =>
    [
        panel.Header(window),
        Kit.Paragraph("", TextSize).Into(out panel.mainText),
        panel.ApprovalButton(window).Width(400),
    ]).Hidden();

    /// <summary>
    /// WindowSimple calls this each time it shows the panel.
    /// </summary>
    public override void Init(Dictionary<string, object> table)
    {
        base.Init(table);
        mainText.Text = table.ReadText(SimpleKeys.MainText);
    }
}
