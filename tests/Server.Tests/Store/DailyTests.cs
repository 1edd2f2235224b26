/*
 * Moves the clock from day to day to test the store's daily offers and the bonus calendar. Both
 * are read from the player's state and taken with requests of their own. A new day's offers can't
 * be bought until the state has been fetched on that day, so a test that passes a day has to ask
 * for the state first.
 */
namespace GaleFront.Server.Tests.Store;

public sealed class DailyTests : ServerTest
{
    private const string TakeOffer = "structures/takeDailyOffer";
    private const string TakeBonus = "user/takeDailyBonus";

    [Fact]
    public async Task Each_day_has_six_cells_of_the_leagues_cards_that_outlast_a_restart()
    {
        HashSet<string> days = [];
        for (var day = 0; day < 20; day++, Pass(Day))
        {
            var cells = await Cells();
            // Cells can also hold things that aren't cards, which are left out before the rest is
            // compared with the league's cards.
            var cards = cells.Select(cell => (int)cell["sID"]!).Where(Rules.Cards.ContainsKey).ToList();
            Assert.Equal((6, 1), (cells.Count, cells.Count(cell => (int)cell["priceCount"]! == 0)));
            Assert.Subset(Rules.Leagues[0].Cards.Select(card => card.Sid).ToHashSet(), cards.ToHashSet());
            // Add returns false for a set of cells seen before, so all 20 days must differ.
            Assert.True(days.Add(string.Concat(cells)));
        }

        var before = string.Concat(await Cells());
        // With another seed, cells drawn anew would come out differently, so equal ones must have
        // been saved.
        await Restart(options => options with { Seed = 2 });
        Assert.Equal(before, string.Concat(await Cells()));
    }

    [Fact]
    public async Task A_cell_is_sold_once_to_a_player_who_has_its_level_and_price_and_has_seen_it()
    {
        var cell = (await Cells())[1];
        await AssertRefused(ReplyCode.NotEnoughMoney, TakeOffer, ("cellID", 1));
        Arrange(account => account.Give(Sids.Orens, 5000));
        // The price is no obstacle now, so what holds back cell 5 is the level. The cells are
        // numbered 0 to 5, which makes 6 unknown.
        await AssertRefused(ReplyCode.NotReady, TakeOffer, ("cellID", 5));
        await AssertRefused(ReplyCode.UnknownId, TakeOffer, ("cellID", 6));

        var reply = await Client.Do(TakeOffer, ("cellID", 1));
        Assert.Equal(new() { [(int)cell["priceSid"]!] = (int)cell["priceCount"]! }, Counts(reply["stake"]));
        Assert.Equal(new() { [(int)cell["sID"]!] = (int)cell["count"]! }, Counts(reply["sbonus"]));
        Assert.Equal(1, (int)(await Cells())[1]["taken"]!);
        await AssertRefused(ReplyCode.AlreadyTaken, TakeOffer, ("cellID", 1));

        Pass(Day);
        // Only the code is checked here, not that the account stays as it was.
        Assert.Equal(ReplyCode.NotReady, (ReplyCode)(await Client.Try(TakeOffer, ("cellID", 1))).Error);
        await State();
        await Client.Do(TakeOffer, ("cellID", 1));
    }

    [Fact]
    public async Task The_calendar_pays_once_a_day_forgives_missed_days_and_starts_over()
    {
        foreach (var (index, reward) in Rules.Store.Calendar.Index())
        {
            var reply = await Client.Do(TakeBonus);
            // A chest pays out its contents, which are of several kinds, while another reward
            // arrives exactly as listed. A day's reward must have just one kind, or Single throws.
            Assert.True(Rules.IsChest(reward.Keys.Single()) ? Counts(reply["sbonus"]).Count > 1 : reward.SequenceEqual(Counts(reply["sbonus"])));
            // The index starts at 0 and the reply names the day after the one just paid, so the
            // first bonus gives day 2. It is due at the next midnight UTC, 15 hours after nine
            // o'clock.
            Assert.Equal((index + 2, (Now / Day + 1) * Day), Bonus(reply));
            Assert.Equal(Bonus(reply), Bonus((await State())["user"]!));
            await AssertRefused(ReplyCode.AlreadyTaken, TakeBonus);
            // Passes 1, 2 and 3 days in turn, which misses 0, 1 and 2 days. The next round expects
            // the following day's reward all the same.
            Pass((1 + index % 3) * Day);
        }

        Assert.Equal((1, 0), Bonus((await State())["user"]!));

        static (int Day, long Due) Bonus(JsonNode block) => ((int)block["dailybonus"]!["bonusday"]!, (long)block["dailybonus"]!["possibletake"]!);
    }

    /// <summary>
    /// The position in this list serves as the cellID, so it relies on the cells being in order in
    /// the JSON.
    /// </summary>
    private async Task<List<JsonNode>> Cells() => [.. (await State())["user"]!["dailyOffers"]!["cells"]!.AsObject().Select(cell => cell.Value!)];
}
