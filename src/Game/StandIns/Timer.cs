/*
 * Holds one static tick delegate, from which subscribers such as BattleTimer must remove
 * themselves.
 */
namespace GaleFront.Game.StandIns;

public sealed class Timer
{
    public static Action? OnTick;
}
