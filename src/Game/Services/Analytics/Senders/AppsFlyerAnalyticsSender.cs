/*
 * Sends campaign reports from two sides: game events that arrive through CustomEvent, and a clock
 * that runs once the user's state is known. FirstFrame either calls UserReceived at once or waits
 * for the user update; UserReceived then sends the daily summary if one is due and hooks
 * TimeCounter to the timer. Both timed reports share minutesSpentInGame and the stored session
 * data.
 */
using GaleFront.Game.Core.Persistence;
using GaleFront.Game.Core.Timing;
using GaleFront.Game.Net.State;
using GaleFront.Platform.Analytics;

namespace GaleFront.Game.Services.Analytics.Senders;

/// <summary>Reports play time, progress and purchases to the campaign service, which takes texts only.</summary>
public sealed class AppsFlyerAnalyticsSender : AnalyticsBase
{
    private const int SecondsPerMinute = 60;
    private const int SecondsPerDay = 86400;
    /// <summary>
    /// Minute reports stop at one hour: 3599 seconds still count as minute 59, 3600 seconds send
    /// nothing.
    /// </summary>
    private const int SecondsCounted = 3600;

    /// <summary>
    /// The last minute seen, so that a tick within the same minute sends nothing.
    /// </summary>
    private int minutesSpentInGame;

    private static UserData User => ManagerUtility.User;

    private static LocalSessionData Session => LocalPlayerDataManager.Instance.LocalSessionData;

    public override void CustomEvent(AnalyticsEventType eventType, IReadOnlyDictionary<string, object> eventData)
    {
        if (eventType == AnalyticsEventType.DivisionReached)
        {
            Send("Progress", ("Level", eventData.TextOf("divisionRating")), ("Status", "Win"));
        }
        else if (eventType == AnalyticsEventType.Payment)
        {
            Send(
                "Purchase",
                ("currency", eventData.TextOf("currencyCode")),
                ("revenue", eventData.TextOf("productPrice")),
                ("quantity", "1"),
                ("SKU", eventData.TextOf("SKU")),
                ("TRANSACTION_ID", eventData.TextOf("transactionId")));
            // Sent in addition to the purchase, while the user has no real-money purchase on
            // record.
            if (!User.firstRealMoneyPurchase)
            {
                Send("Unique_PU");
            }
        }
    }

    public void UserReceived()
    {
        // Unsubscribes first, so that later user updates do not hook TimeCounter to the timer
        // again.
        User.OnUserInfoUpdate -= UserReceived;
        minutesSpentInGame = Session.SecondsInGame / SecondsPerMinute;
        // Whole days since the account was created: 200000 seconds divided by 86400 give 2. The
        // number is stored before sending, so each day count is reported once at most, and days
        // without play are skipped.
        var days = (int)((ManagerUtility.unixTime.GetServerTime() - User.UserInfoData.createtime) / SecondsPerDay);
        if (Session.DaysSinceFirstLaunch < days)
        {
            Session.DaysSinceFirstLaunch = days;
            Send("Timer", ("24h_count", $"{days}"), ("24h_time", $"{minutesSpentInGame}"), ("24h_sessions", $"{Session.CurrentSessionNumder}"));
        }

        Timer.OnTickAlways += TimeCounter;
    }

    public void TimeCounter()
    {
        // Whole minutes by integer division: 119 seconds are minute 1, 120 seconds are minute 2
        // and cause a report.
        var minutes = Session.SecondsInGame / SecondsPerMinute;
        if (Session.SecondsInGame < SecondsCounted && minutes != minutesSpentInGame)
        {
            minutesSpentInGame = minutes;
            Send("Timer", ("time", $"{minutes}"), ("session_n", $"{Session.CurrentSessionNumder}"));
        }
    }

    protected override void FirstFrame()
    {
        base.FirstFrame();
        if (User.UserStateReceived)
        {
            UserReceived();
        }
        else
        {
            User.OnUserInfoUpdate += UserReceived;
        }
    }

    protected override void WhenDestroyed()
    {
        // Removes both handlers, whichever stage was reached; removing one that was not added does
        // nothing.
        User?.OnUserInfoUpdate -= UserReceived;
        Timer.OnTickAlways -= TimeCounter;
    }

    private static void Send(string eventName, params (string Key, string Value)[] values) =>
        AnalyticsService.Campaigns.Report(eventName, values.ToDictionary(entry => entry.Key, object (entry) => entry.Value));
}
