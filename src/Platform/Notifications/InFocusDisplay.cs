namespace GaleFront.Platform.Notifications;

/// <summary>How a push that arrives while the game is in front is shown.</summary>
public enum InFocusDisplay
{
    None,
    InAppAlert,
    Notification,
}
