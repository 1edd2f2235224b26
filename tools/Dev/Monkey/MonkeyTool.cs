namespace GaleFront.Dev.Monkey;

/// <summary>Lets a monkey loose on the whole game, and reports what threw, where it got stuck and how far it came.</summary>
internal sealed class MonkeyTool : ITool
{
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
        using var game = TestGame.Start(new TestGameOptions { Seed = seed, Language = seed % 2 == 0 ? "ru" : "en" });
        using var diary = new Diary(game, trace);
        Log.Guard(() => new MonkeyRun(game, diary, new Random(seed)).Play(frames));
        diary.Print();
        if (diary.Errors + diary.StuckStates > 0)
        {
            throw new InvalidOperationException($"See above; --frames {frames} --seed {seed} --trace shows the whole way there.");
        }
    }
}
