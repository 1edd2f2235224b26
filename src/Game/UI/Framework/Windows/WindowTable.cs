using GaleFront.Game.Battle.Hud.Cards;
using GaleFront.Game.DevTools.Range;
using GaleFront.Game.UI.Account;
using GaleFront.Game.UI.Account.Linking;
using GaleFront.Game.UI.Account.News;
using GaleFront.Game.UI.Account.Support;
using GaleFront.Game.UI.Cards.Deck;
using GaleFront.Game.UI.Cards.Explainers;
using GaleFront.Game.UI.Cards.Info;
using GaleFront.Game.UI.Cards.Upgrade;
using GaleFront.Game.UI.Framework.Dialogs;
using GaleFront.Game.UI.Home;
using GaleFront.Game.UI.Home.Results;
using GaleFront.Game.UI.Progress.Achievements;
using GaleFront.Game.UI.Progress.Chests.Hints;
using GaleFront.Game.UI.Progress.Chests.Opening;
using GaleFront.Game.UI.Progress.Missions;
using GaleFront.Game.UI.Progress.Pass;
using GaleFront.Game.UI.Progress.Pass.Help;
using GaleFront.Game.UI.Progress.Pass.Purchases;
using GaleFront.Game.UI.Progress.Tasks;
using GaleFront.Game.UI.Shell;
using GaleFront.Game.UI.Social;
using GaleFront.Game.UI.Social.Clans;
using GaleFront.Game.UI.Social.Friends;
using GaleFront.Game.UI.Social.Leagues.Pages;
using GaleFront.Game.UI.Social.Leagues.Promotion;
using GaleFront.Game.UI.Social.Profile;
using GaleFront.Game.UI.Social.Rating;
using GaleFront.Game.UI.Social.Seasons;
using GaleFront.Game.UI.Store;
using GaleFront.Game.UI.Store.SpecialOffers;

namespace GaleFront.Game.UI.Framework.Windows;

/// <summary>Every window of the game, with its flags and its layer.</summary>
public static class WindowTable
{
    /// <summary>The layers up to this one lie under the menu's top bar; only the others, which lie over it, can have a frozen picture behind them.</summary>
    public const int LastLayerUnderTopBar = 3;

    /// <summary>The notices and questions that may come up over any other window.</summary>
    public const int QuestionLayer = 8;

    public const int TopLayer = 10;

    /// <summary>Fills the screen under the top bar, which shows its back button.</summary>
    private static readonly WindowFlags Page = new() { windowPriority = 1, drawRenderedBackground = false, leaveTopMenu = true, showCloseButton = true };

    /// <summary>Takes the whole screen for itself.</summary>
    private static readonly WindowFlags Stage = new() { windowPriority = 5, drawRenderedBackground = false };

    /// <summary>Lies over a frozen picture of what was there.</summary>
    private static readonly WindowFlags Dialog = new() { windowPriority = 6, openOverStandartMenu = true };

    /// <summary>A dialog that any other window may bring up.</summary>
    private static readonly WindowFlags Question = Dialog with { windowPriority = QuestionLayer };

    public static IReadOnlyList<WindowTemplate> Rows { get; } =
    [
        Row(WindowBattle.Build, Tab(LeftMenuButtonType.Map)),
        Row(WindowCardArmy.Build, Tab(LeftMenuButtonType.Cards)),
        Row(WindowBattlePass.Build, Tab(LeftMenuButtonType.Pass)),
        Row(WindowStore.Build, Tab(LeftMenuButtonType.Store)),
        Row(WindowQuests.Build, Tab(LeftMenuButtonType.Missions)),
        Row(WindowRating.Build, Tab(LeftMenuButtonType.Rating)),

        // The framework's own
        Row(MainWindow.Build, Stage),
        Row(WindowSimple.Build, Question),
        Row(WindowDescription.Build, Question),
        Row(WindowConnectionLost.Build, Question),
        Row(WindowEvents.Build, Dialog),
        Row(WindowPlaceholder.Build, Dialog),
        Row(WindowWorld.Build, Dialog),

        // Into a battle and out of it
        Row(WindowTipCardInfo.Build, Dialog with { drawRenderedBackground = false }),
        Row(WindowBattleEnd.Build, Stage with { ignoreHardwareBack = true }),
        Row(WindowBattlePreparation.Build, Page),
        Row(WindowGameModeInfo.Build, Page),
        Row(WindowWait.Build, Dialog),

        // Cards
        Row(WindowBuySimple.Build, Question),
        Row(WindowSquadUpgrade.Build, Page with { openOverStandartMenu = true }),
        Row(WindowUpgradeCardResult.Build, Stage),
        Row(WindowPlayerLevelUp.Build, Stage),
        Row(WindowCardInfo.Build, Dialog with { windowPriority = 7 }),
        Row(WindowSupportUpgrade.Build, Dialog),
        Row(WindowTutorialCardsRarity.Build, Dialog),
        Row(WindowTutorialUnitsSuperiority.Build, Dialog),

        // Chests
        Row(WindowChestOpen.Build, Stage),
        Row(WindowCardFromChestTip.Build, Dialog),
        Row(WindowChestHint.Build, Dialog),
        Row(WindowChestContentHint.Build, Dialog),
        Row(WindowAskSpeedUp.Build, Dialog),

        // The battle pass, tasks and achievements
        Row(WindowBuyBattlePass.Build, Dialog),
        Row(WindowBattlePassInfo.Build, Dialog),
        Row(WindowBattlePassItemHint.Build, Dialog),
        Row(WindowWeekTasks.Build, Dialog),
        Row(WindowAchievements.Build, Dialog),

        // Players, friends and clans
        Row(WindowPlayerInfo.Build, Page),
        Row(WindowRename.Build, Dialog),
        Row(WindowFriends.Build, Page),
        Row(WindowAddFriend.Build, Dialog),
        Row(WindowNotifications.Build, Dialog),
        Row(WindowRequestCards.Build, Page),
        Row(WindowSearchSettings.Build, Dialog),
        Row(WindowClanInfo.Build, Dialog),
        Row(WindowReport.Build, Question),

        // Leagues and seasons
        Row(WindowLeagues.Build, Page),
        Row(WindowLeagueReached.Build, Stage),
        Row(WindowStartEndSeason.Build, Stage),
        Row(WindowSeasonRewards.Build, Stage),
        Row(WindowRatingChestHint.Build, Dialog),

        // The store
        Row(WindowOfferInfo.Build, Dialog),

        // The account
        Row(WindowSettings.Build, Dialog),
        Row(WindowAccountSync.Build, Dialog),
        Row(WindowTransferCode.Build, Dialog),
        Row(WindowAccountLink.Build, Question),
        Row(WindowGoogleLogin.Build, Dialog),
        Row(WindowSupport.Build, Dialog),
        Row(WindowRateGame.Build, Dialog),
        Row(WindowFeedback.Build, Dialog),
        Row(WindowNews.Build, Page),
        Row(WindowReplays.Build, Page),

        // For developers
        Row(PolygonWindow.Build, Stage with { ignoreHardwareBack = true }),
    ];

    private static WindowFlags Tab(LeftMenuButtonType tab) => new() { isBaseWindow = true, buttonType = tab, leaveTopMenu = true, drawRenderedBackground = false };

    private static WindowTemplate Row<T>(Func<T> build, WindowFlags flags) where T : Window => new(typeof(T), build, flags);
}
