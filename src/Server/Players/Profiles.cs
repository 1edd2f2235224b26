/*
 * Looks up public profiles by id, for players and bots alike. GetByIds checks the request and
 * hands the distinct ids to Of, which looks for a stored player first and for a bot second. Both
 * end in Describe, so a client gets the same fields for either.
 */
using GaleFront.Server.Content.Sources;

namespace GaleFront.Server.Players;

/// <summary>What anybody may know of a player.</summary>
internal static class Profiles
{
    public const int MostPerRequest = 20;

    /// <summary>Ids that belong to nobody are left out.</summary>
    public static JsonObject GetByIds(Account account, Request request)
    {
        var ids = request.Json<string?[]>("whoseInfo");
        // Counts the ids as sent, before nulls and repeats are dropped: 21 copies of one id are
        // refused.
        RefusedException.Unless(ids.Length <= MostPerRequest, ReplyCode.WrongParameter);
        return new JsonObject { ["users"] = Of(account.Transaction, ids.OfType<string>().Distinct()) };
    }

    /// <summary>
    /// Keeps the order of the ids but drops unknown ones, so the array may be shorter than the
    /// list.
    /// </summary>
    public static JsonArray Of(Transaction transaction, IEnumerable<string> ids) => [.. ids.Select(id => Of(transaction, id)).OfType<JsonObject>()];

    private static JsonObject? Of(Transaction transaction, string id)
    {
        var rules = transaction.Rules;
        if (transaction.Peek(id) is { } player)
        {
            // Player.Season belongs to player.SeasonId, which may differ from the current season.
            // Then the shelf is searched for the current one, and failing that an empty record
            // shows zeros.
            var season = player.SeasonId == rules.Season.Id ? player.Season : player.PastSeasons.Shelf.Find(season => season.Id == rules.Season.Id)?.Battles;
            return Describe(id, player.Name, rules.LevelOf(player), player.Presence, RatingJson.Statistic(player.Lifetime, season ?? new BattleRecord()));
        }

        if (rules.Tops.Bots.FirstOrDefault(bot => bot.Id == id) is { } bot)
        {
            // Played anew from a fixed seed up to now, so nothing is stored.
            var season = bot.Simulate(rules, SeasonMonth.OfId(rules.Season.Id), transaction.Now, new BattleRecord());
            return Describe(id, bot.Name, bot.Level(rules), Presence.Offline, RatingJson.Statistic(bot.Lifetime(rules, transaction.Now), season));
        }

        return null;
    }

    // A client fetches whatever address "photo" holds, so it holds none.
    private static JsonObject Describe(string id, string name, int level, Presence presence, JsonObject statistic) => new()
    {
        ["uID"] = id,
        ["aka"] = name,
        ["level"] = level,
        ["clanName"] = "",
        ["photo"] = "",
        ["onlineStatus"] = (int)presence,
        ["statistic"] = statistic,
    };
}
