using System.Diagnostics;
using System.Xml.Linq;

namespace GaleFront.Dev.Testing;

/// <summary>The tests that one process runs.</summary>
internal sealed record Batch(string Name, string Assembly, string[] Tests)
{
    /// <summary>Prints a line when it is done, after the whole output if it failed.</summary>
    public (int Passed, int Failed) Run(int threads, string work)
    {
        var watch = Stopwatch.StartNew();
        var results = Path.Combine(work, Name);
        var (succeeded, output) = Dotnet.Run(
            "test", Assembly,
            "--filter", string.Join('|', Tests.Select(test => $"FullyQualifiedName={test}")),
            "--results-directory", results,
            "--logger", "trx;LogFileName=results.trx",
            "--blame-hang-timeout", "10m", "--blame-hang-dump-type", "none",
            "--", $"xUnit.MaxParallelThreads={threads}");
        var (total, passed) = Count(Path.Combine(results, "results.trx"));

        // A process that crashed, hung or left tests out has failed, whatever it counted.
        var failed = Math.Max(total - passed, succeeded && total >= Tests.Length ? 0 : 1);
        Console.WriteLine($"{(failed > 0 ? output : "")}{Name} {(failed > 0 ? "FAILED" : "ok")} ({passed} passed in {watch.Elapsed.TotalSeconds:0} s)");
        return (passed, failed);
    }

    private static (int Total, int Passed) Count(string report) =>
        File.Exists(report) && XDocument.Load(report).Descendants().FirstOrDefault(element => element.Name.LocalName == "Counters") is { } counters
            ? ((int)counters.Attribute("total")!, (int)counters.Attribute("passed")!)
            : (0, 0);
}
