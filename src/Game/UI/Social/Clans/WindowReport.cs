using GaleFront.Game.UI.Framework.Windows;
using GaleFront.Game.UI.Social.Profile;

namespace GaleFront.Game.UI.Social.Clans;

/// <summary>Asks whether to report a clan. Nothing is sent, and it says so.</summary>
public sealed class WindowReport : Window
{
    public static WindowReport Build() => Kit.Dialog<WindowReport>(DialogSize.Small, window =>
    [
        Kit.Header(ClanTexts.Report, window.CloseWindow),
        Kit.Icon("icon_warning", 160),
        Kit.Paragraph(ClanTexts.ReportText),
        Kit.Button(RenameTexts.Confirm, ButtonStyle.Primary, window.ConfirmReport).Width(400).Named("ConfirmButton"),
    ]);

    public void ConfirmReport() => CloseWindow();
}
