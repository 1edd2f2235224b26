/*
 * Takes log lines, formatted lines and errors and discards them.
 */
namespace GaleFront.Game.StandIns;

public static class TWDebug
{
    public static void Log(string logString) { }
    public static void LogFormat(string logString, params object?[] values) { }
    public static void LogError(string logString) { }
}
