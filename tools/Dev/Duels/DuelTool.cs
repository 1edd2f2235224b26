/*
 * Splits the duels into batches and runs each through this same command in a worker process. The
 * hidden worker option decides the role: without it PlayAll starts the workers and adds up their
 * results, with it PlayBatch plays one batch. Outcomes travel only through files in a temporary
 * folder, one line of JSON per duel, while failures of the workers come back as a count from
 * Workers.Run.
 */
using System.Text.Json;

namespace GaleFront.Dev.Duels;

/// <summary>Plays two real clients against each other through a server and its hosts, and reports where they disagree with the host.</summary>
internal sealed class DuelTool : ITool
{
    /// <summary>Fixed, and each batch has a process of its own, so that the results do not depend on how many run at once.</summary>
    private const int BattlesPerBatch = 5;

    private readonly Option<int> battles = new("--battles") { Description = "How many battles to play.", HelpName = "N", DefaultValueFactory = _ => 20 };
    private readonly Option<int> seed = new("--seed") { Description = "The same seed plays the same battles.", HelpName = "S", DefaultValueFactory = _ => 1 };
    private readonly Option<int> jobs = new("--jobs") { Description = "How many pairs play at once.", HelpName = "N", DefaultValueFactory = _ => 2 };
    /// <summary>
    /// Filled in by PlayAll for its workers: the number of the batch's first duel, and below it the
    /// file for the results.
    /// </summary>
    private readonly Option<int> first = new("--first") { Hidden = true };
    private readonly Option<string> worker = new("--worker") { Hidden = true };

    public Command Describe()
    {
        Command command = new("duel", "Play two clients against one server, and compare what they saw with the host.") { battles, seed, jobs, first, worker };
        command.SetAction(result => result.GetValue(worker) is { } file
            ? PlayBatch(result.GetValue(seed), result.GetValue(first), result.GetValue(battles), file)
            : PlayAll(result.GetValue(seed), result.GetValue(battles), Math.Max(result.GetValue(jobs), 1)));
        return command;
    }

    private static int PlayAll(int seed, int count, int atOnce)
    {
        var folder = Directory.CreateTempSubdirectory("galefront-duel-");
        // Twelve battles make batches of 5, 5 and 2, with first numbers 0, 5 and 10, which also
        // name the files. A negative count is raised to 0 and makes no batches.
        var batches = Enumerable.Range(0, Math.Max(count, 0)).Chunk(BattlesPerBatch).Select(batch => new[]
        {
            "duel", "--seed", $"{seed}", "--first", $"{batch[0]}", "--battles", $"{batch.Length}", "--worker", Path.Combine(folder.FullName, $"{batch[0]}.json"),
        });
        var errors = Workers.Run(batches, atOnce, needDisplay: false);
        // The list must be complete before the folder is deleted, since the files are read lazily.
        var duels = folder.EnumerateFiles().SelectMany(file => File.ReadLines(file.FullName)).Select(line => JsonSerializer.Deserialize<DuelOutcome[]>(line)!).ToList();
        folder.Delete(recursive: true);

        var clients = duels.SelectMany(duel => duel).ToList();
        var mismatches = clients.Sum(client => client.Mismatches);
        var refusals = clients.Sum(client => client.CardsRefused);
        Report.Figure("duel.battles", duels.Count);
        Report.Figure("duel.errors", errors);
        Report.Figure("duel.mismatches", mismatches);
        Report.Figure("duel.cards_played", clients.Sum(client => client.CardsPlayed));
        Report.Figure("duel.cards_refused", refusals);
        Report.Figure("duel.units_compared", clients.Sum(client => client.UnitsCompared));
        Report.Figure("duel.units_drifted_by_ambulance", clients.Sum(client => client.UnitsDrifted));
        // Drifted units are reported but do not fail the command; errors, mismatches and refused
        // cards do.
        return errors + mismatches + refusals == 0 ? 0 : 1;
    }

    private static int PlayBatch(int seed, int first, int count, string file) => Report.Outcome("duel", () =>
    {
        // The seed depends on the batch's first number, so each batch differs and can be repeated:
        // seed 2 with first 5 gives 2005. Overflow wraps round.
        using var game = TestGame.Start(new TestGameOptions { Seed = unchecked(seed * 1000 + first) });
        var rival = game.InviteVeteran();
        foreach (var number in Enumerable.Range(first, count))
        {
            // Appended after each duel, so a batch that breaks off keeps the outcomes of the duels
            // it finished.
            File.AppendAllLines(file, [JsonSerializer.Serialize(new RandomDuel(game, rival, number).Play())]);
        }
    });
}
