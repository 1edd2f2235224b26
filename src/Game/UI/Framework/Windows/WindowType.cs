using GaleFront.Game.UI.Account;
using GaleFront.Game.UI.Home;
using GaleFront.Game.UI.Progress;
using GaleFront.Game.UI.Progress.Chests.Opening;
using GaleFront.Game.UI.Social;
using GaleFront.Game.UI.Store;

namespace GaleFront.Game.UI.Framework.Windows;

/// <summary>The windows that can be queued for the menu's load, in the order in which they are shown.</summary>
public enum WindowType
{
    WindowChestOpen,
    WindowGoogleLogin,
    WindowLeagueReached,
    WindowSpecialOffer,
    WindowSeasonEnd,
    WindowSeasonReward,
    WindowNewSeason,
    WindowRateGame,
    WindowBattlePass,
    WindowStore,
    WindowBattle,
}
