namespace GaleFront.Game.Services.Analytics;

/// <summary>A destination of analytics events. It is called inside the game's own work, so it must not block.</summary>
public interface IAnalyticsSender
{
    void CustomEvent(AnalyticsEventType eventType, IReadOnlyDictionary<string, object> eventData);
}
