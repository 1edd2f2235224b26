/*
 * Marks cards as viewed and raises their levels. View and Upgrade both go through OwnedCard, which
 * turns a request's sid into a card or refuses before anything is changed; DeckActions checks the
 * cards of a deck with it too. Upgrade answers with the same Ranks block that the state reply
 * carries.
 */
namespace GaleFront.Server.Cards;

/// <summary>Looking at a card and upgrading it.</summary>
internal static class CardActions
{
    public static JsonObject View(Account account, Request request)
    {
        account.Player.ViewedCards.Add(account.OwnedCard(request.Number("sID")).Sid);
        return [];
    }

    public static JsonObject Upgrade(Account account, Request request)
    {
        var card = account.OwnedCard(request.Number("sID"));
        // Upgrades is keyed by the level to be reached: a card at level 3 needs an entry for 4.
        var level = account.Player.CardLevels[card.Sid] + 1;
        RefusedException.Unless(card.Upgrades.TryGetValue(level, out var upgrade), ReplyCode.AtHighestLevel);
        foreach (var (sid, count) in upgrade.Price)
        {
            account.Pay(sid, count);
        }

        // Read before the experience is given, because the reply names the player's level only if
        // this upgrade raised it.
        var playerLevel = account.Level;
        account.Player.CardLevels[card.Sid] = level;
        account.Give(Sids.Experience, upgrade.Experience);
        account.Report(new CardUpgraded(card, level));

        var data = new JsonObject { ["ranks"] = Ranks(account) };
        if (account.Level > playerLevel)
        {
            data["newlevel"] = account.Level;
        }

        return data;
    }

    /// <summary>The "ranks" block. A card that has left the content keeps its stored level, but the client is not told of it.</summary>
    public static JsonObject Ranks(Account account) => account.Player.CardLevels.Where(card => account.Rules.Cards.ContainsKey(card.Key)).ToJson();

    public static Card OwnedCard(this Account account, int sid)
    {
        RefusedException.Unless(account.Rules.Cards.TryGetValue(sid, out var card), ReplyCode.UnknownItem);
        RefusedException.Unless(account.Owns(sid), ReplyCode.NotEnoughItems);
        return card;
    }
}
