/*
 * Gives a support's zone as a new list with just the target cell.
 */
namespace GaleFront.Game.StandIns;

public static class SupportObject
{
    public static List<int> GetZone(int supportSid, int cell) => [cell];
}
