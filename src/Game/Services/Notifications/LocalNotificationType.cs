namespace GaleFront.Game.Services.Notifications;

/// <summary>The kinds of <see cref="LocalNotification"/>, of which each has one pending at most.</summary>
public enum LocalNotificationType
{
    Simple,
    RemoteInit,
}
