/*
 * Turns battle records, standings and taken divisions into the JSON that the state, profile and
 * top replies share. Statistic wraps a lifetime and a season record through Of, so both carry the
 * same fields.
 */
namespace GaleFront.Server.Rating;

/// <summary>A player's results as replies describe them.</summary>
internal static class RatingJson
{
    /// <summary>
    /// RatingFeature passes a result only once it may be shown, while Profiles passes none, so
    /// another player's pending result stays out of their profile.
    /// </summary>
    public static JsonObject Statistic(BattleRecord lifetime, BattleRecord season, SeasonResult? result = null)
    {
        var statistic = new JsonObject { ["global"] = Of(lifetime), ["currentSeason"] = Of(season) };
        if (result is not null)
        {
            // The key is absent, not null, when there is no result. A "position" of 0 means a
            // place beyond the last that is rewarded.
            statistic["seasonResult"] = new JsonObject { ["seasonID"] = result.SeasonId, ["rating"] = result.Rating, ["position"] = result.Place };
        }

        return statistic;
    }

    /// <summary>Rows of a top by player id, in their order.</summary>
    public static JsonObject Rows(IEnumerable<Standing> standings) => new(standings.Select(row => KeyValuePair.Create<string, JsonNode?>(row.Id, new JsonObject
    {
        ["aka"] = row.Name,
        ["clan"] = "",
        ["level"] = row.Level,
        ["position"] = row.Place,
        ["rating"] = row.Rating,
        ["globalRating"] = row.GlobalRating,
        ["date"] = row.Reached,
    })));

    /// <summary>
    /// Divisions 2 and 3 taken in league 4 become {"4": {"2": 1, "3": 1}}; a league without an
    /// entry is left out.
    /// </summary>
    public static JsonObject TakenDivisions(Player player) =>
        player.TakenDivisions.ToJson(league => league.Key, league => league.Value.ToJson(division => division, _ => 1));

    /// <summary>
    /// "duration" is in seconds, and "date" is the unix time of the last battle, 0 before the
    /// first.
    /// </summary>
    private static JsonObject Of(BattleRecord record) => new()
    {
        ["battle"] = new JsonObject
        {
            ["wins"] = record.Wins,
            ["total_battles"] = record.Battles,
            ["win_streak"] = record.WinStreak,
            ["highest_win_streak"] = record.HighestWinStreak,
            ["duration"] = record.Seconds,
            ["energy"] = record.Energy,
            ["rating"] = record.Rating,
            ["highest_rating"] = record.HighestRating,
            ["date"] = record.LastBattle,
        },
    };
}
