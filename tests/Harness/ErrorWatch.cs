using GaleFront.Game.Core.Diagnostics;
using GaleFront.Game.Data;

namespace GaleFront.Harness;

/// <summary>Collects the error lines of the engine log and of the game's trace, so that a run fails on any that it did not expect.</summary>
public sealed class ErrorWatch : IDisposable
{
    private static readonly List<string> Errors = [];

    public ErrorWatch()
    {
        Log.Written += Collect;
        TWDebug.ErrorDropped += Collect;
    }

    /// <summary>Fails unless an error line with that text was logged, and forgives all such lines so far.</summary>
    public static void Expect(string text)
    {
        if (Forgive(text) == 0)
        {
            throw new InvalidOperationException($"No error line contains \"{text}\".");
        }
    }

    /// <summary>Drops the error lines so far that contain the text, and counts them.</summary>
    public static int Forgive(string text)
    {
        lock (Errors)
        {
            return Errors.RemoveAll(line => line.Contains(text, StringComparison.Ordinal));
        }
    }

    /// <summary>Forgives the error lines with that text from now on.</summary>
    public static void Tolerate(string text) => Log.Written += (_, _) => Forgive(text);

    /// <summary>The game's trace also calls it an error that a card at its last level has no price for the next.</summary>
    public static bool IsFault(string dropped) =>
        !DataUtility.Storage._allCards.Exists(card => dropped.EndsWith($"Upgrade price is not set for sid {card.sid} on level {card.MaxLevel}", StringComparison.Ordinal));

    public void ThrowIfAny()
    {
        lock (Errors)
        {
            if (Errors.Count > 0)
            {
                throw new InvalidOperationException($"{Errors.Count} error line(s):\n{string.Join('\n', Errors.Distinct().Take(5))}");
            }
        }
    }

    public void Dispose()
    {
        Log.Written -= Collect;
        TWDebug.ErrorDropped -= Collect;
    }

    private static void Collect(string dropped)
    {
        if (IsFault(dropped))
        {
            Collect(LogLevel.Error, dropped);
        }
    }

    private static void Collect(LogLevel level, string message)
    {
        if (level != LogLevel.Error)
        {
            return;
        }

        lock (Errors)
        {
            Errors.Add(Log.StripMarkup(message));
        }
    }
}
