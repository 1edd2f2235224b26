/*
 * Builds one JSON object from the stored player and from values that the account works out, such
 * as the level and the next midnight. Of calls Statistic once for the lifetime and once for the
 * season, so both have the same shape. It only reads, and changes nothing on the player.
 */
namespace GaleFront.Server.Players;

/// <summary>The "user" block of the state reply.</summary>
internal static class ProfileJson
{
    /// <summary>
    /// Goes out beside a fixed "finished" of 1; neither is read from player.Tutorial.
    /// </summary>
    private const int StepAfterTutorial = 18;

    /// <summary>
    /// Under "divisionReward" each league id leads to its taken division numbers, each with the
    /// value 1: divisions 2 and 3 taken in league 4 give {"4": {"2": 1, "3": 1}}.
    /// </summary>
    public static JsonObject Of(Account account)
    {
        var player = account.Player;
        return new JsonObject
        {
            ["uID"] = player.Id,
            ["aka"] = player.Name,
            ["level"] = account.Level,
            ["clanName"] = "",
            ["photo"] = "",
            ["createtime"] = player.Created,
            ["lastvisit"] = player.LastVisit,
            ["onlineStatus"] = (int)player.Presence,
            ["statistic"] = new JsonObject { ["global"] = Statistic(player.Lifetime), ["currentSeason"] = Statistic(player.Season) },
            ["tutorial"] = new JsonObject { ["finished"] = 1, ["step"] = StepAfterTutorial },
            ["currentDeck"] = player.CurrentDeck,
            ["ranks"] = player.CardLevels.ToJson(),
            ["viewedCards"] = new JsonArray([.. player.ViewedCards.Select(sid => JsonValue.Create(sid))]),
            ["divisionReward"] = player.TakenDivisions.ToJson(league => league.Key, league => league.Value.ToJson(division => division, _ => 1)),

            // The store gives nothing away yet. Left out, these two would read as gifts that are due, and badge the menu.
            ["dailybonus"] = new JsonObject { ["bonusday"] = 1, ["possibletake"] = account.Tomorrow },
            ["freeCardsboxInfo"] = new JsonObject { ["sid"] = Sids.None, ["nextOpenTime"] = account.Tomorrow, ["openToday"] = 0 },
        };
    }

    /// <summary>
    /// A record without battles gives zeros throughout, its "date" included. Energy is not among
    /// these fields.
    /// </summary>
    private static JsonObject Statistic(BattleRecord record) => new()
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
