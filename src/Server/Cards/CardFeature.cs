/*
 * Connects card and deck requests to their handlers and keeps a player's decks in step with the
 * content. Describe filters ranks and viewed cards by the rules but sends the decks as stored, so
 * it relies on Refresh for replacing withdrawn cards.
 */
namespace GaleFront.Server.Cards;

/// <summary>The collection and the decks.</summary>
internal sealed class CardFeature : Feature
{
    public override IEnumerable<Route> Routes =>
    [
        new("user", "viewCard", CardActions.View),
        new("user", "CardUpgrade", CardActions.Upgrade),
        new("user", "changeCurrentUserDeck", DeckActions.Choose),
        new("stock", "toArmy", DeckActions.SetSlot),
        new("stock", "groupToArmy", DeckActions.SetDeck),
    ];

    public override void Enrol(Account account)
    {
        // Copies the arrays, because DeckActions writes into a player's decks in place and would
        // otherwise change the starting decks in the rules.
        account.Player.Decks = [.. account.Rules.House.Start.Decks.Select(deck => deck.ToArray())];
        account.Player.ViewedCards = [.. account.Player.CardLevels.Keys];
    }

    public override void Refresh(Account account) => DeckActions.ReplaceWithdrawnCards(account);

    public override void Describe(Account account, StateJson state)
    {
        var player = account.Player;
        state.User["currentDeck"] = player.CurrentDeck;
        state.User["ranks"] = CardActions.Ranks(account);
        state.User["viewedCards"] = new JsonArray([.. player.ViewedCards.Where(account.Rules.Cards.ContainsKey).Select(sid => JsonValue.Create(sid))]);
        state.Data["army"] = DeckActions.Army(player);
    }
}
