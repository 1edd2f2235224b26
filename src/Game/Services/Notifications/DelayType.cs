namespace GaleFront.Game.Services.Notifications;

/// <summary>The unit of a notification's delay.</summary>
public enum DelayType
{
    InSeconds,
    InMinutes,
    InHours,
    InDays,
    InYears,
}
