namespace GaleFront.Game.Core.Diagnostics;

/// <summary>What a report to support is made of: the end of the log, and a picture of the screen.</summary>
public static class DebugConsole
{
    private const int LinesKept = 200;

    private static readonly Queue<string> Lines = [];

    public static Texture? Screenshot { get; set; }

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

    public static IEnumerator<Wait> CaptureScreenshot()
    {
        yield return Wait.EndOfFrame;
        Screenshot = Graphics.Screenshot();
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
