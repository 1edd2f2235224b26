/*
 * Tests buying orens with gold through stock/buy. The expected cost comes from the game data that
 * the server itself hands out, and refused purchases must leave the account as it was.
 */
namespace GaleFront.Server.Tests.Stock;

public sealed class BuyTests : ServerTest
{
    [Fact]
    public async Task Orens_cost_their_gold_price_rounded_up_whatever_the_record_claims()
    {
        var unitPrice = (float)(await GameData())["storage"]!["544"]!["price"]!["2"]!;
        foreach (var count in new[] { 1, 101, 200 })
        {
            // The record claims a price of 0, which must not lower the cost.
            var reply = await Client.Do("stock/buy", ("buyData", $$"""{"sid":566,"priceValue":0,"payout":{"544":{{count}}},"storeType":3}"""));
            // A fraction of a gold piece costs a whole one. The product is taken as a float, since
            // a double could fall on the other side of a whole number.
            Assert.Equal(new() { [Sids.Gold] = (int)MathF.Ceiling(unitPrice * count) }, Counts(reply["stake"]));
            Assert.Equal(new() { [Sids.Orens] = count }, Counts(reply["sbonus"]));
        }
    }

    [Fact]
    public async Task A_purchase_that_makes_no_sense_or_costs_too_much_is_refused()
    {
        (string Payout, ReplyCode Code)[] purchases =
        [
            ("""{"544":1000000}""", ReplyCode.NotEnoughMoney),
            ("""{"2":10}""", ReplyCode.NotForSale),
            ("""{"20":1}""", ReplyCode.NotForSale),
            ("""{"544":-50}""", ReplyCode.WrongParameter),
            ("""{"544":2147483647}""", ReplyCode.WrongParameter),
            ("""{"544":1,"2":500}""", ReplyCode.WrongParameter),
            ("""{"orens":1}""", ReplyCode.WrongParameter),
            ("null", ReplyCode.WrongParameter),
        ];
        // A million is a count that makes sense and fails only on its price, while the largest int
        // is already refused as a parameter.
        foreach (var (payout, code) in purchases)
        {
            await AssertRefused(code, "stock/buy", ("buyData", $$"""{"payout":{{payout}}}"""));
        }
    }
}
