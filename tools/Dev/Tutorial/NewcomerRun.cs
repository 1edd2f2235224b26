using System.Text.Json;
using GaleFront.Game.Tutorial;
using GaleFront.Game.UI.Framework.Windows;
using GaleFront.Platform.Web;

namespace GaleFront.Dev.Tutorial;

/// <summary>One newcomer's way from an empty data folder into the first rating battle, over as many launches as their seed makes it.</summary>
/// <param name="ResultFile">Written only when the tutorial has been finished.</param>
internal sealed record NewcomerRun(int Seed, string ResultFile)
{
    private const int MostRelaunches = 4;
    private const int LongestOutage = 8 * 60;
    private const string LostReply = "Can't convert to JsonData";
    private const string SecondsNote = "NewcomerRun.Seconds";

    private static readonly (int Width, int Height)[] Shapes = [(1920, 1080), (1024, 768), (2560, 1080), (1280, 800), (1280, 1024)];
    private static readonly float[] Latencies = [0.02f, 0.1f, 0.6f];

    public void Play()
    {
        var random = new Random(Seed);
        var quitSteps = Enumerable.Range(0, random.Next(MostRelaunches + 1)).Select(_ => random.Next(TutorialManager.StepCount)).Order().ToArray();
        var launches = quitSteps.Append(TutorialManager.StepCount).Select((step, launch) => Launch(this, launch, step));
        TestGame.Run(TestTutorial.Options with { Seed = Seed, Language = Seed % 2 == 0 ? "ru" : "en" }, [.. launches]).GetAwaiter().GetResult();

        static Action<TestGame> Launch(NewcomerRun run, int launch, int quitStep) => game => run.PlayLaunch(game, launch, quitStep);
    }

    private static void Reshape(Random random)
    {
        var (width, height) = random.GetItems(Shapes, 1)[0];
        Screen.Resize(width, height);
    }

    private static bool IsBattle(int step) => $"{(TutorialStep)step}".StartsWith("Map_", StringComparison.Ordinal);

    /// <summary>Calls back once, at a random frame of a step or when a request leaves in it, but at the latest as the step ends.</summary>
    private static void During(int step, Random random, Action happen)
    {
        var (frames, awaitsRequest, wasAsking) = (random.Next(IsBattle(step) ? 60 * 60 : 10 * 60), random.Next(2) == 0, true);
        Frames.Stepped += Watch;

        void Watch()
        {
            var requestLeft = WindowManager.IsBlockEnabled && !wasAsking;
            wasAsking = WindowManager.IsBlockEnabled;
            if (Newcomer.Step > step || (Newcomer.Step == step && (awaitsRequest ? requestLeft : frames-- == 0)))
            {
                Frames.Stepped -= Watch;
                happen();
            }
        }
    }

    private static void CutTheLine(TestGame game, int frames)
    {
        game.Tolerate(LostReply);
        game.StopServer();
        Frames.Stepped += Mend;

        void Mend()
        {
            if (frames-- == 0)
            {
                Frames.Stepped -= Mend;
                game.StartServer();
            }
        }
    }

    private void PlayLaunch(TestGame game, int launch, int quitStep)
    {
        var random = new Random(Seed * 100 + launch);
        var isLast = quitStep == TutorialManager.StepCount;
        Reshape(random);
        Http.Latency = random.GetItems(Latencies, 1)[0];
        During(random.Next(TutorialManager.StepCount), random, () => Reshape(random));
        if (!isLast)
        {
            During(quitStep, random, () => throw new OperationCanceledException());
        }

        var startsInTutorial = true;
        try
        {
            game.WaitForMenu();
            startsInTutorial = Newcomer.Step < TutorialManager.StepCount;

            // Not at the last step, whose battle would be called off.
            if (Newcomer.Step < (int)TutorialStep.WaitToReloadMenuStep && random.Next(3) == 0)
            {
                During(random.Next(Newcomer.Step, (int)TutorialStep.WaitToReloadMenuStep), random, () => CutTheLine(game, random.Next(LongestOutage)));
            }

            new Newcomer(game, random).PlayToTheEnd();
        }
        catch (OperationCanceledException)
        {
            // The player has closed the window in the middle of whatever they were doing.
        }

        var seconds = (game.Notes.GetValueOrDefault(SecondsNote) as float? ?? 0) + Clock.RealTime;
        game.Notes[SecondsNote] = seconds;
        if (isLast)
        {
            game.WaitUntil("the server to count the tutorial as finished", () => game.StoredPlayer().Tutorial.IsFinished);
            if (startsInTutorial)
            {
                game.WaitForBattle();
            }

            File.WriteAllText(ResultFile, JsonSerializer.Serialize(new Result(launch, seconds / 60)));
        }
    }

    /// <param name="Minutes">Of the player's time, over all launches.</param>
    public sealed record Result(int Relaunches, float Minutes);
}
