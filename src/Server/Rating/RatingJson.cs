namespace GaleFront.Server.Rating;

/// <summary>A player's results as replies describe them.</summary>
internal static class RatingJson
{
    public static JsonObject Statistic(Player player) => new() { ["global"] = Of(player.Lifetime), ["currentSeason"] = Of(player.Season) };

    public static JsonObject TakenDivisions(Player player) =>
        player.TakenDivisions.ToJson(league => league.Key, league => league.Value.ToJson(division => division, _ => 1));

    private static JsonObject Of(BattleRecord record) => new()
    {
        ["battle"] = new JsonObject
        {
            ["wins"] = record.Wins,
            ["total_battles"] = record.Battles,
            ["win_streak"] = record.WinStreak,
            ["highest_win_streak"] = record.HighestWinStreak,
            ["duration"] = record.Seconds,
            ["rating"] = record.Rating,
            ["highest_rating"] = record.HighestRating,
            ["date"] = record.LastBattle,
        },
    };
}
