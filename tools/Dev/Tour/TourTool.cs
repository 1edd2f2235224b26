/*
 * Plays chapters in two roles of one command. Without --worker, the action in Describe hands
 * PlayAll the chosen names, and PlayAll turns each into a command line for Workers.Run. Each
 * process started that way comes back through the same action with --worker set, and runs its one
 * chapter. The plan reaches it only as option text, so a new plan value must also be added to
 * PlayAll's command line.
 */
namespace GaleFront.Dev.Tour;

/// <summary>Plays every <see cref="Chapter"/> with the real renderer, each in a process of its own.</summary>
internal sealed class TourTool : ITool
{
    private static readonly WindowSize FullHd = new(1920, 1080);

    private readonly List<Chapter> chapters = Catalogue.Of<Chapter>();
    private readonly Option<string> folder = new("--out") { Description = "Where the pictures go.", HelpName = "DIR", Required = true };
    private readonly Option<WindowSize?> size = WindowSize.Option();
    private readonly Option<string> language = new("--lang") { Description = "The game's language.", DefaultValueFactory = _ => "en" };
    private readonly Option<string[]> only = new("--only") { Description = "Play just these chapters.", AllowMultipleArgumentsPerToken = true };
    private readonly Option<string> worker = new("--worker") { Hidden = true };

    public Command Describe()
    {
        language.AcceptOnlyFromAmong("en", "ru");
        // The names double as keys for the worker's Single, which throws on a duplicate, so they
        // must be unique.
        only.AcceptOnlyFromAmong([.. chapters.Select(chapter => chapter.Name)]);
        Command command = new("tour", "Play through the game and save a picture of every screen.") { folder, size, language, only, worker };
        command.SetAction(result =>
        {
            var plan = new TourPlan(Path.GetFullPath(result.GetRequiredValue(folder)), result.GetValue(size) ?? FullHd, result.GetRequiredValue(language));
            // A missing or empty --only fails the [_, ..] pattern, and all chapters play.
            return result.GetValue(worker) is { } name
                ? Report.Outcome(name, () => chapters.Single(chapter => chapter.Name == name).Run(plan))
                : PlayAll(plan, result.GetValue(only) is [_, ..] chosen ? chosen : [.. chapters.Select(chapter => chapter.Name)]);
        });
        return command;
    }

    /// <summary>
    /// Half the processors, but at least 1: 8 give 4 workers, while 1 would give 0, which Parallel
    /// rejects.
    /// </summary>
    private static int PlayAll(TourPlan plan, string[] names)
    {
        Directory.CreateDirectory(plan.Folder);
        // The size travels as its own text, so the --size option must be able to read what
        // WindowSize prints.
        var jobs = names.Select(name => new[] { "tour", "--out", plan.Folder, "--size", $"{plan.Size}", "--lang", plan.Language, "--worker", name });

        // The software renderer spreads each picture over several cores by itself.
        var failures = Workers.Run(jobs, atOnce: Math.Max(Environment.ProcessorCount / 2, 1), needDisplay: true);
        Report.Figure("tour.chapters", names.Length);
        Report.Figure("tour.failures", failures);
        return failures == 0 ? 0 : 1;
    }
}
