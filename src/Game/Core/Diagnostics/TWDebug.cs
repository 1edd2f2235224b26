using EngineLog = GaleFront.Engine.Core.Log;

namespace GaleFront.Game.Core.Diagnostics;

/// <summary>The game's trace lines. They all pass through here and are dropped, so that the trace is switched in one place.</summary>
public static class TWDebug
{
    public static void Log(string logString)
    {
    }

    public static void LogFormat(string logString, params ReadOnlySpan<object?> values)
    {
    }

    public static void LogWarning(string logString)
    {
    }

    public static void LogError(string logString)
    {
    }

    /// <summary>The one call that does write: a line for each element.</summary>
    public static void LogList<T>(IEnumerable<T> collection)
    {
        foreach (var element in collection)
        {
            EngineLog.Info($"{element}");
        }
    }
}
