namespace GaleFront.Game.Services.Notifications;

/// <summary>The locator's slot for reminders shown by the device; none are scheduled yet.</summary>
public sealed class LocalNotification : Component;
