/*
 * Exercises the battle pass over the same requests a client sends: points for wins, level rewards
 * on two tracks, the endless chest, the sale of ticket and points, and the change of season. A
 * test puts the account into the wanted state with Arrange, moves the clock with Pass, sends a
 * request and reads what was gained from sbonus and what was spent from stake. Nearly all expected
 * numbers are read from the loaded rules, so the tests follow a change of balance. The last test
 * sends no requests: it simulates days of play on the account to check how fast points add up.
 */
using GaleFront.Server.Chests;
using GaleFront.Server.Features;
using GaleFront.Server.Missions;
using GaleFront.Server.Pass;
using GaleFront.Server.Players;

namespace GaleFront.Server.Tests.Passes;

public sealed class PassTests : ServerTest
{
    private const string Take = "battlepasses/take";

    private PassRules Season => Rules.Pass;

    [Fact]
    public async Task Only_paid_wins_give_points()
    {
        // The three fights separate the two conditions. A loss and a win beyond the daily limit
        // both leave out the sbonus block entirely, which is why null is expected and not an empty
        // set.
        Assert.Equal(Season.PointsPerWin, Counts((await Client.Fight(win: true))["sbonus"])[Season.Points]);
        Assert.Null((await Client.Fight(win: false))["sbonus"]);
        Arrange(account => account.Player.PaidWins = Rules.Wins.PaidPerDay);
        Assert.Null((await Client.Fight(win: true))["sbonus"]);
    }

    [Fact]
    public async Task A_reward_is_paid_once_at_its_level_in_its_season_and_on_the_elite_track_with_the_ticket()
    {
        // Requests count levels from 1 but Levels is indexed from 0, so this is one point short of
        // level 2. Level 1 is reached, so its elite reward can only be held back by the missing
        // ticket.
        Arrange(account => account.Give(Season.Points, Season.Levels[1].Points - 1));
        await AssertRefused(ReplyCode.NotReady, Take, Reward(2, PassTrack.Common));
        await AssertRefused(ReplyCode.NotEnoughItems, Take, Reward(1, PassTrack.Elite));
        // Levels outside 1 to Count are unknown on the common track. Count + 1 is valid on the
        // elite track only, where it means the endless chest.
        await AssertRefused(ReplyCode.UnknownId, Take, Reward(0, PassTrack.Common));
        await AssertRefused(ReplyCode.UnknownId, Take, Reward(Season.Levels.Count + 1, PassTrack.Common));
        // Written out because the Reward helper fills in the current season.
        await AssertRefused(ReplyCode.UnknownId, Take, ("lvl", 1), ("type", 0), ("seasonID", Rules.Season.Id - 1));

        Assert.Equal(Season.Levels[0].Common, Counts((await Client.Do(Take, Reward(1, PassTrack.Common)))["sbonus"]));
        await AssertRefused(ReplyCode.AlreadyTaken, Take, Reward(1, PassTrack.Common));

        Arrange(account => account.Give(Season.Ticket, 1));
        var reply = await Client.Do(Take, Reward(1, PassTrack.Elite));
        // Chests are grouped by their sid, each with an array of openings. Single() holds only
        // while the elite reward of level 1 is one kind of item, and that item must be a chest.
        var chests = reply["battlePassRewards"]!["chests"]![Key(Season.Levels[0].Elite.Keys.Single())]!.AsArray();
        Assert.Equal(Counts(reply["sbonus"]), Counts(Assert.Single(chests)));
        Assert.Equal("""{"1":{"level":1,"commonReward":1,"eliteReward":1}}""", (await State())["user"]!["takenBattlePass"]!.ToJsonString());
    }

    [Fact]
    public async Task The_endless_chest_stakes_its_points()
    {
        var endless = Reward(Season.Levels.Count + 1, PassTrack.Elite);
        // Enough for one endless chest and one point short of two. With a chest at 100 points, the
        // player stands 199 above the top, pays 100 and keeps 99, so the second attempt is
        // NotReady.
        Arrange(account => account.Give(Season.Points, Season.TopPoints + 2 * Season.EndlessChestPoints - 1));
        await AssertRefused(ReplyCode.NotEnoughItems, Take, endless);

        Arrange(account => account.Give(Season.Ticket, 1));
        var reply = await Client.Do(Take, endless);
        Assert.Equal(new() { [Season.Points] = Season.EndlessChestPoints }, Counts(reply["stake"]));
        Assert.NotNull(reply["battlePassRewards"]!["chests"]![Key(Season.EndlessChest)]);
        await AssertRefused(ReplyCode.NotReady, Take, endless);
    }

    [Fact]
    public async Task The_ticket_is_sold_once_and_points_up_to_the_last_level()
    {
        Arrange(account => account.Give(Sids.Gold, 10_000));
        // Two tickets in one order are refused even though none is owned yet and the gold would
        // suffice.
        await AssertRefused(ReplyCode.AlreadyTaken, "stock/buy", Order(Season.Ticket, 2));
        Assert.Equal(400, Counts((await Client.Do("stock/buy", Order(Season.Ticket, 1)))["stake"])[Sids.Gold]);
        await AssertRefused(ReplyCode.AlreadyTaken, "stock/buy", Order(Season.Ticket, 1));

        await Client.Do("stock/buy", Order(Season.Points, 10));
        // Ten points are already bought, so this order would end one above the top and is refused
        // as a whole. The next order lands exactly on the top, which works only if the refusal
        // added nothing.
        await AssertRefused(ReplyCode.AtHighestLevel, "stock/buy", Order(Season.Points, Season.TopPoints - 9));
        await Client.Do("stock/buy", Order(Season.Points, Season.TopPoints - 10));

        // With three dollar signs only triple braces interpolate, so the single ones stay as JSON:
        // sid 5 and count 2 give {"payout":{"5":2}}.
        static (string, object?) Order(int sid, int count) => ("buyData", $$$"""{"payout":{"{{{sid}}}":{{{count}}}}}""");
    }

    [Theory]
    [InlineData(0)]
    [InlineData(1)]
    public async Task A_new_season_grants_what_was_earned_and_not_taken_and_starts_over(int tickets)
    {
        var (third, fourth) = (Season.Levels[2], Season.Levels[3]);
        Arrange(account =>
        {
            // One point short of level 4, with levels 1 and 2 recorded as taken on both tracks.
            // Level 3 is therefore the one level still owed.
            account.Give(Season.Points, fourth.Points - 1);
            account.Give(Season.Ticket, tickets);
            account.Player.Pass = new PassRecord { Common = [1, 2], Elite = [1, 2] };
        });
        var expected = Counts((await State())["stock"]);
        expected.Remove(Season.Points);
        expected.Remove(Season.Ticket);
        // The ticket decides whether the elite reward of level 3 is owed as well as the common
        // one.
        foreach (var (sid, count) in tickets > 0 ? third.Common.Concat(third.Elite) : third.Common)
        {
            expected[sid] += count;
        }

        // A clock that is set back takes nothing for the player.
        Pass(-40 * Day);
        // Gives the server a request to act on at the earlier time; the next step returns to the
        // starting day, where both taken levels must still be on record.
        await State();
        Pass(40 * Day);
        Assert.Equal(2, (await State())["user"]!["takenBattlePass"]!.AsObject().Count);
        Pass(25 * Day);

        var state = await State();
        // Points and ticket were removed from the expected stock, so entries that dropped to zero
        // are left out before comparing.
        Assert.Equal(expected, Counts(state["stock"]).Where(item => item.Value > 0).ToDictionary());
        Assert.Empty(state["user"]!["takenBattlePass"]!.AsObject());
    }

    /// <summary>Five days a week: six battles, four of them won, three chests, an upgrade and one contract.</summary>
    [Fact]
    public void A_player_who_comes_most_days_reaches_the_last_level_in_the_seasons_last_third()
    {
        Pass(20 * Day);
        var day = 0;
        // The count is read before each day. The cap of 30 keeps a season that is too slow from
        // looping on: day then ends at 30 and falls outside the range below.
        for (; Server.Accounts.Edit(Client.PlayerId, account => account.Count(Season.Points)) < Season.TopPoints && day < 30; day++, Pass(Day))
        {
            // Days 0 to 4 of each week are played, 5 and 6 are skipped.
            if (day % 7 < 5)
            {
                Arrange(PlayADay);
            }
        }

        Assert.InRange(day, 20, 29);

        static void PlayADay(Account account)
        {
            var missions = account.Player.Missions;
            missions.Cells[0].Contract!.Ends = account.Now + Day;
            // Battles 0 to 3 are won and paid, 4 and 5 are lost.
            for (var battle = 0; battle < 6; battle++)
            {
                Array.ForEach(account.Player.Decks[0], sid => account.Report(new CardPlayed(account.Rules.Cards[sid], Times: 2)));
                account.Report(new BattleFought(Won: battle < 4, Seconds: 180, Paid: battle < 4));
            }

            account.Grant(Sid.WoodenChest, 3);
            account.Report(new CardUpgraded(account.Rules.Cards[Infantry], 2));
            // Claims finished missions directly on the account. Taken is set along with the
            // reward, so a later day does not pay the same assignment again.
            foreach (var assignment in Enum.GetValues<MissionKind>().SelectMany(missions.Listed))
            {
                if (account.Rules.Missions.All[assignment.Id] is var mission && !assignment.Taken && assignment.Progress >= mission.Need)
                {
                    assignment.Taken = true;
                    account.Give(mission.Reward);
                }
            }

            // Has to follow the loop, which is what marks contracts as taken.
            missions.Cells.RemoveAll(cell => cell.Contract!.Taken);
        }
    }

    private (string, object?)[] Reward(int level, PassTrack track) => [("lvl", level), ("type", (int)track), ("seasonID", Rules.Season.Id)];
}
