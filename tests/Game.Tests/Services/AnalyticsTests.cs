/*
 * Covers three calculations behind the reports: rating buckets, currencies picked out of a reward,
 * and card play totals. The first is a pure function, while the other two need a running game and
 * are checked through the analytics file and the StatisticsManager.
 */
using GaleFront.Game.Services.Analytics;
using GaleFront.Platform.Analytics;

namespace GaleFront.Game.Tests.Services;

public sealed class AnalyticsTests
{
    /// <summary>
    /// Buckets are 75 wide and include their lower bound, so 150 opens a new one. Negative ratings
    /// round down: -1 falls into -75-0, where plain integer division would give 0.
    /// </summary>
    [Theory]
    [InlineData(149, "75-150")]
    [InlineData(150, "150-225")]
    [InlineData(-1, "-75-0")]
    public void Ratings_are_reported_in_buckets(int rating, string bucket) => Assert.Equal(bucket, AnalyticsManager.RatingBucket(rating));

    [Fact]
    public Task The_currencies_of_a_reward_are_written_to_the_analytics_file() => TestGame.Run(game =>
    {
        // Amounts may be strings or numbers; the entry for 20 yields no accrual line.
        ManagerUtility.AnalyticsManager.ExtractCurrencyAccrual(JObject.Parse("""{"2":"15","20":3,"544":40}"""), CurrencySourceType.BattleReward);

        var accruals = File.ReadLines(AnalyticsFile.Path).Select(JObject.Parse)
            .Where(line => (string?)line["service"] == "engine" && (string?)line["event"] == "CurrencyAccrual");
        Assert.Equal(["Gold 15 BattleReward 1 1", "Oren 40 BattleReward 1 1"], accruals.Select(line => string.Join(' ', line["data"]!.Values())));
    });

    [Fact]
    public Task Cards_are_counted_in_the_order_of_their_first_play_and_reported_once() => TestGame.Run(game =>
    {
        // Card 20 keeps its first place and first cost of 3; the later 9 just raises its progress
        // to 2.
        foreach (var (sid, cost) in new[] { (20, 3), (541, 4), (20, 9) })
        {
            ManagerUtility.EventManager.Event(new CardUseEventData(sid, cost, null));
        }

        Assert.Equal(
            """{"stats":[{"progress":2,"cost":3,"controller":"battlestats","target":20,"action":"use"},"""
            + """{"progress":1,"cost":4,"controller":"battlestats","target":541,"action":"use"}]}""",
            ManagerUtility.StatisticsManager.GetStatistics());
        Assert.Empty(ManagerUtility.StatisticsManager.GetStatistics());
    });
}
