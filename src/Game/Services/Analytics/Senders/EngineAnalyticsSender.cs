/*
 * Passes each event to the engine's analytics under its own name with all its entries, adding the
 * standard parameters for tutorial events and the first interaction.
 */
using GaleFront.Platform.Analytics;

namespace GaleFront.Game.Services.Analytics.Senders;

/// <summary>Reports every event whole. Those that the engine has a standard event for also get its standard parameters.</summary>
public sealed class EngineAnalyticsSender : AnalyticsBase
{
    public override void CustomEvent(AnalyticsEventType eventType, IReadOnlyDictionary<string, object> eventData)
    {
        // Works on a copy, as eventData is read-only. Standard names are added beside the original
        // ones, so a tutorial step carries both "stepIndex" and "step".
        var values = new Dictionary<string, object>(eventData);
        if (eventType is AnalyticsEventType.TutorialStart or AnalyticsEventType.TutorialStep or AnalyticsEventType.TutorialComplete)
        {
            values["tutorialId"] = eventData.TextOf(AnalyticsManager.TutorialId);
        }

        if (eventType == AnalyticsEventType.TutorialStep)
        {
            values["step"] = eventData.IntOf("stepIndex");
        }
        else if (eventType == AnalyticsEventType.FirstInteraction)
        {
            values["actionId"] = eventData.TextOf("object_id");
        }

        AnalyticsService.Engine.Report(eventType.ToString(), values);
    }
}
