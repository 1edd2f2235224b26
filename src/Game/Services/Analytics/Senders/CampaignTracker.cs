/*
 * Reports one "Launch" event with the app id and two flags to the campaign service in its first
 * frame.
 */
using GaleFront.Platform;
using GaleFront.Platform.Analytics;

namespace GaleFront.Game.Services.Analytics.Senders;

/// <summary>Starts the campaign service.</summary>
public sealed class CampaignTracker : Component
{
    public string AppId { get; init; } = Settings.Get("CampaignAppId") ?? "";

    /// <summary>
    /// Read only in FirstFrame, so AppsFlyerDebugController can still switch it off before the
    /// report.
    /// </summary>
    public bool IsDebug { get; set; } = true;

    public bool WantsConversionData { get; init; }

    protected override void FirstFrame() =>
        AnalyticsService.Campaigns.Report("Launch", new() { ["appId"] = AppId, ["debug"] = IsDebug, ["conversionData"] = WantsConversionData });
}
