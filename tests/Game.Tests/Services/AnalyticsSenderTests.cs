/*
 * Pins down what each analytics service receives when the game reports a payment, a battle result,
 * a tutorial step or play time. The tests run inside TestGame.Run, act through the shared
 * AnalyticsManager or the game clock, and let Written turn the JSON lines that an action appended
 * into plain strings. Since Written compares the file before and after the action, anything sent
 * earlier in a test stays out of the result.
 */
using GaleFront.Game.Services.Analytics;
using GaleFront.Platform.Analytics;

namespace GaleFront.Game.Tests.Services;

public sealed class AnalyticsSenderTests
{
    private static AnalyticsManager Analytics => ManagerUtility.AnalyticsManager;

    [Fact]
    public Task A_payment_reaches_each_service_in_its_own_form_and_the_first_one_counts_twice() => TestGame.Run(game =>
    {
        // Sent ahead of the first Written call, so that whatever lines the first event brings with
        // it are in the file before counting starts.
        Analytics.SendCustomEvent(AnalyticsEventType.SomeEvent);
        Assert.Equal(
            [
                "attribution pay1st 4.99 USD",
                "attribution payany 4.99 USD t-1",
                "campaigns Purchase USD 4.99 1 sku.gold t-1",
                "campaigns Unique_PU",
                "product RealPayment t-1 4.99 Gold USD",
                "social Purchase t-1 Gold 4.99 USD",
                "engine Payment t-1 4.99 Gold USD sku.gold",
            ],
            Written(Pay));

        // With the flag set, the same payment loses its two first-time lines, pay1st and
        // Unique_PU, and five of the seven remain. Word 1 of each line is the event name.
        ManagerUtility.User.SetFirstRealMoneyPurchase(true);
        Assert.Equal(["payany", "Purchase", "RealPayment", "Purchase", "Payment"], Written(Pay).Select(line => line.Split(' ')[1]));

        static void Pay() => Analytics.SendRealPaymentEvent("t-1", 4.99f, "Gold", "USD", "sku.gold");
    });

    [Fact]
    public Task Attribution_marks_round_numbers_of_battles_and_the_first_five_leagues_and_the_rest_is_no_error() => TestGame.Run(game =>
    {
        (AnalyticsEventType Kind, int Battles, int Wins, int League, string Tokens)[] cases =
        [
            (AnalyticsEventType.BattleStart, 15, 0, 0, "all015 pvpbeg"),
            (AnalyticsEventType.BattleStart, 16, 0, 0, "pvpbeg"),
            (AnalyticsEventType.Victory, 16, 5, 0, "won005 pvpwon"),
            (AnalyticsEventType.Victory, 20, 15, 0, "pvpwon"),
            (AnalyticsEventType.Defeat, 22, 12, 0, "lst010"),
            (AnalyticsEventType.Defeat, 20, 9, 0, ""),
            (AnalyticsEventType.DivisionReached, 0, 0, 5, "lge005"),
            (AnalyticsEventType.DivisionReached, 0, 0, 6, ""),
        ];
        // Losses are battles minus wins: 22 - 12 = 10 gives lst010, while 20 - 9 = 11 gives
        // nothing.
        foreach (var (kind, battles, wins, league, tokens) in cases)
        {
            var record = ManagerUtility.User.UserInfoData.statistic.global.battle;
            (record.total_battles, record.wins) = (battles, wins);
            // An event without attribution lines yields an empty list, which joins to the empty
            // string that some cases expect.
            var lines = Written(() => Analytics.SendCustomEvent(kind, new() { ["gameMode"] = "PvP", ["league"] = league }), "attribution");
            Assert.Equal(tokens, string.Join(' ', lines.Select(line => line.Split(' ')[1])));
        }
    });

    [Fact]
    public Task The_tutorial_is_a_funnel_for_the_product_service_and_one_milestone_for_the_social_one() => TestGame.Run(game =>
    {
        // The four calls leave three product lines once the session lines are dropped.
        Assert.Equal(["product Tutorial -1", "product Tutorial 3", "product Tutorial -2"], Written(PlayTutorial, "product").Where(line => !line.Contains("Session")));
        Assert.Equal(["social TutorialCompletion 1"], Written(PlayTutorial, "social"));
        // PlayTutorial has run twice by now, yet the whole file names the player in one line.
        Assert.Single(File.ReadLines(AnalyticsFile.Path), line => line.Contains($"\"userId\":\"{game.PlayerId()}\""));

        static void PlayTutorial()
        {
            Analytics.SendTutorialStartEvent(AnalyticsManager.TutorialId);
            Analytics.SendTutorialStepEvent(AnalyticsTutorialStep.DeployInfantry);
            Analytics.SendFirstInteractionEvent("Settings_Button");
            Analytics.SendTutorialCompleteEvent(AnalyticsManager.TutorialId);
        }
    });

    [Fact]
    public Task Play_time_is_reported_by_the_minute_in_the_first_hour_and_then_by_the_day() => TestGame.Run(
        game =>
        {
            Assert.Equal(["campaigns Timer 59 1"], PlayAcross(59));
            Assert.Empty(PlayAcross(60));
            // 49 hours hold two whole days, hence the count of 2 in the second function.
            game.SkipTime(TimeSpan.FromHours(49));

            List<string> PlayAcross(int minute)
            {
                // One second short of the minute, so that the three seconds passed below cross it:
                // 59 * 60 - 1 = 3539 becomes 3542.
                LocalPlayerDataManager.Instance.LocalSessionData.SecondsInGame = minute * 60 - 1;
                return Written(() => game.Pass(3), "campaigns");
            }
        },
        game => Assert.Single(File.ReadLines(AnalyticsFile.Path), line => line.Contains("""{"24h_count":"2","24h_time":"60",""")));

    /// <summary>The lines that the action adds to the file, each as its service, event and values.</summary>
    private static List<string> Written(Action action, string service = "")
    {
        var before = File.ReadLines(AnalyticsFile.Path).Count();
        action();
        // The collection expression reads the file at once, so later events cannot slip into the
        // result. The service is the first word of each line, which is why a prefix test can
        // filter by it.
        return
        [
            .. File.ReadLines(AnalyticsFile.Path).Skip(before).Select(JObject.Parse)
                .Select(line => string.Join(' ', [line["service"], line["event"], .. line["data"]!.Values()]))
                .Where(line => line.StartsWith(service, StringComparison.Ordinal)),
        ];
    }
}
