using System.Diagnostics;
using GaleFront.Desktop;
using GaleFront.Platform.Storage;

namespace GaleFront.Dev.Bench;

/// <summary>How long the real executable takes from its start to the first frame of a usable home screen.</summary>
internal sealed class LaunchBenchmark() : Benchmark("start")
{
    private const int Samples = 5;

    public override bool NeedsDisplay => true;

    public override void Run()
    {
        var folders = Enumerable.Range(1, Samples).Select(number => DataFolder.PathOf($"player {number}")).ToList();
        var first = folders.ConvertAll(SecondsToHome);
        var warm = folders.ConvertAll(SecondsToHome);
        Figure("menu_s", warm.Order().ElementAt(Samples / 2));
        Figure("first_menu_s", first.Order().ElementAt(Samples / 2));
    }

    private static double SecondsToHome(string dataFolder)
    {
        var clock = Stopwatch.StartNew();

        // A silent device, so that the sounds are synthesised on a machine without one too.
        using var game = new Executable(["--data-dir", dataFolder], [("SDL_AUDIO_DRIVER", "dummy")]);
        game.WaitForLine(GameHost.HomeIsShown);
        var seconds = clock.Elapsed.TotalSeconds;
        game.QuitCleanly();
        return seconds;
    }
}
