/*
 * Checks the two ways to change a deck, one slot at a time or all eight at once, and the choice of
 * the current deck. Changes are read back from a fresh state as well as from the replies, so a
 * reply that was right but not stored would fail. The refusals cover cards that are not owned or
 * not known, positions out of range, and decks that break the rules of composition.
 */
namespace GaleFront.Server.Tests.Cards;

public sealed class DeckTests : ServerTest
{
    [Fact]
    public async Task Deck_changes_are_kept_and_each_reply_holds_every_deck()
    {
        // A second hero has to be given first, because a deck takes only cards that the player
        // owns.
        var otherHero = Rules.Cards.Values.First(card => card.IsHero && card.Sid != Hero).Sid;
        Arrange(account => account.Give(otherHero, 1));
        // The hero comes first and its squad second, the one slot open to it. Sids.None leaves the
        // sixth slot empty, which seven cards allow.
        int[] swapped = [otherHero, HeroSquad, Infantry, 533, 559, Sids.None, 30, 50];

        var slotReply = await Client.Do("stock/toArmy", ("deck", 0), ("sID", SpareCard), ("id", 3));
        var deckReply = await Client.Do("stock/groupToArmy", ("deck", 2), ("sID", $"[{string.Join(',', swapped)}]"));
        await Client.Do("user/changeCurrentUserDeck", ("deckID", 2));

        var state = await State();
        Assert.Equal(SpareCard, Counts(slotReply["army"]!["0"])[3]);
        Assert.Equal(SpareCard, Counts(state["army"]!["0"])[3]);
        Assert.Equal(swapped, Counts(state["army"]!["2"]).Values);
        // Comparing the JSON text covers all decks and also their order, not just the deck that
        // was changed.
        Assert.Equal(state["army"]!.ToJsonString(), deckReply["army"]!.ToJsonString());
        Assert.Equal(2, (int)state["user"]!["currentDeck"]!);
    }

    [Fact]
    public async Task An_unplayable_deck_is_refused()
    {
        await AssertRefused(ReplyCode.NotEnoughItems, "stock/toArmy", ("deck", 0), ("sID", UnownedCard), ("id", 3));
        await AssertRefused(ReplyCode.UnknownItem, "stock/toArmy", ("deck", 0), ("sID", 459), ("id", 3));
        // Slots run from 0 to 7 and decks from 0 to 2, so 8 and 3 are the first values out of
        // range.
        await AssertRefused(ReplyCode.WrongParameter, "stock/toArmy", ("deck", 0), ("sID", SpareCard), ("id", 8));
        await AssertRefused(ReplyCode.WrongParameter, "stock/toArmy", ("deck", 3), ("sID", SpareCard), ("id", 3));

        string[] decks =
        [
            "[566,541,20,533,559,543,30,50]", // no hero
            "[34,541,20,533,559,543,30,50]", // a squad in the hero's slot
            "[539,20,541,533,559,543,30,50]", // the hero's squad outside the special slot
            "[539,541,20,20,559,543,30,50]", // a card twice
            "[539,541,20,533,559,566,566,566]", // too few cards
            "[539,541,20,533,559,543,30,50,34]", // too many slots
            "{}",
        ];
        foreach (var deck in decks)
        {
            // Each list breaks one rule. Repeated 566 entries don't count as a card twice, so the
            // fifth list fails for holding just five cards.
            await AssertRefused(ReplyCode.WrongParameter, "stock/groupToArmy", ("deck", 0), ("sID", deck));
        }
    }
}
