/*
 * Holds the translation keys that the season windows pass to TextTranslate or straight to the
 * widget builders; the values are lookup paths, not text to show.
 */
namespace GaleFront.Game.UI.Social.Seasons;

/// <summary>The keys of the texts of a season's end and start.</summary>
internal static class SeasonTexts
{
    public const string EndTitle = "flash:1578583776780";
    public const string EndDescription = "flash:1578585207850";
    /// <summary>
    /// Captions the reward button when there is nothing to take.
    /// </summary>
    public const string EndButton = "flash:1578584057290";
    public const string StartButton = "flash:1578586948517";
    public const string Running = "flash:1576765119382";
    public const string Finished = "flash:1576765098702";
    public const string YourPlace = "velmar:season:yourPlace";
    public const string NoPlace = "flash:1577550936348";
    public const string RewardFor = "flash:1577546970996";
    public const string NoPrizePlace = "velmar:season:noPrizePlace";
    public const string AtLeast = "velmar:season:atLeast";
    /// <summary>
    /// Formatted with the place and then the league's name; ResultWithoutPlace gets the league's
    /// name alone.
    /// </summary>
    public const string Result = "flash:1577542837840";
    public const string ResultWithoutPlace = "velmar:season:resultWithoutPlace";
    public const string StillToBeWon = "flash:1577543726842";
    public const string Take = "velmar:season:take";
}
