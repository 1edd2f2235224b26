/*
 * Holds the keys that the profile window turns into texts in the player's language. GetStats and
 * Rows also use the translated titles as dictionary keys, so the texts of one table have to differ
 * from each other.
 */
namespace GaleFront.Game.UI.Social.Profile;

/// <summary>The keys of the texts of a player's profile.</summary>
internal static class ProfileTexts
{
    public const string Title = "velmar:profile:title";
    public const string Id = "velmar:profile:id";
    public const string Copied = "flash:1571145208016";
    public const string Bot = "velmar:profile:bot";
    public const string NoClan = "flash:1565877445778";
    public const string Level = "storage:457:title";
    public const string Rating = "velmar:profile:rating";
    public const string SeasonRating = "velmar:profile:seasonRating";
    public const string AllTime = "flash:1577455337483";
    public const string ThisSeason = "flash:1577455446250";
    /// <summary>
    /// This key and the six after it title the rows of a column, and two that translate alike would
    /// make ToDictionary in Rows throw.
    /// </summary>
    public const string Battles = "flash:1577455350801";
    public const string Wins = "flash:1577455365489";
    public const string WinRate = "flash:1577455379577";
    public const string BestStreak = "flash:1577455391961";
    public const string BestRating = "flash:1577455406482";
    public const string AverageEnergy = "flash:1577455417626";
    public const string AverageDuration = "flash:1577455428377";
}
