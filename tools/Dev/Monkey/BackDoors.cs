/*
 * Holds a table of actions that each open one window, and runs one of them at random on request.
 * Some windows open by type alone, some need sample content, and some are reached through the
 * friends window, which is opened first.
 */
using GaleFront.Game.Core;
using GaleFront.Game.Data;
using GaleFront.Game.Data.Cards;
using GaleFront.Game.UI.Account.Linking;
using GaleFront.Game.UI.Account.News;
using GaleFront.Game.UI.Account.Support;
using GaleFront.Game.UI.Cards.Explainers;
using GaleFront.Game.UI.Cards.Upgrade;
using GaleFront.Game.UI.Framework.Dialogs;
using GaleFront.Game.UI.Framework.Windows;
using GaleFront.Game.UI.Home;
using GaleFront.Game.UI.Progress.Achievements;
using GaleFront.Game.UI.Progress.Chests.Hints;
using GaleFront.Game.UI.Progress.Tasks;
using GaleFront.Game.UI.Social.Friends;
using GaleFront.Game.UI.Social.Leagues.Promotion;
using WindowEvents = GaleFront.Game.UI.Framework.Dialogs.WindowEvents;

namespace GaleFront.Dev.Monkey;

/// <summary>Opens the windows that no button leads to, so that the monkey gets to maul those too.</summary>
internal static class BackDoors
{
    /// <summary>
    /// Entries run only when picked, so lookups such as the current league or the first support
    /// card are made at that moment and need the game's data to be loaded by then.
    /// </summary>
    private static readonly Action[] Doors =
    [
        () => Friends(),
        () => Friends().OpenNotificationWindow(),
        () => Friends().OpenSearchSettings(),
        () => Friends().OpenClanReportWindow(),
        () => Friends().ShowClanInfo(),
        Open<WindowGoogleLogin>,
        Open<WindowAchievements>,
        Open<WindowWeekTasks>,
        Open<WindowEvents>,
        Open<WindowWorld>,
        Open<WindowPlaceholder>,
        Open<WindowConnectionLost>,
        Open<WindowBattlePreparation>,
        Open<WindowTutorialCardsRarity>,
        Open<WindowTutorialUnitsSuperiority>,
        Open<WindowFeedback>,
        Open<WindowNews>,
        Open<WindowReplays>,
        () => WindowDescription.ShowDescription("Orens", "They pay for upgrades."),
        () => WindowSupportUpgrade.Open(DataUtility.Storage._allCards.First(card => card is DataSupport).sid),
        () => WindowAskSpeedUp.Open(new() { [Sid.Gold] = 18 }),
        () => WindowRatingChestHint.Open(DataUtility.Rating.GetCurrentLeague()!.GetChestBySid(Sid.BrassChest)!),
        () => ChestHint.Open<WindowChestHint>(Sid.BrassChest, Screen.Size / 2),
        () => ChestHint.Open<WindowChestContentHint>(Sid.Tank, Screen.Size / 2),
    ];

    /// <summary>
    /// Draws from the caller's Random, with equal chances for each entry, so an equally seeded run
    /// picks the same doors.
    /// </summary>
    public static void OpenAny(Random random) => random.GetItems(Doors, 1)[0]();

    /// <summary>
    /// Returns the window because several entries call on it to open a further one.
    /// </summary>
    private static WindowFriends Friends() => ManagerUtility.WindowManager.OpenWindow<WindowFriends>()!;

    /// <summary>
    /// Drops the window that OpenWindow returns, so that the method fits the table's Action type.
    /// </summary>
    private static void Open<T>() where T : Window => ManagerUtility.WindowManager.OpenWindow<T>();
}
