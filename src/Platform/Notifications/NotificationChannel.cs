namespace GaleFront.Platform.Notifications;

/// <summary>A group of notifications that the player can silence together. It is a quiet one: no badge, lights or vibration.</summary>
public sealed record NotificationChannel(string Id, string Title, string Description, int Importance);
