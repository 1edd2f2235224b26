namespace GaleFront.Platform.Analytics;

/// <summary>How the attribution service is started, and whom it tells how things went.</summary>
public sealed record AttributionConfig(string AppToken, bool Sandbox, bool SuppressLog)
{
    public int LogLevel { get; init; }

    public bool SendInBackground { get; init; }

    public bool EventBuffering { get; init; }

    public bool LaunchDeferredDeepLink { get; init; }

    public Action? SessionCreated { get; init; }

    public Action<string>? SessionFailed { get; init; }

    /// <summary>Gets the token.</summary>
    public Action<string>? EventTracked { get; init; }

    /// <summary>Gets the token and the reason.</summary>
    public Action<string, string>? EventFailed { get; init; }
}
