using GaleFront.Platform;

namespace GaleFront.Game.Services.Analytics.Senders;

/// <summary>The values that the attribution service is started with.</summary>
public sealed class AttributionSettings : Component
{
    /// <summary>The highest log level, at which nothing is logged.</summary>
    public const int Suppress = 7;

    public string AppToken { get; init; } = Settings.Get("AttributionAppToken") ?? "";

    public int LogLevel { get; init; } = Suppress;

    public bool Sandbox { get; init; } = true;

    public bool SendInBackground { get; init; }

    public bool EventBuffering { get; init; }

    public bool LaunchDeferredDeepLink { get; init; }
}
