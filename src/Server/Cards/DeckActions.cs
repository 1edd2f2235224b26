namespace GaleFront.Server.Cards;

/// <summary>Choosing a deck and changing its cards.</summary>
internal static class DeckActions
{
    private const int HeroSlot = 0;
    private const int SpecialSlot = 1;

    public static JsonObject Choose(Account account, Request request)
    {
        account.Player.CurrentDeck = request.Number("deckID", max: account.Player.Decks.Count - 1);
        return [];
    }

    public static JsonObject SetSlot(Account account, Request request)
    {
        var deck = Deck(account, request);
        deck[request.Number("id", max: deck.Length - 1)] = request.Number("sID");
        return Accept(account, deck);
    }

    public static JsonObject SetDeck(Account account, Request request)
    {
        var deck = Deck(account, request);
        var sids = request.Json<int[]>("sID");
        RefusedException.Unless(sids.Length == deck.Length, ReplyCode.WrongParameter);
        sids.CopyTo(deck, 0);
        return Accept(account, deck);
    }

    /// <summary>The "army" block: every deck by its number, and in it every card by its slot.</summary>
    public static JsonObject Army(Player player) =>
        player.Decks.Index().ToJson(deck => deck.Index, deck => deck.Item.Index().ToJson(slot => slot.Index, slot => slot.Item));

    /// <summary>Fills the slot of a card that has left the content with another of the player's, or else with one that everybody starts with.</summary>
    public static void ReplaceWithdrawnCards(Account account)
    {
        var cards = account.Rules.Cards;
        foreach (var deck in account.Player.Decks)
        {
            for (var slot = 0; slot < deck.Length; slot++)
            {
                if (deck[slot] == Sids.None || cards.ContainsKey(deck[slot]))
                {
                    continue;
                }

                deck[slot] = account.Player.CardLevels.Keys.Concat(account.Rules.House.Start.Stock.Keys).Except(deck).FirstOrDefault(
                    sid => cards.TryGetValue(sid, out var card) && Fits(card, slot) && (card.Hero is null || card.Hero == deck[HeroSlot]),
                    Sids.None);
                if (deck[slot] != Sids.None && !account.Owns(deck[slot]))
                {
                    account.Give(deck[slot], 1);
                }
            }
        }
    }

    private static int[] Deck(Account account, Request request) =>
        account.Player.Decks[request.Number("deck", max: account.Player.Decks.Count - 1)];

    private static JsonObject Accept(Account account, int[] deck)
    {
        var cards = deck.Index().Where(slot => slot.Item != Sids.None).Select(slot => (Slot: slot.Index, Card: account.OwnedCard(slot.Item))).ToList();
        var playable = deck[HeroSlot] != Sids.None
            && cards.Count - 1 >= account.Rules.House.FewestDeckCards
            && cards.DistinctBy(entry => entry.Card.Sid).Count() == cards.Count
            && cards.All(entry => Fits(entry.Card, entry.Slot));
        RefusedException.Unless(playable, ReplyCode.WrongParameter);
        return new JsonObject { ["army"] = Army(account.Player) };
    }

    // A hero's squad may sit beside another hero: a swap leaves it there when the new hero's squad isn't owned yet.
    private static bool Fits(Card card, int slot) => card.IsHero == (slot == HeroSlot) && (card.Hero is null || slot == SpecialSlot);
}
