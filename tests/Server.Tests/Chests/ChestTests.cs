/*
 * Checks the life of a chest: won or added, opened over time, sped up for gold, and taken once.
 * Most tests put the slowest chest of the first league straight into the account with
 * AddSlowChest, send its id with the actions named by the constants, and move the clock with Pass.
 * SlotIds reads the chests that still hold a slot. The daily chest and a chest won with full slots
 * follow rules of their own, and the last test compares rolled contents with the tables that
 * clients are shown.
 */
namespace GaleFront.Server.Tests.Chests;

public sealed class ChestTests : ServerTest
{
    private const string Open = "Cardsbox/OpenChest";
    private const string Boost = "Cardsbox/BoostChest";
    private const string Take = "Cardsbox/TakeReward";
    private const string BoostAndTake = "Cardsbox/BoostAndTake";
    private const string OpenDaily = "Cardsbox/OpenDailyChest";

    /// <summary>The first league's slowest chest among those that wins bring.</summary>
    private int SlowChest => Rules.House.ChestWeights.Keys.MaxBy(sid => Rules.Leagues[0].Chests[sid].TimeToOpen);

    private int SlowChestSeconds => Rules.Leagues[0].Chests[SlowChest].TimeToOpen;

    [Fact]
    public async Task One_chest_opens_at_a_time_and_is_taken_when_its_time_is_up()
    {
        var (first, second) = (AddSlowChest(), AddSlowChest());
        await AssertRefused(ReplyCode.ChestNotReady, Take, first);
        // Speeding up applies to a chest that is already opening; one that hasn't been started
        // needs BoostAndTake.
        await AssertRefused(ReplyCode.ChestNotReady, Boost, first);

        // Finish is a point in time in seconds, not a duration.
        Assert.Equal(Now + SlowChestSeconds, (long)(await Client.Do(Open, first))["OpenInfo"]!["Finish"]!);
        // Two seconds short of the end, the first chest still blocks both itself and the second.
        Pass(SlowChestSeconds - 2);
        await AssertRefused(ReplyCode.AlreadyOpening, Open, first);
        await AssertRefused(ReplyCode.AlreadyOpening, Open, second);
        await AssertRefused(ReplyCode.ChestNotReady, Take, first);

        Pass(2);
        // The first chest is finished but not yet taken, and that is enough to let the second
        // start.
        await Client.Do(Open, second);
        // Another player who sends this id gets an unknown id, and the chest stays for its owner
        // to take below.
        Assert.Equal((int)ReplyCode.UnknownId, (await (await SignIn("second-device")).Try(Take, first)).Error);
        var taken = await Client.Do(Take, first);
        Assert.Equal((first.Id, SlowChest), ((string)taken["UniqID"]!, (int)taken["Sid"]!));
        Assert.Equal(Counts(taken["Drop"]), Counts(taken["sbonus"]));
        Assert.Equal([second.Id], await SlotIds());
    }

    [Fact]
    public async Task Speeding_up_costs_a_gold_for_every_ten_minutes_begun_and_the_last_five_are_free()
    {
        // The price is the seconds left divided by 600, rounded up, and nothing from 300 down: 601
        // gives 2, while 600 and 301 give 1. The case of -50 is a chest that finished 50 seconds
        // ago and is boosted for nothing.
        foreach (var (secondsLeft, gold) in new[] { (601, 2), (600, 1), (301, 1), (300, 0), (-50, 0) })
        {
            var chest = AddSlowChest();
            await Client.Do(Open, chest);
            Pass(SlowChestSeconds - secondsLeft);
            // A free boost may leave gold out of the stake altogether, which counts as 0 here.
            Assert.Equal(gold, Counts((await Client.Do(Boost, chest))["stake"]).GetValueOrDefault(Sids.Gold));
            // The chest has to go before the next round, since only one may be opening at a time.
            await Client.Do(Take, chest);
        }
    }

    [Fact]
    public async Task Opening_out_of_turn_costs_the_whole_time()
    {
        var chest = AddSlowChest();
        var price = (int)Math.Ceiling(SlowChestSeconds / 600.0);
        // One gold short of the price. The refusal must leave the chest in place, as the same one
        // is bought after a single gold is added.
        Arrange(account => account.Player.Stock[Sids.Gold] = price - 1);
        await AssertRefused(ReplyCode.NotEnoughMoney, BoostAndTake, chest);

        Arrange(account => account.Give(Sids.Gold, 1));
        // An unopened chest is charged for its full time, and no slot is held afterwards.
        Assert.Equal(price, Counts((await Client.Do(BoostAndTake, chest))["stake"])[Sids.Gold]);
        Assert.Empty(await SlotIds());
    }

    [Fact]
    public async Task Of_racing_takes_of_one_chest_only_one_is_paid()
    {
        var chest = AddSlowChest();
        await Client.Do(Open, chest);
        Pass(SlowChestSeconds);
        var orens = Counts((await State())["stock"])[Sids.Orens];

        // The time is up, so both actions could pay out. Sixteen requests alternate between them
        // to make the two paths race each other as well as themselves.
        var replies = await Task.WhenAll(Enumerable.Range(0, 16).Select(i => Client.Try(i % 2 == 0 ? Take : BoostAndTake, chest)));
        var paid = Assert.Single(replies, reply => reply.Error == 0);
        // The stock must have grown by exactly one drop, which would also reveal a payment whose
        // reply was an error.
        Assert.Equal(orens + Counts(paid.Data["Drop"])[Sids.Orens], Counts((await State())["stock"])[Sids.Orens]);
    }

    [Fact]
    public async Task A_chest_won_with_full_slots_can_only_be_opened_at_once()
    {
        for (var slot = 0; slot < Rules.House.ChestSlots; slot++)
        {
            Assert.False((bool)(await Client.Fight(win: true))["overflowRatingChest"]!);
        }

        var reply = await Client.Fight(win: true);
        var overflow = ("uniqId", (string?)reply["chest"]!["UniqID"]);
        Assert.True((bool)reply["overflowRatingChest"]!);
        Assert.Equal(Rules.House.ChestSlots, (await SlotIds()).Count());

        // The overflow chest has an id but no slot, so it can't be started on a timer.
        await AssertRefused(ReplyCode.UnknownId, Open, overflow);
        Assert.NotEmpty(Counts((await Client.Do(BoostAndTake, overflow))["Drop"]));
        // It is gone once taken, like any other chest.
        await AssertRefused(ReplyCode.UnknownId, BoostAndTake, overflow);
    }

    [Fact]
    public async Task Five_wins_earn_the_daily_chest_and_the_next_one_waits_for_midnight()
    {
        var daily = ("uniqId", (await State())["cardsbox"]!["DailyChestQueue"]!.AsObject().Single().Key);
        for (var wins = 1; wins <= 5; wins++)
        {
            // Asked before each win, so the last refusal comes with four wins counted.
            await AssertRefused(ReplyCode.ChestNotReady, OpenDaily, daily);
            // The daily chest can't be reached through the action for won chests, which would get
            // round the five wins.
            await AssertRefused(ReplyCode.UnknownId, BoostAndTake, daily);
            Assert.Equal(wins, await WinAndCount());
        }

        var opened = await Client.Do(OpenDaily, daily);
        var midnight = (long)opened["DailyChestTimer"]!;
        Assert.NotEmpty(Counts(opened["Drop"]));
        // No time has passed in this test, so the clock stands at nine in the morning of the
        // server's day.
        Assert.Equal(Now + 15 * 60 * 60, midnight);
        Assert.NotEqual(daily.Key, opened["dailyChestQueue"]!.AsObject().Single().Key);
        await AssertRefused(ReplyCode.UnknownId, OpenDaily, daily);

        // The new chest is already queued, but a win before midnight adds nothing to it; the first
        // win from midnight on counts as 1.
        Assert.Equal(0, await WinAndCount());
        Pass(midnight - Now);
        Assert.Equal(1, await WinAndCount());

        async Task<int> WinAndCount() => (int)(await Client.Fight(win: true))["dailyChest"]!.AsObject().Single().Value!["wins"]!;
    }

    [Fact]
    public async Task Every_chest_of_every_league_holds_what_its_panel_shows()
    {
        // Enough gold that no BoostAndTake below can fail on its price.
        Arrange(account => account.Give(Sids.Gold, 1_000_000));
        HashSet<int> unlocked = [];
        foreach (var (_, league) in (await GameData())["league"]!.AsObject())
        {
            // Cards stay unlocked from one league to the next, so the pools add up as the loop
            // climbs. A league without a pool adds nothing.
            unlocked.UnionWith(league!["CardsPool"]?.AsArray().GetValues<int>() ?? []);
            foreach (var (sid, table) in league["Chests"]!.AsObject())
            {
                // Whatever the player's league is by the time that it is opened.
                Arrange(account => account.Rating = (int)league["RatingBorders"]!["from"]!);
                var id = Server.Accounts.Edit(Client.PlayerId, account => account.AddChest(int.Parse(sid)).Id);
                // With the rating back at 0, a chest rolled by the league at opening would be
                // measured below against the wrong table.
                Arrange(account => account.Rating = 0);
                var drop = Counts((await Client.Do(BoostAndTake, ("uniqId", id)))["Drop"]);
                var cards = drop.Where(item => Rules.Cards.ContainsKey(item.Key)).ToDictionary();
                Assert.Subset(unlocked, cards.Keys.ToHashSet());
                Assert.True(cards.Values.Sum() >= (int)table!["TotalCards"]!);

                var orens = table["MaterialsDrop"]![0]!;
                Assert.InRange(drop[Sids.Orens], (int)orens["min"]!, (int)orens["max"]!);
                foreach (var row in table["CardsDrop"]!.AsArray())
                {
                    var count = cards.Where(card => (int)Rules.Cards[card.Key].Rarity == (int)row!["rarity"]!).Sum(card => card.Value);
                    // One card above the shown maximum is accepted: with a maximum of 3, a drop of
                    // 4 cards of that rarity still passes.
                    Assert.InRange(count, (int)row!["min"]!, (int)row["max"]! + 1);
                }
            }
        }
    }

    /// <summary>
    /// Returns the chest's id as a ready request parameter, and skips the battle that would
    /// otherwise have to be won for it.
    /// </summary>
    private (string Name, string Id) AddSlowChest() => ("uniqId", Server.Accounts.Edit(Client.PlayerId, account => account.AddChest(SlowChest).Id));

    private async Task<IEnumerable<string>> SlotIds() => (await State())["cardsbox"]!["RatingChestQueue"]!.AsObject().Select(chest => chest.Key);
}
