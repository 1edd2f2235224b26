/*
 * Tests orders/buy, which sells gold for a receipt and offers, chests and orens for what the
 * account holds. Order builds the request and returns the reply unchecked, so a test can either
 * accept it or hand it to AssertRefused. The waits, daily limits and seasons are reached by moving
 * the clock.
 */
namespace GaleFront.Server.Tests.Store;

public sealed class OrderTests : ServerTest
{
    private const int Offers = 0, Chests = 3, Gold = 4, Orens = 5;
    /// <summary>
    /// An item in the Chests tab, not a tab, although Gold has the same number.
    /// </summary>
    private const int FreeChest = 4;

    [Fact]
    public async Task A_receipt_pays_once_over_all_accounts_and_restarts()
    {
        var reply = await Order(Gold, 2, "sandbox-1");
        Assert.Equal(new() { [Sids.Gold] = 450 }, Counts(reply.Data["sbonus"]));
        // Nothing is taken from the account, because the receipt stands for the payment.
        Assert.Empty(Counts(reply.Data["stake"]));
        Assert.True((bool)(await State())["user"]!["realMoneyPurchase"]!);

        await Restart(options => options);
        // What is used up is the receipt and not the item, so it fails for another pack too, and
        // for another buyer.
        await AssertRefused(ReplyCode.AlreadyTaken, () => Order(Gold, 6, "sandbox-1"));
        await AssertRefused(ReplyCode.AlreadyTaken, async () => await Order(Gold, 2, "sandbox-1", await SignIn("another-device")));
    }

    [Fact]
    public async Task An_order_that_makes_no_sense_or_costs_too_much_is_refused()
    {
        (int Tab, int Id, string? Receipt, ReplyCode Code)[] orders =
        [
            (Gold, 1, null, ReplyCode.WrongParameter),
            (Gold, 1, "GPA.1234", ReplyCode.WrongParameter),
            (Gold, 1, "sandbox-" + new string('x', 200), ReplyCode.WrongParameter),
            (Gold, 99, "sandbox-2", ReplyCode.UnknownId),
            (1, 1, null, ReplyCode.WrongParameter),
            (Orens, 6, null, ReplyCode.NotEnoughMoney),
            (Chests, 3, null, ReplyCode.NotEnoughMoney),
            (Offers, OfferId(3), null, ReplyCode.NotEnoughMoney),
            (Offers, OfferId(1) + 100, null, ReplyCode.NotForSale),
        ];
        // Receipts need the sandbox prefix and a limited length, so 208 characters are too many.
        // Adding 100 to an offer's id gives the same offer of the next season: in season 7, 701
        // becomes 801.
        foreach (var (tab, id, receipt, code) in orders)
        {
            await AssertRefused(code, () => Order(tab, id, receipt));
        }
    }

    [Fact]
    public async Task Packs_and_chests_cost_what_the_data_says_and_a_chest_is_the_players_leagues()
    {
        var pack = (await Order(Orens, 1)).Accepted();
        Assert.Equal(new() { [Sids.Gold] = 50 }, Counts(pack["stake"]));
        Assert.Equal(new() { [Sids.Orens] = 1000 }, Counts(pack["sbonus"]));

        // The lowest rating of a higher league is enough to change which chest is sold.
        Arrange(account => account.Rating = Rules.Leagues[3].Ratings.Min);
        var chest = (await Order(Chests, 1)).Accepted();
        Assert.Equal(new() { [Sids.Gold] = 30 }, Counts(chest["stake"]));
        // Only cards are added up, as a chest can hold other things as well.
        Assert.True(Counts(chest["sbonus"]).Where(item => Rules.Cards.ContainsKey(item.Key)).Sum(item => item.Value) >= Rules.Leagues[3].Chests[576].TotalCards);
    }

    [Fact]
    public async Task The_free_chest_comes_after_each_wait_up_to_the_days_limit_and_then_at_midnight()
    {
        // Midnight is worked out once, so all the waits but the last must fit into the 15 hours
        // that remain of the first day.
        var (wait, midnight) = (Rules.Store.Daily.FreeChestSeconds, (Now / Day + 1) * Day);
        for (var taken = 1; taken <= Rules.Store.FreeChestsPerDay; taken++)
        {
            var info = (await Order(Chests, FreeChest)).Accepted()["freeCardsboxInfo"]!;
            var due = taken < Rules.Store.FreeChestsPerDay ? Now + wait : midnight;
            Assert.Equal((taken, due), ((int)info["openToday"]!, (long)info["nextOpenTime"]!));
            // Stops one second short of the due time to see the refusal. The second after that
            // reaches it exactly.
            Pass(due - Now - 1);
            await AssertRefused(ReplyCode.NotReady, () => Order(Chests, FreeChest));
            Pass(1);
        }

        Assert.Equal(1, (int)(await Order(Chests, FreeChest)).Accepted()["freeCardsboxInfo"]!["openToday"]!);

        // With the clock a year back, the saved time would be a year away. The wait must be cut to
        // its usual length, counted from the new time.
        Pass(-365 * Day);
        Assert.Equal(Now + wait, (long)(await State())["user"]!["freeCardsboxInfo"]!["nextOpenTime"]!);
    }

    [Fact]
    public async Task An_offer_is_sold_up_to_its_limit_and_again_next_season()
    {
        Arrange(account => account.Give(Sids.Gold, 1000));
        var (airDelivery, draft) = (OfferId(3), OfferId(5));
        var reply = (await Order(Offers, airDelivery)).Accepted();
        var drops = reply["result"]!["chests"]!["577"]!.AsArray().Select(Counts).ToList();
        Assert.Equal(2, drops.Count);
        // Adds up both chests by kind: 3 of a card in one and 2 in the other must appear as 5 in
        // the bonus.
        Assert.Equal(drops.SelectMany(drop => drop).GroupBy(item => item.Key).ToDictionary(kind => kind.Key, kind => kind.Sum(item => item.Value)), Counts(reply["sbonus"]));
        await AssertRefused(ReplyCode.AlreadyTaken, () => Order(Offers, airDelivery));

        for (var i = 0; i < 3; i++)
        {
            Assert.Empty((await Order(Offers, draft)).Accepted()["result"]!["chests"]!.AsObject());
        }

        Assert.Equal(new() { [airDelivery] = 1, [draft] = 3 }, Counts((await State())["user"]!["purchasesStoreCount"]!["specialOffers"]));

        // One second past the end, the next season is on. OfferId(3) is worked out again and gives
        // a new id, while draft still holds the old season's and is no longer known.
        Pass(Rules.Season.Ends + 1 - Now);
        (await Order(Offers, OfferId(3))).Accepted();
        await AssertRefused(ReplyCode.UnknownId, () => Order(Offers, draft));
    }

    /// <summary>
    /// In season 7, offer 3 has the id 703.
    /// </summary>
    private int OfferId(int number) => Rules.Season.Id * 100 + number;

    /// <summary>
    /// The price text is "0" whatever is bought, so the costs that the tests see can't come from
    /// the request.
    /// </summary>
    private Task<WireReply> Order(int tab, int id, string? receipt = null, WireClient? buyer = null) =>
        (buyer ?? Client).Try("orders/buy", ("storeType", 1), ("storeTab", tab), ("storeItemID", id), ("transactionID", receipt), ("priceText", "0"));
}
