namespace GaleFront.Game.Services.Analytics;

/// <summary>A sender that is registered with the analytics manager from its first frame until it is disabled.</summary>
public abstract class AnalyticsBase : Component, IAnalyticsSender
{
    public abstract void CustomEvent(AnalyticsEventType eventType, IReadOnlyDictionary<string, object> eventData);

    protected override void FirstFrame() => ManagerUtility.AnalyticsManager.AddAnalyticsSender(this);

    protected override void WhenDisabled() => ManagerUtility.AnalyticsManager.RemoveAnalyticsSender(this);
}
