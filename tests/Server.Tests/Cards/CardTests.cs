/*
 * Checks upgrading and viewing cards over the wire. The upgrade test walks a card from its start
 * level to its last, taking each price, rank and reward from the game data that clients download,
 * and keeps its own sum of experience to predict the player's level. The other tests cover
 * refusals and the list of viewed cards.
 */
namespace GaleFront.Server.Tests.Cards;

public sealed class CardTests : ServerTest
{
    [Theory]
    [InlineData(Infantry)]
    [InlineData(Hero)]
    [InlineData(50)]
    public async Task A_card_climbs_to_its_last_level_at_the_prices_that_the_client_shows(int sid)
    {
        var game = await GameData();
        var card = game["storage"]![Key(sid)]!;
        // A hero's upgrade prices stand in the entry of its skill, those of other cards in their
        // own.
        var prices = (sid == Hero ? game["storage"]![card["skill"]!.ToString()]! : card)["levels"]!;
        var (experience, playerLevel) = (0, 1);

        // Starts one above the start level, as a row holds the price of reaching its level, and
        // ends at the first level without a row.
        for (var level = (int)card["startLevel"]! + 1; prices[Key(level)] is { } row; level++)
        {
            var price = Counts(row["obj"]);
            // The stock is set to exactly the price, so a server that asked for one more would
            // refuse.
            Arrange(account => (account.Player.Stock[sid], account.Player.Stock[Sids.Orens]) = (price[sid], price[Sids.Orens]));
            var reply = await Client.Do("user/CardUpgrade", ("sID", sid));
            Assert.Equal(price, Counts(reply["stake"]));
            Assert.Equal(level, Counts(reply["ranks"])[sid]);
            Assert.Equal(Counts(card["levels"]![Key(level)]!["rew"]).Values, Counts(reply["sbonus"]).Values);

            experience += Counts(reply["sbonus"])[Sids.Experience];
            // The player's level is the number of thresholds that the summed experience has
            // reached: with three of them met, it is 3.
            var reached = game["levels"]!.AsObject().Count(threshold => (int)threshold.Value!["experience"]! <= experience);
            // The reply names a new level only when this upgrade crossed a threshold; otherwise
            // the field is absent.
            Assert.Equal(reached > playerLevel ? reached : null, (int?)reply["newlevel"]);
            playerLevel = reached;
        }

        // Without this, a card that gave too little experience would leave the level checks above
        // untested.
        Assert.True(playerLevel > 1);
        Assert.Equal(playerLevel, (int)(await State())["user"]!["level"]!);
        await AssertRefused(ReplyCode.AtHighestLevel, "user/CardUpgrade", ("sID", sid));
    }

    [Fact]
    public async Task An_upgrade_needs_the_card_its_copies_and_its_orens()
    {
        await AssertRefused(ReplyCode.UnknownItem, "user/CardUpgrade", ("sID", Sids.Gold));
        await AssertRefused(ReplyCode.NotEnoughItems, "user/CardUpgrade", ("sID", UnownedCard));

        // Each of the two cases lacks one thing only, so the reply code shows which check refused:
        // first no copies with plenty of orens, then the reverse.
        Arrange(account => (account.Player.Stock[Infantry], account.Player.Stock[Sids.Orens]) = (0, 100_000));
        await AssertRefused(ReplyCode.NotEnoughItems, "user/CardUpgrade", ("sID", Infantry));

        Arrange(account => (account.Player.Stock[Infantry], account.Player.Stock[Sids.Orens]) = (1000, 0));
        await AssertRefused(ReplyCode.NotEnoughMoney, "user/CardUpgrade", ("sID", Infantry));
    }

    [Fact]
    public async Task A_new_card_stays_unseen_until_it_is_viewed()
    {
        await AssertRefused(ReplyCode.NotEnoughItems, "user/viewCard", ("sID", UnownedCard));
        Arrange(account => account.Give(UnownedCard, 1));
        // Owning the card is not enough; only the viewCard request puts it on the list.
        Assert.DoesNotContain(UnownedCard, await Viewed());
        await Client.Do("user/viewCard", ("sID", UnownedCard));
        Assert.Contains(UnownedCard, await Viewed());

        async Task<IEnumerable<int>> Viewed() => (await State())["user"]!["viewedCards"]!.AsArray().GetValues<int>();
    }
}
