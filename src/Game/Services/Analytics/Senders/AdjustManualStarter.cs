/*
 * Starts the attribution service as soon as this component is created, with the values of the
 * settings component it was given, and routes the service's four callbacks to the logs.
 */
using GaleFront.Game.Core.Diagnostics;
using GaleFront.Platform.Analytics;

namespace GaleFront.Game.Services.Analytics.Senders;

/// <summary>Starts the attribution service.</summary>
public sealed class AdjustManualStarter : Component
{
    public required AttributionSettings service { get; init; }

    /// <summary>
    /// The third argument is true only at the Suppress level, so changing LogLevel alters that flag
    /// as well as the level itself.
    /// </summary>
    protected override void WhenCreated() => AttributionService.Start(new(service.AppToken, service.Sandbox, service.LogLevel == AttributionSettings.Suppress)
    {
        LogLevel = service.LogLevel,
        SendInBackground = service.SendInBackground,
        EventBuffering = service.EventBuffering,
        LaunchDeferredDeepLink = service.LaunchDeferredDeepLink,
        SessionCreated = () => TWDebug.Log("Attribution: session created"),
        SessionFailed = message => Log.Info($"Attribution: session failed: {message}"),
        EventTracked = token => TWDebug.Log($"Attribution: event {token} tracked"),
        EventFailed = (token, message) => Log.Info($"Attribution: event {token} failed: {message}"),
    });
}
