/*
 * Turns a few game events into attribution events, each identified by a token. CustomEvent picks a
 * builder by event type, and whatever the builder returns is sent last; null means that nothing
 * more goes out. A builder may itself send an extra event first, for a first payment or a round
 * number of battles, so one call can produce two. Tokens are looked up when the sender is
 * constructed, so a later change of settings has no effect on it.
 */
using GaleFront.Game.Core.Levels;
using GaleFront.Platform;
using GaleFront.Platform.Analytics;

namespace GaleFront.Game.Services.Analytics.Senders;

/// <summary>Reports the tutorial, payments, leagues and round numbers of battles to the attribution service.</summary>
public sealed class AdjustAnalyticsSender : AnalyticsBase
{
    private readonly Dictionary<AnalyticsEventType, string> adjustTokens = new()
    {
        [AnalyticsEventType.TutorialStart] = Token("tutbeg"),
        [AnalyticsEventType.TutorialComplete] = Token("tutend"),
        [AnalyticsEventType.Payment] = Token("payany"),
        [AnalyticsEventType.FirstPayment] = Token("pay1st"),
    };

    /// <summary>
    /// The keys of these tables are exact counts or league numbers. A number between two of them
    /// has no event.
    /// </summary>
    private readonly Dictionary<int, string> adjustTokens_Leagues = Tokens("lge", 1, 2, 3, 4, 5);
    private readonly Dictionary<int, string> adjustTokens_BattleOveralCount = Tokens("all", 5, 10, 15, 20, 30, 50);
    private readonly Dictionary<int, string> adjustTokens_BattlesWon = Tokens("won", 5, 10, 20, 30, 50);
    private readonly Dictionary<int, string> adjustTokens_BattlesLost = Tokens("lst", 5, 10, 20, 30, 50);
    private readonly string onlineStartToken = Token("pvpbeg");
    private readonly string onlineVictoryToken = Token("pvpwon");

    public override void CustomEvent(AnalyticsEventType eventType, IReadOnlyDictionary<string, object> eventData)
    {
        // The discard arm keeps unlisted event types silent, so a new type sends nothing here
        // until it gets an arm.
        var prepared = eventType switch
        {
            AnalyticsEventType.TutorialStart or AnalyticsEventType.TutorialComplete => new AttributionEvent(adjustTokens[eventType]),
            AnalyticsEventType.Payment => Payment(eventData),
            AnalyticsEventType.BattleStart or AnalyticsEventType.Victory or AnalyticsEventType.Defeat => Battle(eventType, eventData.TextOf("gameMode")),
            AnalyticsEventType.DivisionReached => League(eventData.IntOf("league")),
            _ => null,
        };
        if (prepared is not null)
        {
            SendAdjustEvent(prepared, eventType);
        }
    }

    public void SendAdjustEvent(AttributionEvent milestone, AnalyticsEventType eventType)
    {
        AttributionService.Track(milestone);
        Log.Info($"Attribution: {eventType}");
    }

    /// <summary>The token that the settings give for a name under "AttributionTokens", or else the name itself.</summary>
    private static string Token(string name) => Settings.Get($"AttributionTokens:{name}") ?? name;

    /// <summary>
    /// Pads the number to three digits: prefix "won" and count 5 give the name "won005", which is
    /// also the token if the settings have none. A repeated count would throw, as the counts become
    /// keys.
    /// </summary>
    private static Dictionary<int, string> Tokens(string prefix, params int[] counts) => counts.ToDictionary(count => count, count => Token($"{prefix}{count:000}"));

    private AttributionEvent Payment(IReadOnlyDictionary<string, object> eventData)
    {
        var (price, currency) = (eventData.NumberOf("productPrice"), eventData.TextOf("currencyCode"));
        // While the user has no real-money purchase on record, the first-payment event goes out
        // ahead of the ordinary one. Only the ordinary one carries the transaction id.
        if (!ManagerUtility.User.firstRealMoneyPurchase)
        {
            SendAdjustEvent(new(adjustTokens[AnalyticsEventType.FirstPayment], price, currency), AnalyticsEventType.FirstPayment);
        }

        return new(adjustTokens[AnalyticsEventType.Payment], price, currency, eventData.TextOf("transactionId"));
    }

    private AttributionEvent? Battle(AnalyticsEventType eventType, string mode)
    {
        // Losses are not stored but derived: 25 battles with 15 wins make 10 losses, which matches
        // the milestone "lst010". A defeat has no token of its own, so it can send only a
        // milestone.
        var record = ManagerUtility.User.UserInfoData.statistic.global.battle;
        var (kind, token, milestones, count) = eventType switch
        {
            AnalyticsEventType.BattleStart => ("battle start", onlineStartToken, adjustTokens_BattleOveralCount, record.total_battles),
            AnalyticsEventType.Victory => ("battle victory", onlineVictoryToken, adjustTokens_BattlesWon, record.wins),
            _ => ("battle defeated", null, adjustTokens_BattlesLost, record.total_battles - record.wins),
        };
        var missing = $"Attribution: {mode} has no {kind} event";
        // Only PvP battles are reported. Other modes leave before the milestone check, so they
        // trigger no milestone either.
        if (mode != nameof(GameModeType.PvP))
        {
            Log.Error(missing);
            return null;
        }

        // Matches on equality, not on a threshold: 10 wins send an event, 11 send none.
        if (milestones.TryGetValue(count, out var milestone))
        {
            SendAdjustEvent(new(milestone), eventType);
        }

        return EventOr(token, missing);
    }

    private AttributionEvent? League(int league) => EventOr(adjustTokens_Leagues.GetValueOrDefault(league), $"Attribution: league {league} has no event");

    /// <summary>
    /// Makes a missing token a log line instead of an event, for leagues without a table entry and
    /// for defeats.
    /// </summary>
    private static AttributionEvent? EventOr(string? token, string logLine)
    {
        if (token is null)
        {
            Log.Info(logLine);
            return null;
        }

        return new AttributionEvent(token);
    }
}
