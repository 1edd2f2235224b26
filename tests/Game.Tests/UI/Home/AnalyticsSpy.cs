using GaleFront.Game.Services.Analytics;

namespace GaleFront.Game.Tests.UI.Home;

/// <summary>Hears the analytics events from its creation on.</summary>
internal sealed class AnalyticsSpy : IAnalyticsSender
{
    public AnalyticsSpy() => ManagerUtility.AnalyticsManager.AddAnalyticsSender(this);

    public List<AnalyticsEventType> Events { get; } = [];

    /// <summary>The tutorial's milestones, by their numbers.</summary>
    public List<int> Milestones { get; } = [];

    public void CustomEvent(AnalyticsEventType eventType, IReadOnlyDictionary<string, object> eventData)
    {
        Events.Add(eventType);
        if (eventType == AnalyticsEventType.TutorialStep)
        {
            Milestones.Add((int)eventData["stepIndex"]);
        }
    }
}
