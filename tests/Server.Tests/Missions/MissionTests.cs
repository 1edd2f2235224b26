/*
 * Checks the three kinds of missions: dailies, weekly challenges and contracts, which run against
 * a clock in cells of their own. Tests set missions up directly in the account, make progress
 * through real battles, upgrades and chests, and read it back with List, which asks for a fresh
 * state each time. Pass moves the clock over renewals, contract times and rests. The star chests,
 * bought with what missions pay, are covered as well.
 */
using GaleFront.Server.Missions;

namespace GaleFront.Server.Tests.Missions;

public sealed class MissionTests : ServerTest
{
    /// <summary>
    /// The three names are blocks of the user in the state. Each keeps its missions under "list",
    /// as id and progress.
    /// </summary>
    private const string Dailies = "daylicsQuest";
    private const string Challenges = "notNecessaryDaylics";
    private const string Contracts = "daylics";
    private const int WinTwo = 2;
    private const int WinThreeContract = 109;

    private MissionRules Missions => Rules.Missions;

    [Fact]
    public async Task Battles_upgrades_and_chests_count_up_to_the_need_and_each_reward_is_paid_once()
    {
        Arrange(account =>
        {
            // Assign takes pairs of id and progress. Challenge 201 starts at 19, one step from its
            // end.
            account.Player.Missions.Dailies.Assign((1, 0), (WinTwo, 0), (4, 0), (5, 0));
            account.Player.Missions.Challenges.Assign((201, 19), (202, 0), (203, 0), (204, 0));
            account.Give(Infantry, 10);
        });
        await AssertRefused(ReplyCode.NotReady, "daylics/takeQDaylicReward", ("id", WinTwo));
        foreach (var win in new[] { true, false, true, true })
        {
            await Client.Fight(win);
        }

        await Client.Do("user/CardUpgrade", ("sID", Infantry));
        await Client.Do("Cardsbox/BoostAndTake", ("uniqId", Server.Accounts.Get(Client.PlayerId).Chests[0].Id));
        // Progress stops at the need: WinTwo stays at 2 after three wins, and below challenge 201
        // stays at 20.
        Assert.Equal([3, 2, 1, 1], (await List(Dailies)).Values);
        Assert.Equal([20, 1, 1, 4], (await List(Challenges)).Values);

        // A daily can't be claimed through the action for challenges, even when it is complete.
        await AssertRefused(ReplyCode.UnknownId, "daylics/takeNNDaylicReward", ("id", WinTwo));
        foreach (var (action, id) in new[] { ("daylics/takeQDaylicReward", WinTwo), ("daylics/takeNNDaylicReward", 201) })
        {
            Assert.Equal(Missions.All[id].Reward, Counts((await Client.Do(action, ("id", id)))["sbonus"]));
            await AssertRefused(ReplyCode.AlreadyTaken, action, ("id", id));
        }
    }

    // Riflemen cost 2, the tank and the barrage 5 and 3, and the hero's skill 3.
    [Theory]
    [InlineData("""{"stats":[{"target":20,"progress":4,"cost":99},{"target":559,"progress":2},{"target":50,"progress":1},{"target":569,"progress":1}]}""", 8, 24, 4, 2, 1, 1)]
    [InlineData("""{"stats":[{"target":20,"progress":9},{"target":559,"progress":2000000000}]}""", 12, 33, 9, 3, 0, 0)]
    [InlineData("""{"stats":[{"target":34,"progress":5},{"target":539,"progress":1},{"target":20,"progress":-3},null]}""", 0, 0, 0, 0, 0, 0)]
    [InlineData("""{"stats":7""", 0, 0, 0, 0, 0, 0)]
    public async Task Card_plays_count_only_from_the_deck_at_its_costs_and_within_the_battles_seconds(string plays, params int[] expected)
    {
        // The six missions count, in order, all plays, the cost of all plays, and the plays of
        // four kinds of card. In the first case that is 8 plays costing 4×2 + 2×5 + 3 + 3 = 24;
        // the cost of 99 that the client sent is ignored.
        Arrange(account => account.Player.Missions.Dailies.Assign((3, 0), (6, 0), (7, 0), (8, 0), (9, 0), (10, 0)));
        // Twelve seconds allow twelve plays. In the second case nine go to card 20, so only three
        // of the two billion claimed for 559 count: 9×2 + 3×5 = 33. A card outside the deck, the
        // hero itself, a negative count, a null and broken JSON count nothing, and the battle
        // still ends normally.
        await Client.Do("Battle/BattleEnd", ("battleID", await Client.StartBattle()), ("Result", "WIN"), ("duration", 12), ("params", plays));
        Assert.Equal(expected, (await List(Dailies)).Values);
    }

    [Fact]
    public async Task Dailies_are_renewed_at_midnight_and_challenges_on_Monday()
    {
        // A mark on the challenges that shows whether they were renewed.
        Arrange(account => account.Player.Missions.Challenges.ForEach(challenge => challenge.Progress = 1));
        // Six days, from the Wednesday on which the test clock starts to the Monday when the
        // challenges change.
        for (var day = DayOfWeek.Wednesday; day != DayOfWeek.Tuesday; day = (DayOfWeek)(((int)day + 1) % 7))
        {
            var user = (await State())["user"]!;
            var dailies = await List(Dailies);
            // No two dailies of one day share a goal.
            Assert.Equal(Rules.House.DailyQuests, dailies.Keys.DistinctBy(id => Missions.All[id].Goal).Count());
            Assert.Equal((0, 0), (dailies.Values.Sum(), (int)user[Dailies]!["changeCount"]!));
            Assert.Equal(day == DayOfWeek.Monday ? [0, 0, 0, 0] : [1, 1, 1, 1], (await List(Challenges)).Values);
            Assert.InRange((long)user[Dailies]!["end"]! - Now, 1, Day);
            Assert.InRange((long)user[Challenges]!["end"]! - Now, 1, 7 * Day);

            // A change and some progress are left behind each day, so the zeros checked above on
            // the next day prove a real renewal.
            await Client.Do("daylics/changeDailyQuest", ("dID", dailies.Keys.First()));
            Arrange(account => account.Player.Missions.Dailies[0].Progress = 1);
            // Lands exactly on the end of the dailies, where the new ones must already be listed.
            Pass((long)user[Dailies]!["end"]! - Now);
        }
    }

    [Theory]
    [InlineData("daylics/changeDailyQuest", Dailies, MissionKind.Daily)]
    [InlineData("daylics/changeDaylic", Contracts, MissionKind.Contract)]
    public async Task A_change_is_free_once_then_priced_and_brings_an_unlisted_mission_from_its_start(string action, string block, MissionKind kind)
    {
        // Opens more contract cells so that there is a second contract to change; the dailies
        // don't need it.
        Arrange(account => account.OpenContractCells(3));
        for (var change = 0; change <= 10; change++)
        {
            var before = (await List(block)).Keys.ToList();
            // One step short of the need, so that progress carried over to the new mission would
            // be seen.
            Arrange(account => account.Player.Missions.Listed(kind)[1].Progress = Missions.All[before[1]].Need - 1);
            var reply = await Client.Do(action, ("dID", before[1]));
            Assert.DoesNotContain((int)reply["newDaylic"]!, before);
            // The first change has an empty stake and each later one costs the same; the price
            // doesn't climb.
            Assert.Equal(change == 0 ? [] : [Missions.ChangePrice], Counts(reply["stake"]).ToArray());
            Assert.Equal((before[1], change + 1), ((int)reply["oldDaylic"]!, (int)reply[block]!["changeCount"]!));
            // The new mission has to take the place of the old one, so the expected list is edited
            // at the same position.
            before[1] = (int)reply["newDaylic"]!;
            Assert.Equal(before, (await List(block)).Keys);
            Assert.Equal(0, (await List(block))[before[1]]);
        }

        // One free and ten paid changes have used up the player's gold.
        await AssertRefused(ReplyCode.NotEnoughMoney, action, ("dID", (await List(block)).Keys.First()));
    }

    [Fact]
    public async Task A_contract_counts_only_while_it_runs_and_its_cell_rests_after_it()
    {
        var id = ("id", (object?)WinThreeContract);
        // The contract is offered but not started, so the win that follows must leave it at 0.
        Arrange(account => account.Player.Missions.Cells.Single().Contract = new() { Id = WinThreeContract });
        Assert.Equal(0, await ProgressAfterWin());
        await AssertRefused(ReplyCode.NotReady, "Daylics/extendDaylic", id);

        await Client.Do("Daylics/startDaylic", id);
        Assert.Equal(1, await ProgressAfterWin());
        // While it runs, a contract can't be started again, changed or refused.
        await AssertRefused(ReplyCode.AlreadyTaken, "Daylics/startDaylic", id);
        await AssertRefused(ReplyCode.AlreadyTaken, "daylics/changeDaylic", ("dID", WinThreeContract));
        await AssertRefused(ReplyCode.NotReady, "Daylics/refuseDaylic", id);

        // One second past its time, the contract stays listed with its progress, but a win no
        // longer counts.
        Pass(Missions.ContractSeconds + 1);
        Assert.Equal(1, await ProgressAfterWin());
        Assert.Equal([Missions.ExtensionPrice], Counts((await Client.Do("Daylics/extendDaylic", id))["stake"]));
        // The extension goes on from the 1 already earned. The two wins are played from left to
        // right, giving 2 and then 3.
        Assert.Equal((2, 3), (await ProgressAfterWin(), await ProgressAfterWin()));

        Pass(Missions.ContractSeconds + 1);
        // A complete contract can't be extended, but its reward can still be taken after the time
        // is up.
        await AssertRefused(ReplyCode.NotReady, "Daylics/extendDaylic", id);
        Assert.Equal(Missions.All[WinThreeContract].Reward, Counts((await Client.Do("daylics/takeDaylicReward", id))["sbonus"]));
        await AssertRefused(ReplyCode.UnknownId, "daylics/takeDaylicReward", id);
        await AssertRests();

        var next = ("id", (object?)Assert.Single(await List(Contracts)).Key);
        await Client.Do("Daylics/startDaylic", next);
        Pass(Missions.ContractSeconds + 1);
        // An unfinished contract can be given up once its time has run out, and the cell then
        // rests just as after a reward.
        await Client.Do("Daylics/refuseDaylic", next);
        await AssertRests();

        // A newly opened cell gets a contract at once, without a rest.
        Arrange(account => account.OpenContractCells(2));
        Assert.Equal(2, (await List(Contracts)).Count);

        async Task<int> ProgressAfterWin()
        {
            await Client.Fight(win: true);
            return (await List(Contracts))[WinThreeContract];
        }

        // Must be called right after the cell was emptied. It checks the last second of the rest,
        // when the state names the moment of the next contract under the cell's number, then lets
        // that second pass so the caller finds the cell filled.
        async Task AssertRests()
        {
            Pass(Missions.RestSeconds - 1);
            Assert.Empty(await List(Contracts));
            Assert.Equal(Now + 1, (long)(await State())["user"]![Contracts]!["generationOrdersList"]!["1"]!);
            Pass(1);
        }
    }

    [Fact]
    public async Task A_star_chest_takes_its_own_stars()
    {
        (StarChest Chest, string Action, Func<int, (string, object?)> Naming)[] chests =
        [
            (Missions.DailyChest, "Cardsbox/getDailyQuestChest", sid => ("sID", sid)),
            (Missions.ContractChest, "Cardsbox/buy", sid => ("buyData", $$$"""{"payout":{"{{{sid}}}":1}}""")),
        ];
        foreach (var (chest, action, naming) in chests)
        {
            // Enough stars for one chest and one star too few for a second, which the last refusal
            // relies on.
            Arrange(account => account.Give(chest.Star, 2 * chest.Price - 1));
            // Another chest can't be had for stars, and the attempt must not cost any.
            await AssertRefused(ReplyCode.NotForSale, action, naming(Sid.MarshalsChest));
            var reply = await Client.Do(action, naming(chest.Sid));
            Assert.Equal(new() { [chest.Star] = chest.Price }, Counts(reply["stake"]));
            Assert.True(Counts(reply["sbonus"]).Where(item => Rules.Cards.ContainsKey(item.Key)).Sum(item => item.Value) >= Rules.Leagues[0].Chests[chest.Sid].TotalCards);
            await AssertRefused(ReplyCode.NotEnoughItems, action, naming(chest.Sid));
        }
    }

    [Fact]
    public async Task Missions_that_left_the_content_are_replaced_and_a_wrong_clock_holds_no_cell_for_long()
    {
        Arrange(account =>
        {
            account.OpenContractCells(2);
            account.Player.Missions.Dailies.Assign((9999, 1));
            // One cell holds a contract that the rules don't know, the other rests for 900 days,
            // as a wrong clock might have left it.
            account.Player.Missions.Cells = [new() { Contract = new() { Id = 9998 } }, new() { RestsUntil = Now + 900 * Day }];
        });
        Assert.Equal(Rules.House.DailyQuests, (await List(Dailies)).Keys.Count(Missions.All.ContainsKey));
        // A rest lasts at most RestSeconds from now, whatever was stored, so after that time both
        // cells must hold known contracts.
        Pass(Missions.RestSeconds);
        Assert.Equal(2, (await List(Contracts)).Keys.Count(Missions.All.ContainsKey));
    }

    private async Task<Dictionary<int, int>> List(string block) => Counts((await State())["user"]![block]!["list"]);
}
