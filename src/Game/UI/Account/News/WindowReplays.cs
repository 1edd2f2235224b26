/*
 * Page with a scrolling list of five sample battles. Build leaves the list empty, and each opening
 * clears it and spawns new rows, calling Init on each once it is in place.
 */
using GaleFront.Game.UI.Framework.Windows;
using GaleFront.Game.UI.Shell;

namespace GaleFront.Game.UI.Account.News;

/// <summary>The list of recorded battles, filled with samples.</summary>
public sealed class WindowReplays : Window
{
    private const int Rows = 5;

    private RectNode replaysHolder = null!;

    public static WindowReplays Build() => Kit.Page<WindowReplays>(window =>
    [
        Kit.Title(AccountTexts.Replays).At(Anchor.TopLeft, 160, 40),
        Kit.Panel(PanelStyle.Well, Kit.Scroll(Axis.Vertical, Kit.Column().Pad(Theme.Gap).Into(out window.replaysHolder)).Fill(new Insets(0, 6)))
            .Fill(MainWindow.PageArea),
    ]);

    public override void OpenWindow(int id, Dictionary<string, object>? contentParams, Action? OnClose)
    {
        base.OpenWindow(id, contentParams, OnClose);
        // Without this a second opening would show ten rows, as closing removes none.
        replaysHolder.DestroyChildrenNow();
        for (var i = 0; i < Rows; i++)
        {
            ReplayItemUI.Build().Spawn(replaysHolder).Init();
        }
    }
}
