using System.Diagnostics;

namespace GaleFront.Desktop.Windowing;

/// <summary>Steps and shows the game at its frame rate until it is asked to quit.</summary>
public sealed class FrameLoop(GameWindow window, Speaker? speaker = null, bool developerKeys = false)
{
    // Enough to keep a battle and its connection going while nobody looks.
    private const int UnseenFrameRate = 15;

    private const int LoadingFrameRate = 300;

    private static readonly TimeSpan PauseBetweenLoadingPictures = TimeSpan.FromMilliseconds(40);

    private readonly WindowEvents events = new(window, developerKeys);

    /// <summary>A frame has run, whether or not anybody gets to see it.</summary>
    public event Action? Stepped;

    /// <summary>A frame has reached the window.</summary>
    public event Action? Shown;

    /// <summary>A load is a long chain of short waits of a frame each. While this holds, frames are stepped quickly and few of them are drawn.</summary>
    public Func<bool> IsLoading { get; init; } = () => false;

    public void Run()
    {
        var clock = Stopwatch.StartNew();
        TimeSpan lastStep = default, due = default, nextLoadingPicture = default;
        while (!App.QuitRequested)
        {
            events.Pump();
            var now = clock.Elapsed;
            App.Step((float)(now - lastStep).TotalSeconds);
            lastStep = now;

            speaker?.Update();
            Stepped?.Invoke();
            window.FollowRequests();
            var (seen, loading) = (window.CanBeSeen, IsLoading());
            if (seen && (!loading || now >= nextLoadingPicture))
            {
                window.Present();
                nextLoadingPicture = clock.Elapsed + PauseBetweenLoadingPictures;
                Shown?.Invoke();
            }

            // Deadlines follow each other, so oversleeping evens out; a late frame is not made up for.
            due += TimeSpan.FromSeconds(1.0 / (loading ? LoadingFrameRate : seen ? Math.Max(App.TargetFrameRate, 1) : UnseenFrameRate));
            if (due - clock.Elapsed is { Ticks: > 0 } spare)
            {
                Thread.Sleep(spare);
            }
            else
            {
                due = clock.Elapsed;
            }
        }
    }
}
