namespace GaleFront.Platform.Notifications;

/// <summary>The ways in which notifications may call for attention.</summary>
[Flags]
public enum NotificationKinds
{
    None = 0,
    Alert = 1,
    Sound = 2,
    Badge = 4,
}
