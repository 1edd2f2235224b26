using System.Diagnostics;

namespace GaleFront.Dev;

/// <summary>Runs this program again, once for each job, so that every job has fresh statics and a data folder of its own.</summary>
internal static class Workers
{
    private static readonly TimeSpan Patience = TimeSpan.FromMinutes(20);

    /// <summary>Gives the number of jobs that failed. Their output goes straight to ours.</summary>
    /// <param name="jobs">The command line of each.</param>
    /// <param name="needDisplay">Starts a virtual display if there is no real one.</param>
    public static int Run(IEnumerable<string[]> jobs, int atOnce, bool needDisplay)
    {
        using var display = needDisplay && VirtualDisplay.IsNeeded ? new VirtualDisplay() : null;
        var failures = 0;
        Parallel.ForEachAsync(jobs, new ParallelOptions { MaxDegreeOfParallelism = atOnce }, async (job, _) =>
        {
            if (!await Succeeds(job, display))
            {
                Interlocked.Increment(ref failures);
            }
        }).GetAwaiter().GetResult();
        return failures;
    }

    private static async Task<bool> Succeeds(string[] job, VirtualDisplay? display)
    {
        var scratch = Directory.CreateTempSubdirectory("galefront-");
        var start = new ProcessStartInfo("dotnet", [typeof(Workers).Assembly.Location, .. job]);
        start.Environment["GALEFRONT_DataDir"] = scratch.FullName;
        if (display is not null)
        {
            start.Environment["DISPLAY"] = display.Name;
        }

        using var worker = Process.Start(start)!;
        using var patience = new CancellationTokenSource(Patience);
        using var killer = patience.Token.Register(() =>
        {
            Console.Error.WriteLine($"\"{string.Join(' ', job)}\" hangs, and is ended.");
            worker.Kill(entireProcessTree: true);
        });
        await worker.WaitForExitAsync();
        scratch.Delete(recursive: true);
        return worker.ExitCode == 0;
    }
}
