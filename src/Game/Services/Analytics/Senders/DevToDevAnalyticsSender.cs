/*
 * Translates game events into the product analytics' own reports. A "Session" report with the
 * user's id precedes the first event, whatever its type, and after it a switch either reshapes the
 * event or passes it on under its own name. Every report leaves through one Send method, which
 * also writes a debug line.
 */
using GaleFront.Game.Core.Diagnostics;
using GaleFront.Platform.Analytics;

namespace GaleFront.Game.Services.Analytics.Senders;

/// <summary>Reports to the product analytics, which has calls of its own for the tutorial, levels and purchases, and takes the rest by name.</summary>
public sealed class DevToDevAnalyticsSender : AnalyticsBase
{
    /// <summary>
    /// Start and finish share the "Tutorial" report with the ordinary steps, and the negative
    /// numbers keep them apart from step indexes of zero and up.
    /// </summary>
    private const int TutorialStarted = -1;
    private const int TutorialFinished = -2;

    private bool initialized;

    public override void CustomEvent(AnalyticsEventType eventType, IReadOnlyDictionary<string, object> eventData)
    {
        // The user's id is read on the first event and not earlier, so the user data must be
        // loaded by then.
        if (!initialized)
        {
            initialized = true;
            Send("Session", new() { ["userId"] = ManagerUtility.User.UserInfoData.uID });
        }

        switch (eventType)
        {
            case AnalyticsEventType.TutorialStart:
                SendTutorialStep(TutorialStarted);
                break;
            case AnalyticsEventType.TutorialStep:
                SendTutorialStep(eventData.IntOf("stepIndex"));
                break;
            case AnalyticsEventType.TutorialComplete:
                SendTutorialStep(TutorialFinished);
                break;
            // Deliberately has its own empty case: without it the default case would report the
            // event by name.
            case AnalyticsEventType.FirstInteraction:
                break;
            case AnalyticsEventType.LevelUp:
                // Every entry except "level" counts as a resource. IntOf accepts only an int, so a
                // value of another type is reported as 0.
                var resources = eventData.Keys.Where(key => key != "level").ToDictionary(key => key, eventData.IntOf);
                Send("LevelUp", new() { ["level"] = eventData.IntOf("level"), ["resources"] = resources });
                break;
            case AnalyticsEventType.Payment:
                Send("RealPayment", eventData.Pick("transactionId", "productPrice", "productId", "currencyCode"));
                break;
            case AnalyticsEventType.InAppPurchase:
                Send("InGamePurchase", eventData.Pick("productId", "marketType", "amount", "price", "currencyCode"));
                break;
            default:
                Send(eventType.ToString(), eventData.Keys.ToDictionary(key => key, key => Typed(eventData, key)));
                break;
        }
    }

    /// <summary>
    /// Keeps whole numbers as they are, sends fractions through their text to avoid float noise,
    /// and turns everything else into text, with null becoming empty.
    /// </summary>
    private static object Typed(IReadOnlyDictionary<string, object> eventData, string key) => eventData[key] switch
    {
        (int or long) and var whole => whole,
        float or double => eventData.NumberOf(key),
        _ => eventData.TextOf(key),
    };

    private static void SendTutorialStep(int step) => Send("Tutorial", new() { ["step"] = step });

    private static void Send(string eventName, Dictionary<string, object> values)
    {
        AnalyticsService.Product.Report(eventName, values);
        TWDebug.LogFormat("Product analytics: {0}", eventName);
    }
}
