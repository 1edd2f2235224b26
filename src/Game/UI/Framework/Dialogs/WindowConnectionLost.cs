using GaleFront.Game.UI.Framework.Windows;

namespace GaleFront.Game.UI.Framework.Dialogs;

/// <summary>Says why the connection was lost, and leads back to the menu.</summary>
public sealed class WindowConnectionLost : Window
{
    private Label disconnectText = null!;

    public static WindowConnectionLost Build() => Kit.Dialog<WindowConnectionLost>(DialogSize.Small, window =>
    [
        Kit.Header("velmar:connectionLostTitle"),
        Kit.Icon("icon_no_connection", 160),
        Kit.Paragraph("flash:1588858465507", Theme.LeadSize).Into(out window.disconnectText),
        Kit.Button("velmar:backToMenu", ButtonStyle.Primary, window.CloseWindow).Width(400).Into(out window.closeButton),
    ]);

    public override void OpenWindow(int id, Dictionary<string, object>? contentParams, Action? OnClose)
    {
        base.OpenWindow(id, contentParams, OnClose);
        if (contentParams.ReadText("disconnect") is { } key)
        {
            disconnectText.Saying(key);
        }
    }

    public override void CloseWindow()
    {
        base.CloseWindow();
        ManagerUtility.LevelLoader.GoToMenu();
    }
}
