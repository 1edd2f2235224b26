/*
 * Turns every test project into batches and runs a few of them at once, each in a dotnet process
 * of its own. Run collects all the batches into a list first, so building and listing are over
 * before any test starts. The test lists and results lie in a temporary folder, which the
 * command's action deletes whatever happens. A failed build, a filter without matches or a missing
 * repository root arrives there as an InvalidOperationException, and becomes a message and exit
 * code 1.
 */
namespace GaleFront.Dev.Testing;

/// <summary>
/// Runs the tests, and ends with "N passed, N failed". Every whole-game test loads the game anew, and its process never gets that memory
/// back. So a process runs one <see cref="Batch"/> and ends.
/// </summary>
internal sealed class TestTool : ITool
{
    private const string RealWindowTests = "Desktop.Tests";
    private const int BatchSize = 24;
    private const int MostThreadsInABatch = 3;

    private readonly Argument<string> filter = new("filter") { Description = "Only the tests that match, such as DeckTests.", Arity = ArgumentArity.ZeroOrOne };
    private readonly Option<bool> noBuild = new("--no-build") { Description = "The tests have just been built for Release." };

    public Command Describe()
    {
        Command command = new("test", "Build and run the tests.") { filter, noBuild };
        command.SetAction(result =>
        {
            var work = Directory.CreateTempSubdirectory("galefront-");
            try
            {
                return Run(result.GetValue(filter), !result.GetValue(noBuild), work.FullName);
            }
            catch (InvalidOperationException failure)
            {
                Console.Error.WriteLine(failure.Message);
                return 1;
            }
            finally
            {
                work.Delete(recursive: true);
            }
        });
        return command;
    }

    private static int Run(string? filter, bool build, string work)
    {
        List<Batch> batches = [.. Projects().SelectMany(project => Deal(project, filter, build, work))];
        if (batches.Count == 0)
        {
            throw new InvalidOperationException("No test matches.");
        }

        var cores = Environment.ProcessorCount;
        var atOnce = cores > 4 ? 3 : 2;
        // The cores are shared out among the batches, rounded up: 4 cores give 2 batches of 2
        // threads, 8 give 3 of 3, and 16 would give 3 of 6 but for the cap.
        var threads = Math.Min((cores + atOnce - 1) / atOnce, MostThreadsInABatch);
        var (passed, failed) = (0, 0);
        // The body blocks until its batch ends, yet batches overlap because the loop runs them on
        // several pool threads. That is also why the sums need Interlocked.
        Parallel.ForEachAsync(batches, new ParallelOptions { MaxDegreeOfParallelism = atOnce }, (batch, _) =>
        {
            var count = batch.Run(threads, work);
            Interlocked.Add(ref passed, count.Passed);
            Interlocked.Add(ref failed, count.Failed);
            return ValueTask.CompletedTask;
        }).GetAwaiter().GetResult();
        Console.WriteLine($"{passed} passed, {failed} failed");
        return failed == 0 ? 0 : 1;
    }

    private static IEnumerable<DirectoryInfo> Projects()
    {
        var root = new DirectoryInfo(AppContext.BaseDirectory);
        // Climbs from the tool's own folder, not the working directory, until it meets the
        // solution file. Parent is null above the drive's root.
        while (!File.Exists(Path.Combine(root.FullName, "GaleFront.slnx")))
        {
            root = root.Parent ?? throw new InvalidOperationException("The tests can be run from the repository only.");
        }

        foreach (var project in root.GetDirectories("tests")[0].GetDirectories("*.Tests").OrderBy(folder => folder.Name, StringComparer.Ordinal))
        {
            if (project.Name == RealWindowTests && !OperatingSystem.IsLinux())
            {
                Console.WriteLine($"{project.Name} skipped: the real-window tests need Linux, for Xvfb and xdotool.");
            }
            else
            {
                yield return project;
            }
        }
    }

    /// <summary>Tests are dealt like cards, which spreads the slow classes.</summary>
    private static IEnumerable<Batch> Deal(DirectoryInfo project, string? filter, bool build, string work)
    {
        if (build)
        {
            Dotnet.Require("build", project.FullName, "--configuration", "Release", "--verbosity", "quiet");
        }

        // With --no-build this file must exist already. The framework folder is spelled out, so it
        // has to change along with the projects' target.
        var assembly = Path.Combine(project.FullName, "bin", "Release", "net10.0", $"GaleFront.{project.Name}.dll");
        var list = Path.Combine(work, project.Name);
        string[] only = filter is null ? [] : [$"--TestCaseFilter:{filter}"];
        Dotnet.Require(["vstest", assembly, "--ListFullyQualifiedTests", $"--ListTestsTargetPath:{list}", .. only]);
        // Cases of one theory can share a name, and a batch's filter on that name runs them all.
        // Batch.Run also needs distinct names, as it expects at least as many results as names.
        List<string> tests = [.. File.ReadLines(list).Where(name => name != "").Distinct().Order(StringComparer.Ordinal)];
        // Rounds up, so 50 tests make 3 batches of 17, 17 and 16, the first taking tests 0, 3, 6
        // and so on. With no tests the count is 0, but then nothing is divided by it and the
        // project yields no batch.
        var count = (tests.Count + BatchSize - 1) / BatchSize;
        return tests.Index()
            .GroupBy(test => test.Index % count, test => test.Item)
            .Select(hand => new Batch($"{project.Name}-{hand.Key + 1:00}", assembly, [.. hand]));
    }
}
