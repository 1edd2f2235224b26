/*
 * Offers the bench command, which starts itself again once per chosen benchmark with the hidden
 * worker option. With that option set, the process runs the single benchmark of that name and
 * reports its outcome; without it, RunGroup hands the jobs to the worker pool one at a time, so
 * timings do not disturb each other.
 */
namespace GaleFront.Dev.Bench;

/// <summary>Runs the benchmarks of one group, or of all.</summary>
internal sealed class BenchTool : ITool
{
    private readonly List<Benchmark> benchmarks = Catalogue.Of<Benchmark>();
    private readonly Argument<string> group = new("group") { Description = "The one group to time.", Arity = ArgumentArity.ZeroOrOne };
    private readonly Option<string> worker = new("--worker") { Hidden = true };

    public Command Describe()
    {
        group.AcceptOnlyFromAmong([.. benchmarks.Select(benchmark => benchmark.Group).Distinct()]);
        Command command = new("bench", "Print timings.") { group, worker };
        command.SetAction(result => result.GetValue(worker) is { } name
            ? Report.Outcome(name, benchmarks.Single(benchmark => benchmark.Name == name).Run)
            : RunGroup(result.GetValue(group)));
        return command;
    }

    private int RunGroup(string? name)
    {
        var chosen = benchmarks.FindAll(benchmark => name is null || benchmark.Group == name);
        var jobs = chosen.Select(benchmark => new[] { "bench", "--worker", benchmark.Name });
        // One benchmark that needs a display is enough to ask for one for the whole run. Any
        // non-zero result becomes exit code 1.
        return Workers.Run(jobs, atOnce: 1, chosen.Exists(benchmark => benchmark.NeedsDisplay)) == 0 ? 0 : 1;
    }
}
