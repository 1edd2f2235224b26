/*
 * Holds the keys of the rating texts, which are looked up in the current language when shown. The
 * keys of the places are reached through Podium and RatingSeparator rather than by the window's
 * layout.
 */
namespace GaleFront.Game.UI.Social.Rating;

/// <summary>The keys of the texts of the rating window.</summary>
internal static class RatingTexts
{
    public const string Title = "velmar:rating:title";
    public const string Pitch = "velmar:rating:pitch";
    public const string EndsIn = "velmar:rating:endsIn";
    public const string TopTab = "velmar:rating:top";
    public const string RewardsTab = "velmar:rating:rewards";
    public const string ArchiveTab = "velmar:rating:archive";
    public const string ClansTab = "velmar:rating:clans";
    public const string NoResults = "velmar:rating:noResults";
    public const string NoArchive = "velmar:rating:noArchive";
    public const string RewardsTitle = "velmar:rating:rewardsTitle";
    public const string RewardsNote = "velmar:rating:rewardsNote";
    public const string OwnName = "flash:1577466804661";
    /// <summary>
    /// Podium.Of returns this key and the next two for places 1 to 3, and RatingSeparator formats
    /// them with the same two numbers as Places.
    /// </summary>
    public const string FirstPlace = "flash:1577532714985";
    public const string SecondPlace = "flash:1577532947962";
    public const string ThirdPlace = "flash:1577532962176";
    /// <summary>
    /// The fallback for a range that starts beyond the podium: one from 4 to 10 is formatted with 4
    /// and 10.
    /// </summary>
    public const string Places = "flash:1577533141040";
    public const string HelpButton = "velmar:rating:help";
    public const string HelpTitle = "velmar:rating:helpTitle";
    public const string HelpSeasonTitle = "velmar:rating:helpSeasonTitle";
    public const string HelpSeason = "velmar:rating:helpSeason";
    public const string HelpRewardsTitle = "velmar:rating:helpRewardsTitle";
    public const string HelpRewards = "velmar:rating:helpRewards";
    public const string HelpBotsTitle = "velmar:rating:helpBotsTitle";
    public const string HelpBots = "velmar:rating:helpBots";
}
