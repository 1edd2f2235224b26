/*
 * Holds the lookup keys in one place, so that a mistyped name fails to compile instead of missing
 * its text at run time. The prefix before the colon is part of the key.
 */
namespace GaleFront.Game.UI.Shell;

/// <summary>The keys of the texts of the menu's bars and the loading screens.</summary>
internal static class ShellTexts
{
    public const string MenuMap = "velmar:menuMap";
    public const string MenuCards = "velmar:menuCards";
    public const string MenuPass = "velmar:menuPass";
    public const string MenuStore = "velmar:menuStore";
    public const string MenuMissions = "velmar:menuMissions";
    public const string MenuRating = "velmar:menuRating";
    public const string MenuClans = "velmar:menuClans";
    public const string Loading = "velmar:359";
    public const string PreparingBattle = "velmar:preparingBattle";
    public const string BundlesLoading = "velmar:bundlesLoading";
    public const string BundlesReady = "velmar:bundlesReady";
    public const string BundlesEnter = "velmar:bundlesEnter";
    /// <summary>
    /// The one key here with the flash prefix; the others begin with velmar.
    /// </summary>
    public const string MovingToFront = "flash:1566487644899";
}
