/*
 * Gathers the text keys as constants, so that the screens, such as the reward on a map pin, name a
 * constant and a key is changed in one place.
 */
namespace GaleFront.Game.UI.Social.Leagues;

/// <summary>The keys of the texts of the league screens and the level-up.</summary>
internal static class LeagueTexts
{
    public const string LevelUp = "velmar:level_up";
    public const string LevelUpContinue = "velmar:level_up_continue";
    public const string S = "velmar:leagues";
    public const string QualifyingLeagues = "velmar:qualifyingLeagues";
    public const string RatingLeagues = "velmar:ratingLeagues";
    /// <summary>
    /// The one key here with the flash prefix; the others begin with velmar.
    /// </summary>
    public const string SeasonRatingDrop = "flash:1560179550222";
    public const string DailyWinReward = "velmar:dailyWinReward";
    public const string Cards = "velmar:leagueCards";
    public const string Chests = "velmar:leagueChests";
    public const string TakeDivisionReward = "velmar:takeDivisionReward";
    public const string DivisionRewardHint = "velmar:divisionRewardHint";
}
