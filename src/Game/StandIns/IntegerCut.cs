/*
 * Turns a time span into text in its default format, whatever forceAllParts says.
 */
namespace GaleFront.Game.StandIns;

public static class IntegerCut
{
    public static string CutTime(TimeSpan time, bool forceAllParts = false) => time.ToString();
}
