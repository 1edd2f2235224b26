using System.Globalization;

namespace GaleFront.Dev;

/// <summary>What a tool prints, and how it ends.</summary>
internal static class Report
{
    /// <summary>Prints "name value" on a line of its own.</summary>
    public static void Figure(string name, double value) => Console.WriteLine($"{name} {value.ToString("0.###", CultureInfo.InvariantCulture)}");

    /// <summary>Runs some work and gives the exit code: 1 if it threw or logged an error. Warnings are passed on.</summary>
    public static int Outcome(string title, Action work)
    {
        using var errors = new ErrorWatch();
        HashSet<string> warned = [];
        Log.Written += PassOn;
        var succeeded = Succeeds(title, work) & Succeeds(title, errors.ThrowIfAny);
        Log.Written -= PassOn;
        return succeeded ? 0 : 1;

        void PassOn(LogLevel level, string message)
        {
            lock (warned)
            {
                if (level == LogLevel.Warning && warned.Add(message))
                {
                    Console.Error.WriteLine($"{title}: warning: {Log.StripMarkup(message)}");
                }
            }
        }
    }

    private static bool Succeeds(string title, Action work)
    {
        try
        {
            work();
            return true;
        }
        catch (Exception failure)
        {
            Console.Error.WriteLine($"{title} failed: {failure}");
            return false;
        }
    }
}
