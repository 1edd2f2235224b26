/*
 * Maps four game events to the standard names and parameters of the social service, and drops the
 * others because the switch has no default case.
 */
using GaleFront.Platform.Analytics;

namespace GaleFront.Game.Services.Analytics.Senders;

/// <summary>Reports the four things that the social service has standard events for.</summary>
public sealed class FacebookAnalyticsSender : AnalyticsBase
{
    private static AnalyticsService Service => AnalyticsService.Social;

    public override void CustomEvent(AnalyticsEventType eventType, IReadOnlyDictionary<string, object> eventData)
    {
        switch (eventType)
        {
            case AnalyticsEventType.TutorialComplete:
                Service.Report("TutorialCompletion", new() { ["success"] = 1 });
                break;
            case AnalyticsEventType.LevelUp:
                Service.Report("LevelAchieved", eventData.Pick("level"));
                break;
            case AnalyticsEventType.Payment:
                // Entries taken by Pick are left out when absent, while the amount and the
                // currency are always present, as 0 or empty if the event lacks them. They are set
                // apart because their names or types change.
                Service.Report("Purchase", new(eventData.Pick("transactionId", "productId"))
                {
                    ["amount"] = eventData.NumberOf("productPrice"),
                    ["currency"] = eventData.TextOf("currencyCode"),
                });
                break;
            case AnalyticsEventType.InAppPurchase:
                Service.Report("CreditsSpent", new(eventData.Pick("productId", "marketType", "amount", "currencyCode")) { ["sum"] = eventData.NumberOf("price") });
                break;
        }
    }
}
