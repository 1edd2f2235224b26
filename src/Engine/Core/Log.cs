using System.Text.RegularExpressions;

namespace GaleFront.Engine.Core;

public enum LogLevel
{
    Info,
    Warning,
    Error,
}

/// <summary>The engine log. Lines may carry colour markup; the host decides where they go.</summary>
public static partial class Log
{
    /// <summary>Raised on the thread that logs.</summary>
    public static event Action<LogLevel, string>? Written;

    /// <summary>Follows the error line of every logged exception.</summary>
    public static event Action<Exception>? Thrown;

    public static void Info(string message) => Written?.Invoke(LogLevel.Info, message);

    public static void Warning(string message) => Written?.Invoke(LogLevel.Warning, message);

    public static void Error(string message) => Written?.Invoke(LogLevel.Error, message);

    public static void Exception(Exception exception, string? where = null)
    {
        Error(where is null ? exception.ToString() : $"{where} threw {exception}");
        Thrown?.Invoke(exception);
    }

    /// <summary>Calls each handler in turn; one that throws is logged, and the rest still run.</summary>
    public static void Guard(Action? handlers)
    {
        foreach (var handler in Delegate.EnumerateInvocationList(handlers))
        {
            try
            {
                handler();
            }
            catch (Exception exception)
            {
                Exception(exception);
            }
        }
    }

    public static string StripMarkup(string message) => Markup().Replace(message, "");

    [GeneratedRegex("</?(color(=[^>]*)?|b|i)>")]
    private static partial Regex Markup();
}
