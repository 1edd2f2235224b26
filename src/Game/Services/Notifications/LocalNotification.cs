/*
 * Collects notifications in memory while the player is in the game and hands them to the
 * notification centre when they leave or quit. On return, whatever the centre has is cancelled.
 * Fire times are fixed when a notification is added, not when the player leaves.
 */
using GaleFront.Platform.Notifications;

namespace GaleFront.Game.Services.Notifications;

/// <summary>Holds single notifications until the player leaves or quits, schedules them then, and cancels them on their return.</summary>
public sealed class LocalNotification : BackgroundWatcher
{
    private const string DataKey = "data";

    /// <summary>
    /// Keyed by kind, so adding a second one of the same kind overwrites the first. Entries stay
    /// here only until they are scheduled.
    /// </summary>
    private readonly Dictionary<LocalNotificationType, Notification> notifications = [];

    public NotificationCentre Centre { get; } = new("notifications.json") { Kinds = NotificationKinds.Alert | NotificationKinds.Sound | NotificationKinds.Badge };

    /// <summary>
    /// Turns the delay into a local time at once. A delay of 0 gives the present moment, and the
    /// time may have passed already if the player leaves later.
    /// </summary>
    public static Notification CreateNotification(long fireAfterSec, RepeatInterval repeatInterval, string alertTitle, string alertText) =>
        new(alertTitle, alertText, Clock.LocalNow.AddSeconds(fireAfterSec))
        {
            Repeat = repeatInterval,
            UserInfo = new Dictionary<string, string> { [DataKey] = "Зашел по нотификатору!!!" },
        };

    /// <summary>Replaces the pending one of its kind. The delay runs from now.</summary>
    public void AddLocalNotification(
        LocalNotificationType notificationType, long notificationDelay, DelayType delayType, string alertTitle, string alertText, RepeatInterval repeatInterval) =>
        notifications[notificationType] = CreateNotification(notificationDelay * SecondsIn(delayType), repeatInterval, alertTitle, alertText);

    public void SendAllNotification()
    {
        if (notifications.Count > 0)
        {
            Centre.Schedule(notifications.Values);
            // Emptied so that quitting after leaving does not schedule the same notifications
            // twice. They are not restored on return, so a caller that still wants one must add it
            // again.
            notifications.Clear();
        }
    }

    /// <summary>
    /// Cancels only what the centre holds; notifications that still wait in the dictionary are
    /// kept.
    /// </summary>
    public void CancelAllNotification() => Centre.CancelAll();

    protected override void WhenEnabled() => Centre.Launched += DidLaunchWithLocalNotificationEvent;

    protected override void WhenDisabled() => Centre.Launched -= DidLaunchWithLocalNotificationEvent;

    protected override void WhenLeft() => SendAllNotification();

    protected override void WhenReturned() => CancelAllNotification();

    protected override void WhenQuitting() => SendAllNotification();

    /// <summary>
    /// Factor for the delay: 3 with InHours becomes 3 × 3600 = 10800 seconds. A year counts as 365
    /// days, and a value outside the enum gives 0, so its notification is due at once.
    /// </summary>
    private static long SecondsIn(DelayType unit) => unit switch
    {
        DelayType.InSeconds => 1,
        DelayType.InMinutes => TimeSpan.SecondsPerMinute,
        DelayType.InHours => TimeSpan.SecondsPerHour,
        DelayType.InDays => TimeSpan.SecondsPerDay,
        DelayType.InYears => 365 * TimeSpan.SecondsPerDay,
        _ => 0,
    };

    private static void DidLaunchWithLocalNotificationEvent(Notification notification) =>
        Log.Info($"Launched by a notification: {notification.UserInfo?.GetValueOrDefault(DataKey)}");
}
