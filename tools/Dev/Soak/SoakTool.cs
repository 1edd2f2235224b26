/*
 * Splits a soak into batches of battle numbers and plays each batch in a worker process, which is
 * the same command with the hidden --worker option. A worker plays its battles in one game and
 * writes their results as JSON; PlayAll then reads the files back and prints the totals. BotBattle
 * seeds its dice from the seed and the battle number, so a battle's decks do not depend on its
 * batch. Errors and stuck units decide the exit code, while the balance figures are only printed.
 */
using System.Text.Json;
using GaleFront.Game.Battle.Core;

namespace GaleFront.Dev.Soak;

/// <summary>Plays bot against bot with random decks on every map, and reports what broke and how the sides and cards fared.</summary>
internal sealed class SoakTool : ITool
{
    /// <summary>Fixed, and each batch has a process of its own, so that the results do not depend on how many run at once.</summary>
    private const int BattlesPerBatch = 20;

    private readonly Option<int> battles = new("--battles") { Description = "How many battles to play.", HelpName = "N", DefaultValueFactory = _ => 200 };
    private readonly Option<int> seed = new("--seed") { Description = "The same seed plays the same battles.", HelpName = "S", DefaultValueFactory = _ => 1 };
    private readonly Option<int> jobs = new("--jobs") { Description = "How many processes play at once.", HelpName = "N", DefaultValueFactory = _ => 3 };
    private readonly Option<int> first = new("--first") { Hidden = true };
    /// <summary>
    /// Null unless PlayAll passes it, and that alone decides whether the process plays one batch or
    /// hands out all of them.
    /// </summary>
    private readonly Option<string> worker = new("--worker") { Hidden = true };

    public Command Describe()
    {
        Command command = new("soak", "Play bot against bot without a window, checking every battle as it goes.") { battles, seed, jobs, first, worker };
        command.SetAction(result => result.GetValue(worker) is { } file
            ? PlayBatch(result.GetValue(seed), Enumerable.Range(result.GetValue(first), result.GetValue(battles)), file)
            : PlayAll(result.GetValue(seed), result.GetValue(battles), Math.Max(result.GetValue(jobs), 1)));
        return command;
    }

    private static int PlayAll(int seed, int count, int atOnce)
    {
        var folder = Directory.CreateTempSubdirectory("galefront-soak-");
        // With 50 battles the chunks start at 0, 20 and 40, and the last gets "--first 40
        // --battles 10". The first number also names the result file, so no two workers share one.
        // A negative count becomes 0, since Range would throw on it.
        var batches = Enumerable.Range(0, Math.Max(count, 0)).Chunk(BattlesPerBatch).Select(batch => new[]
        {
            "soak", "--seed", $"{seed}", "--first", $"{batch[0]}", "--battles", $"{batch.Length}", "--worker", Path.Combine(folder.FullName, $"{batch[0]}.json"),
        });
        var crashes = Workers.Run(batches, atOnce, needDisplay: false);
        // ToList reads the files at once, which must happen before the folder is deleted.
        var results = folder.EnumerateFiles().SelectMany(file => JsonSerializer.Deserialize<BattleResult[]>(File.ReadAllText(file.FullName))!).ToList();
        folder.Delete(recursive: true);

        var errors = crashes + results.Count(result => result.Failed);
        var stuckUnits = results.Sum(result => result.StuckUnits);
        Report.Figure("soak.battles", results.Count);
        Report.Figure("soak.errors", errors);
        Report.Figure("soak.stuck_units", stuckUnits);
        // A failed battle has no winner and a length of 0 seconds, so it would distort the
        // averages.
        PrintBalance(results.FindAll(result => !result.Failed));
        return errors + stuckUnits == 0 ? 0 : 1;
    }

    private static int PlayBatch(int seed, IEnumerable<int> numbers, string file) => Report.Outcome("soak", () =>
    {
        using var game = TestGame.Start(new TestGameOptions { Seed = seed });
        TestBattles.MountEverything();
        // The file is written after the batch's last battle, so a worker that dies earlier leaves
        // no results. A battle that merely throws is caught in Play and comes back as a failed
        // result.
        File.WriteAllText(file, JsonSerializer.Serialize(numbers.Select(number => new BotBattle(game, seed, number).Play()).ToList()));
        game.Quit();
    });

    private static void PrintBalance(List<BattleResult> results)
    {
        // Average throws on an empty sequence.
        if (results.Count == 0)
        {
            return;
        }

        Report.Figure("soak.ended_by_base_percent", Percent(results, result => result.EndedByBase ? 1 : 0));
        Report.Figure("soak.red_win_percent", Percent(results, result => result.ScoreOf(FractionType.Red)));
        Report.Figure("soak.mean_seconds", Math.Round(results.Average(result => result.Seconds)));
        foreach (var map in results.GroupBy(result => result.Map).OrderBy(map => map.Key, StringComparer.Ordinal))
        {
            Report.Figure($"soak.map.{map.Key}.ended_by_base_percent", Percent(map, result => result.EndedByBase ? 1 : 0));
            Report.Figure($"soak.map.{map.Key}.red_win_percent", Percent(map, result => result.ScoreOf(FractionType.Red)));
        }

        // A card in both decks of a battle gives two entries, each with its own side's score.
        var dealt = results.SelectMany(result => result.Cards, (result, card) => (card.Name, card.Plays, Score: result.ScoreOf(card.Side)));
        foreach (var card in dealt.GroupBy(card => card.Name).OrderBy(card => card.Key, StringComparer.Ordinal))
        {
            Report.Figure($"soak.card.{card.Key}.plays", card.Sum(deck => deck.Plays));
            // Each deck that held the card counts equally here, even if it never played it.
            Report.Figure($"soak.card.{card.Key}.win_percent", Percent(card, deck => deck.Score));
        }
    }

    private static double Percent<T>(IEnumerable<T> items, Func<T, double> share) => Math.Round(100 * items.Average(share), 1);
}
