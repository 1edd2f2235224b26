using System.Globalization;
using EngineLog = GaleFront.Engine.Core.Log;

namespace GaleFront.Game.Core.Diagnostics;

/// <summary>The game's trace lines. They all pass through here and are dropped, so that the trace is switched in one place.</summary>
public static class TWDebug
{
    /// <summary>A dropped line told of an error. No player sees it, but whatever tests the game should.</summary>
    public static event Action<string>? ErrorDropped;

    public static void Log(string logString) => LogFormat(logString);

    public static void LogFormat(string logString, params ReadOnlySpan<object?> values)
    {
        if (logString.Contains("ERROR", StringComparison.Ordinal))
        {
            LogError(values.IsEmpty ? logString : string.Format(CultureInfo.InvariantCulture, logString, values));
        }
    }

    public static void LogWarning(string logString)
    {
    }

    public static void LogError(string logString) => ErrorDropped?.Invoke(logString);

    /// <summary>The one call that does write: a line for each element.</summary>
    public static void LogList<T>(IEnumerable<T> collection)
    {
        foreach (var element in collection)
        {
            EngineLog.Info($"{element}");
        }
    }
}
