using GaleFront.Game.Tutorial;

namespace GaleFront.Dev.Monkey;

/// <summary>
/// Lets a monkey loose on the whole game, and reports what threw, where it got stuck, where the game and the server disagreed and how far
/// it came. Every second seed plays in Russian, and every third starts at some step of the tutorial.
/// </summary>
internal sealed class MonkeyTool : ITool
{
    private const int DaysInYear = 365;

    private readonly Option<int> frames = new("--frames") { Description = "How many frames to play.", HelpName = "N", DefaultValueFactory = _ => 20_000 };
    private readonly Option<int> seed = new("--seed") { Description = "The same seed makes the same moves.", HelpName = "S", DefaultValueFactory = _ => 1 };
    private readonly Option<bool> trace = new("--trace") { Description = "Print every move." };

    public Command Describe()
    {
        Command command = new("monkey", "Tap, drag and press keys at random through the whole game, without a window.") { frames, seed, trace };
        command.SetAction(result => Report.Outcome("monkey", () => Play(result.GetValue(frames), result.GetValue(seed), result.GetValue(trace))));
        return command;
    }

    private static void Play(int frames, int seed, bool trace)
    {
        var random = new Random(seed);
        var options = seed % 3 == 0 ? TestTutorial.Options : new TestGameOptions();
        using var game = TestGame.Start(options with { Seed = seed, Now = options.Now.AddDays(random.Next(DaysInYear)), Language = seed % 2 == 0 ? "ru" : "en" });
        if (options.Tutorial)
        {
            game.StartAt((TutorialStep)random.Next(TutorialManager.StepCount));
        }

        using var diary = new Diary(game, trace);
        Log.Guard(() => new MonkeyRun(game, diary, random).Play(frames));
        diary.Print();
        if (diary.Errors + diary.StuckStates + diary.Mismatches > 0)
        {
            throw new InvalidOperationException($"See above; --frames {frames} --seed {seed} --trace shows the whole way there.");
        }

        if (diary.IsFruitless)
        {
            throw new InvalidOperationException("The server granted too little of what the monkey asked for.");
        }
    }
}
