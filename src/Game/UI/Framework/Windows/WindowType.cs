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
