/*
 * Plays one newcomer per seed, each in a worker process started from this same command. PlayAll
 * gives every worker a seed and a result path; the worker's --worker option leads it to PlayOne,
 * where NewcomerRun writes that file only once the tutorial is finished. Afterwards PlayAll counts
 * exit codes and files separately.
 */
using System.Text.Json;

namespace GaleFront.Dev.Tutorial;

/// <summary>Sends newcomers through the whole tutorial, and reports how many came out of it.</summary>
internal sealed class TutorialTool : ITool
{
    private readonly Option<int> runs = new("--runs") { Description = "How many newcomers play.", HelpName = "N", DefaultValueFactory = _ => 3 };
    private readonly Option<int> seed = new("--seed") { Description = "That of the first run; each further run takes the next.", HelpName = "S", DefaultValueFactory = _ => 1 };
    private readonly Option<int> jobs = new("--jobs") { Description = "How many processes play at once.", HelpName = "N", DefaultValueFactory = _ => 3 };
    private readonly Option<string> worker = new("--worker") { Hidden = true };

    public Command Describe()
    {
        Command command = new("tutorial", "Play the tutorial by pointer as a newcomer would, with wrong clicks and relaunches.") { runs, seed, jobs, worker };
        // Range throws on a negative count and Parallel on a limit of 0, hence the two lower
        // bounds.
        command.SetAction(result => result.GetValue(worker) is { } file
            ? PlayOne(result.GetValue(seed), file)
            : PlayAll(result.GetValue(seed), Math.Max(result.GetValue(runs), 0), Math.Max(result.GetValue(jobs), 1)));
        return command;
    }

    /// <summary>
    /// The label is the command that plays the same seed again.
    /// </summary>
    private static int PlayOne(int seed, string file) =>
        Report.Outcome($"tutorial --runs 1 --seed {seed}", () => new NewcomerRun(seed, file).Play());

    /// <summary>
    /// Seed 5 with 3 runs gives seeds 5, 6 and 7, so the file names never clash.
    /// </summary>
    private static int PlayAll(int firstSeed, int count, int atOnce)
    {
        var folder = Directory.CreateTempSubdirectory("galefront-tutorial-");
        var errors = Workers.Run(
            Enumerable.Range(firstSeed, count).Select(seed => new[] { "tutorial", "--seed", $"{seed}", "--worker", Path.Combine(folder.FullName, $"{seed}.json") }),
            atOnce,
            needDisplay: false);
        // ToList reads the files now, before the folder is deleted.
        var finished = folder.EnumerateFiles().Select(file => JsonSerializer.Deserialize<NewcomerRun.Result>(File.ReadAllText(file.FullName))!).ToList();
        folder.Delete(recursive: true);

        Report.Figure("tutorial.finished", finished.Count);
        Report.Figure("tutorial.errors", errors);
        Report.Figure("tutorial.relaunches", finished.Sum(run => run.Relaunches));
        // DefaultIfEmpty supplies a single 0 when nobody finished, as Average throws on an empty
        // sequence.
        Report.Figure("tutorial.minutes", Math.Round(finished.Select(run => run.Minutes).DefaultIfEmpty().Average(), 1));
        // A worker that exits with 0 but leaves no result still makes the whole command fail.
        return errors == 0 && finished.Count == count ? 0 : 1;
    }
}
