namespace GaleFront.Game.Services.Notifications;

/// <summary>The locator's slot for messages pushed by a server; ours pushes none.</summary>
public sealed class PushNotificationsManager : Component;
