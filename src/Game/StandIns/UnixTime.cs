/*
 * Gives zero as the server time on each call.
 */
namespace GaleFront.Game.StandIns;

public sealed class UnixTime
{
    public int GetServerTime() => 0;
}
