/*
 * Shows a reason for the lost connection and returns the player to the menu once it is closed. The
 * caller may pass a text key under ReasonKey.
 */
using GaleFront.Game.UI.Framework.Windows;

namespace GaleFront.Game.UI.Framework.Dialogs;

/// <summary>Says why the connection was lost, and leads back to the menu.</summary>
public sealed class WindowConnectionLost : Window
{
    private const string ReasonKey = "disconnect";

    private Label disconnectText = null!;

    public static WindowConnectionLost Build() => Kit.Dialog<WindowConnectionLost>(DialogSize.Small, window =>
    [
        Kit.Header(CommonTexts.ConnectionLostTitle),
        Kit.Icon("icon_no_connection", 160),
        Kit.Paragraph(CommonTexts.ConnectionLost, Theme.LeadSize).Into(out window.disconnectText),
        Kit.Button(CommonTexts.BackToMenu, ButtonStyle.Primary, window.CloseWindow).Width(400).Into(out window.closeButton),
    ]);

    public override void OpenWindow(int id, Dictionary<string, object>? contentParams, Action? OnClose)
    {
        base.OpenWindow(id, contentParams, OnClose);
        // Without a reason the label is left alone; after Build it holds the general
        // ConnectionLost text.
        if (contentParams.ReadText(ReasonKey) is { } key)
        {
            disconnectText.Saying(key);
        }
    }

    /// <summary>
    /// The menu is loaded here and not in the button's handler, so any call that closes the window
    /// leads there.
    /// </summary>
    public override void CloseWindow()
    {
        base.CloseWindow();
        ManagerUtility.LevelLoader.GoToMenu();
    }
}
