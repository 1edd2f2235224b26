/*
 * The shared receiver for player notices, such as a lost connection or a message with an action
 * button. It shows nothing and does not invoke the action passed in, so no flow can wait on it.
 */
namespace GaleFront.Game.StandIns;

public sealed class SystemMessage
{
    public static SystemMessage Instance { get; } = new();
    public void LogMessage(Sprite? icon, string message, float duration, bool important, Action? action, string? actionText) { }
    public void ServerConnectionLost() { }
    public void NoInternetConnectionWarning() { }
    public void LogMessage(string message, bool forceShow) { }
    public void Show(string messageText, float duration, Action? OnClickAction, string? actionButtonText) { }
}
