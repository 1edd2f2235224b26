using GaleFront.Platform.Analytics;

namespace GaleFront.Game.Services.Analytics;

/// <summary>Writes every event to the analytics file in the player's data folder.</summary>
public sealed class FileAnalytics : AnalyticsBase
{
    public override void CustomEvent(AnalyticsEventType eventType, IReadOnlyDictionary<string, object> eventData) =>
        AnalyticsFile.Append(eventType.ToString(), eventData);
}
