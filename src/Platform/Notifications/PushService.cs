namespace GaleFront.Platform.Notifications;

/// <summary>The game's registration for remote push. Our server pushes nothing, so it stays on this machine.</summary>
public static class PushService
{
    private const string AppIdKey = "PushAppId";

    /// <summary>The game's account at the service; empty unless the settings name one.</summary>
    public static Guid AppId => Guid.TryParseExact(Settings.Get(AppIdKey), "D", out var id) ? id : Guid.Empty;

    public static InFocusDisplay InFocusDisplay { get; set; }

    /// <summary>For a host that can show pushes: the player has opened one. Null until the game has registered.</summary>
    public static Action<Notification>? Opened { get; private set; }

    public static void Register(Guid appId, Action<Notification> onOpened)
    {
        Opened = onOpened;
        Log.Info($"Remote push for {appId} has no service behind it.");
    }
}
