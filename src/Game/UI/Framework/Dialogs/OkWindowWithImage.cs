/*
 * Lays out and fills the panel of WindowSimple that reports an amount of some item, as one row of
 * text, count, picture and more text. WindowSimple.EndCraft opens it with the result of a craft.
 */
using GaleFront.Game.UI.Framework.Windows;

namespace GaleFront.Game.UI.Framework.Dialogs;

/// <summary>A notice about so many of an item.</summary>
public sealed class OkWindowWithImage() : SimpleWindowBase(SimpleCallbackType.OkWithImage)
{
    private Label textBeforeCount = null!;
    private Label count = null!;
    private Label textAfterIcon = null!;
    private Image icon = null!;

    public static OkWindowWithImage Build(WindowSimple window) => Kit.Dialog<OkWindowWithImage>(DialogSize.Small, panel =>
    [
        panel.Header(window),
        Kit.Row(
            Kit.Label("", TextSize).Into(out panel.textBeforeCount),
            Kit.Heading("", Theme.SubtitleSize).Tinted(Theme.Gold).Into(out panel.count),
            Kit.Icon("ui_clear", 112).Into(out panel.icon),
            Kit.Label("", TextSize).Into(out panel.textAfterIcon)).Pad(Theme.Gap).GrowWidth().On(PanelStyle.Well),
        panel.ApprovalButton(window),
    ]).Hidden();

    /// <summary>
    /// The parts of the row are independent. EndCraft sends no text for after the icon, and without
    /// a sid IconOf gives the transparent sprite.
    /// </summary>
    public override void Init(Dictionary<string, object> table)
    {
        base.Init(table);
        textBeforeCount.Text = table.ReadText(SimpleKeys.TextBeforeCount);
        count.Text = table.ReadText(SimpleKeys.Count);
        textAfterIcon.Text = table.ReadText(SimpleKeys.TextAfterIcon);
        icon.Sprite = IconOf(table, SimpleKeys.Sid);
    }
}
