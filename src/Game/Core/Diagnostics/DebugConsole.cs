using GaleFront.Platform.Reports;

namespace GaleFront.Game.Core.Diagnostics;

/// <summary>What a report to support is made of: the end of the log, and a picture of the screen.</summary>
public static class DebugConsole
{
    private const int LinesKept = 200;

    private static readonly Queue<string> Lines = [];

    public static Texture? Screenshot { get; private set; }

    public static string RecentLog
    {
        get
        {
            lock (Lines)
            {
                return string.Join('\n', Lines);
            }
        }
    }

    public static void Init()
    {
        Log.Written -= Keep;
        Log.Written += Keep;
    }

    /// <summary>Drops the picture held, and takes a new one when this frame is complete.</summary>
    public static IEnumerator<Wait> CaptureScreenshot()
    {
        Screenshot = null;
        yield return Wait.EndOfFrame;
        Screenshot = Graphics.Screenshot();
    }

    /// <summary>Uses up the picture held, or takes one. Calls back with whether the report was saved and, if not, why.</summary>
    public static IEnumerator<Wait> SendReport(string? email, string description, Action<float> onProgress, Action<bool, string?> onComplete)
    {
        if (Screenshot is null)
        {
            yield return Wait.For(CaptureScreenshot());
        }

        var saving = new BugReport(email, description, Log.StripMarkup(RecentLog), SystemReport.Create(), Screenshot).Submit();
        Screenshot = null;
        onProgress(0);
        yield return Wait.Until(() => saving.IsCompleted);
        onProgress(1);
        if (saving.Result is { } failure)
        {
            Log.Warning($"The report was not saved: {failure}");
        }

        onComplete(saving.Result is null, saving.Result);
    }

    private static void Keep(LogLevel level, string message)
    {
        lock (Lines)
        {
            Lines.Enqueue(message);
            if (Lines.Count > LinesKept)
            {
                Lines.Dequeue();
            }
        }
    }
}
