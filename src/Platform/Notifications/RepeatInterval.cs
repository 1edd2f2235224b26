namespace GaleFront.Platform.Notifications;

/// <summary>How often a notification comes again.</summary>
public enum RepeatInterval
{
    NONE,
    HOUR,
    DAY,
    WEEK,
}
