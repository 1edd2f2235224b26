/*
 * Gives each window type an explicit number, so reordering the names changes no value.
 */
namespace GaleFront.Game.StandIns;

public enum WindowType
{
    WindowGoogleLogin = 1,
    WindowLeagueReached = 2,
    WindowRateGame = 7,
    WindowBattlePass = 8,
    WindowChestOpen = 100,
}
