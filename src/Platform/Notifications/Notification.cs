namespace GaleFront.Platform.Notifications;

/// <summary>A message for the player, due at a local time.</summary>
public sealed record Notification(string Title, string Text, DateTime FireTime)
{
    public string? Channel { get; init; }

    public string? SmallIcon { get; init; }

    public string? LargeIcon { get; init; }

    public RepeatInterval Repeat { get; init; }

    /// <summary>Handed back when the game is launched from the notification.</summary>
    public IReadOnlyDictionary<string, string>? UserInfo { get; init; }
}
