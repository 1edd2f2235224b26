/*
 * Checks that a device clock set wrong, ahead or behind, neither blocks a player nor pays anything
 * twice. Each test moves the clock away, lets the server see the wrong time through requests, and
 * then moves it back. Stops are given as days from the starting moment, not from the stop before.
 * What is compared afterwards is chest timers, daily limits, missions and everything a season
 * holds.
 */
using GaleFront.Server.Pass;

namespace GaleFront.Server.Tests.Players;

public sealed class WrongClockTests : ServerTest
{
    [Fact]
    public async Task A_clock_that_was_a_year_ahead_holds_nothing_up_for_longer_than_its_own_time()
    {
        Pass(365 * Day);
        var chest = ("uniqId", (string?)(await Client.Fight(win: true))["chest"]!["UniqID"]);
        // The wait that is left, measured while the clock is a year ahead. After the clock is set
        // back, the chest must be ready after just this long, even though its finish time was set
        // in the future.
        var seconds = (long)(await Client.Do("Cardsbox/OpenChest", chest))["OpenInfo"]!["Finish"]! - Now;
        // Uses up the day's paid wins and fills the daily chest, so that any renewal would show.
        Arrange(account => (account.Player.PaidWins, account.Player.DailyChest.Wins) = (Rules.Wins.PaidPerDay, 5));
        await Client.Do("Cardsbox/OpenDailyChest", ("uniqId", Server.Accounts.Get(Client.PlayerId).DailyChest.Chest.Id));

        // Setting the clock back is no way to a new day.
        Pass(-365 * Day);
        Assert.Null((await Client.Fight(win: true))["sbonus"]);

        Pass(seconds);
        await Client.Do("Cardsbox/TakeReward", chest);

        // One day after the corrected time, the daily limits start afresh: the win pays again and
        // is the first to count for the daily chest.
        Pass(Day);
        var win = await Client.Fight(win: true);
        Assert.Contains(Sids.Orens, Counts(win["sbonus"]));
        Assert.Equal(1, (int)win["dailyChest"]!.AsObject().Single().Value!["wins"]!);
    }

    [Theory]
    [InlineData(-1)]
    [InlineData(-4000, -4001)]
    [InlineData(-4000, -3999)]
    public async Task A_clock_that_was_behind_renews_only_what_is_due_when_it_is_put_right(params int[] trip)
    {
        var start = Now;
        // The whole trip is made twice. Coming back to the same day, dailies keep their progress
        // of 1; coming back a day later, they are renewed to 0. Challenges keep theirs both times.
        foreach (var daysLater in new[] { 0, 1 })
        {
            foreach (var days in trip)
            {
                await TravelTo(days);
            }

            // Set at the last wrong stop, so the check shows what the return itself does to the
            // progress.
            Arrange(account => account.Player.Missions.Dailies.Concat(account.Player.Missions.Challenges).ToList().ForEach(mission => mission.Progress = 1));
            await TravelTo(daysLater);

            var missions = Server.Accounts.Get(Client.PlayerId).Missions;
            Assert.All(missions.Dailies, quest => Assert.Equal(1 - daysLater, quest.Progress));
            Assert.All(missions.Challenges, challenge => Assert.Equal(1, challenge.Progress));
        }

        Task TravelTo(int day)
        {
            Pass(start + day * (long)Day - Now);
            return State();
        }
    }

    /// <summary>A trip is the days by which the clock is off at each launch. The player fights, buys and claims at every one.</summary>
    [Theory]
    [InlineData(-12)]
    [InlineData(-4000)]
    [InlineData(25)]
    [InlineData(365)]
    [InlineData(36_500)]
    [InlineData(-4000, -3970, -3940)]
    [InlineData(-40, -39)]
    [InlineData(25, 0, -12, 0, 25, 0, -12)]
    [InlineData(-4000, 365, -12, 0, 60, -400)]
    public async Task A_season_is_found_as_it_was_left_and_ends_once_when_it_should(params int[] trip)
    {
        // Taken now because Rules.Season follows the clock and will be another season during the
        // trip.
        var (season, start, league) = (Rules.Season, Now, Rules.Leagues[^1]);
        var rival = await SignIn("rival");
        await rival.Fight(win: true);
        Arrange(account =>
        {
            account.Rating = league.Ratings.Min + 1000;
            account.Give(Sids.Gold, 100_000);
        });
        // The left side is read before Play runs, so this is the old rating plus what the first
        // win gained.
        var rating = Server.Accounts.Get(Client.PlayerId).Lifetime.Rating + await Play();
        var (left, results) = (await Describe(), new List<int>());

        // The added 0 makes each trip end at the true date. A 0 inside a trip runs the same checks
        // midway.
        foreach (var days in trip.Append(0))
        {
            // The cast to long matters: 36,500 days of 86,400 seconds are about 3.15 billion, more
            // than an int holds.
            Pass(start + days * (long)Day - Now);
            // A result waits in the state until it is collected. Each one is noted so that repeats
            // can be found at the end.
            if ((await State())["user"]!["statistic"]!["seasonResult"] is { } result)
            {
                Assert.Contains((int)result["seasonID"]!, Rules.Tops.Listed);
                results.Add((int)result["seasonID"]!);
                await Client.Do("rating/getResultSeason");
            }

            // At a wrong date the players only play on, which gives the server something to mix up
            // with the season they left.
            if (days != 0)
            {
                rating += await Play();
                await rival.Fight(win: true);
                continue;
            }

            // Back at the true date, the season must read exactly as it did before the trip, its
            // purchases must still count as made, and the rating must show wins but no drop.
            Assert.Equal(left, await Describe());
            Assert.Equal(rating, Server.Accounts.Get(Client.PlayerId).Lifetime.Rating);
            await AssertRefused(ReplyCode.AlreadyTaken, "battlepasses/take", Reward(PassTrack.Elite));
            await AssertRefused(ReplyCode.AlreadyTaken, "stock/buy", Ticket());
            await AssertRefused(ReplyCode.AlreadyTaken, "orders/buy", Offer());
        }

        Pass(season.Ends + 1 - Now);
        var end = (await State())["user"]!["statistic"]!;
        // If the trip ran past the season's end, its result was already collected and must not
        // come again. Otherwise it is due now.
        Assert.Equal(results.Contains(season.Id) ? null : season.Id, (int?)end["seasonResult"]?["seasonID"]);
        Assert.Equal(results.Distinct(), results);
        Assert.Equal(rating - league.SeasonDrop, (int)end["global"]!["battle"]!["rating"]!);

        // Uses Try because a season visited before refuses what was already bought or taken.
        // Returns the rating gained by the win, for the caller's running total.
        async Task<int> Play()
        {
            Arrange(account => account.Give(Rules.Pass.Points, Rules.Pass.Levels[0].Points));
            await Client.Try("stock/buy", Ticket());
            await Client.Try("orders/buy", Offer());
            await Client.Try("battlepasses/take", Reward(PassTrack.Common));
            await Client.Try("battlepasses/take", Reward(PassTrack.Elite));
            return (int)(await Client.Fight(win: true))["globalRating"]!;
        }

        // All that a season is to its players, and where it ranks them.
        async Task<string> Describe()
        {
            var state = await State();
            var (user, stock) = (state["user"]!, Counts(state["stock"]));
            var profile = (await Client.Do("user/getUserInfoById", ("whoseInfo", $"[\"{rival.PlayerId}\"]")))["users"]![0]!;
            var top = await Client.Do("rating/topusersAllTops", ("rID", season.Id));
            // Joined into one string so that a single comparison covers them all and a failure
            // shows where they differ.
            return string.Join('\n', stock[Rules.Pass.Points], stock[Rules.Pass.Ticket], user["takenBattlePass"], user["purchasesStoreCount"],
                user["statistic"]!["currentSeason"], profile["statistic"]!["currentSeason"], top["self"], top["playersTop"]);
        }

        (string, object?)[] Reward(PassTrack track) => [("lvl", 1), ("type", (int)track), ("seasonID", Rules.Season.Id)];
        (string, object?)[] Ticket() => [("buyData", $$$"""{"payout":{"{{{Rules.Pass.Ticket}}}":1}}""")];
        (string, object?)[] Offer() => [("storeType", 1), ("storeTab", 0), ("storeItemID", Rules.Season.Id * 100 + 3), ("priceText", "0")];
    }
}
