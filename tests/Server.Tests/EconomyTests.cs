/*
 * Plays the first minutes of 25 new players: two wins, both chests waited for and taken, then one
 * upgrade. Throughout, a local stock is kept from the stake and sbonus of each reply alone, and at
 * the end it must equal the stock in the server's state.
 */
namespace GaleFront.Server.Tests;

public sealed class EconomyTests : ServerTest
{
    [Fact]
    public async Task Two_wins_pay_for_a_first_upgrade_and_the_replies_keep_the_stock_in_step()
    {
        // Many players, so that it isn't luck.
        for (var i = 0; i < 25; i++)
        {
            var client = await SignIn($"device-{i}");
            var stock = Counts((await client.Do("user/state"))["stock"]);
            for (var win = 0; win < 2; win++)
            {
                var chest = ("uniqId", (string?)Follow(await client.Fight(win: true))["chest"]!["UniqID"]);
                // Moves the clock exactly to the chest's finish, which also frees the opening for
                // the next win's chest.
                Pass((long)Follow(await client.Do("Cardsbox/OpenChest", chest))["OpenInfo"]!["Finish"]! - Now);
                Follow(await client.Do("Cardsbox/TakeReward", chest));
            }

            // First throws when no card is affordable, so this search is itself the check that two
            // wins are enough.
            var affordable = Rules.Cards.Values.First(card =>
                card.Upgrades[card.StartLevel + 1].Price.All(price => stock.GetValueOrDefault(price.Key) >= price.Value));
            Follow(await client.Do("user/CardUpgrade", ("sID", affordable.Sid)));
            Assert.Equal(Counts((await client.Do("user/state"))["stock"]), stock);

            // Takes off what a reply charged, adds what it paid, and hands the same reply back so
            // that calls can be wrapped in it. A charge for an item missing from the local stock
            // throws.
            JsonObject Follow(JsonObject reply)
            {
                foreach (var (sid, count) in Counts(reply["stake"]))
                {
                    stock[sid] -= count;
                }

                foreach (var (sid, count) in Counts(reply["sbonus"]))
                {
                    stock[sid] = stock.GetValueOrDefault(sid) + count;
                }

                return reply;
            }
        }
    }
}
