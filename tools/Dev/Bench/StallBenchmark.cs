using System.Diagnostics;
using GaleFront.Game.Data.Progress;
using GaleFront.Game.Data.Store;
using SDL;

namespace GaleFront.Dev.Bench;

/// <summary>
/// The longest frame of each passage of a first sitting, when nothing has been painted, meshed or compiled yet. Every frame is drawn into
/// a real window at the game's own pace, so other threads get the time that a player would give them, and no more.
/// </summary>
internal sealed class StallBenchmark() : Benchmark("stalls")
{
    private const float Look = 1.5f, BattleTime = 30;

    private static readonly TimeSpan FrameTime = TimeSpan.FromSeconds(Frames.Length);

    private readonly List<double> frames = [];
    private TestGame game = null!;
    private long frameStart;

    public override bool NeedsDisplay => true;

    public override void Run()
    {
        SDL3.SDL_SetHint(SDL3.SDL_HINT_AUDIO_DRIVER, "dummy");
        SvgSprite.WarmUp();
        using var window = GameWindow.Open(WindowSize.Default);
        using var speaker = Speaker.Open();

        // Between these two lies the frame alone, without the harness's waits for the server.
        Frames.Stepped += () =>
        {
            speaker?.Update();
            window.Present();
            EndFrame();
        };
        using var started = game = TestGame.Start(new TestGameOptions { WaitForMenu = false });
        Frames.Stepping += () => frameStart = Stopwatch.GetTimestamp();
        game.WaitForHome();

        var menus = Menus();
        Passage("versus", () => game.Fight());
        Passage("battle", () => game.PlayAnyCards(BattleTime));
        double[] afterwards =
        [
            Passage("result", () => game.DecideBattle(won: true), rest: 4),
            Passage("way_home", () =>
            {
                game.ReturnToMenu();
                game.WaitForHome();
            }),
            Passage("deck_again", () => game.OpenDeck()),
        ];
        Figure("menus_ms", menus.Concat(afterwards).Max());
        game.Quit();
    }

    private double[] Menus() =>
    [
        Passage("home", () => { }),
        Passage("deck", () => game.OpenDeck()),
        Passage("card_page", () =>
        {
            game.OpenCard(Sid.Riflemen);
            game.PressBack();
        }),
        Passage("store", () => Array.ForEach([StoreTabType.DailyOffers, StoreTabType.Chests, StoreTabType.Gold, StoreTabType.Oren], tab => game.OpenStore(tab))),
        Passage("pass", () => game.OpenPass()),
        Passage("missions", () => Array.ForEach(Enum.GetValues<MissionsTypeEnum>(), game.OpenMissions)),
        Passage("rating", () => game.TapThrough("RatingButton")),
        Passage("settings", () =>
        {
            game.TapThrough("MapButton");
            game.OpenSettings();
            game.PressBack();
        }),
    ];

    /// <summary>Prints the longest frame of some play and of the rest after it.</summary>
    private double Passage(string name, Action play, float rest = Look)
    {
        frames.Clear();
        play();
        game.Pass(rest);
        Figure($"{name}_ms", Math.Round(frames.Max()));
        return Math.Round(frames.Max());
    }

    private void EndFrame()
    {
        var spent = Stopwatch.GetElapsedTime(frameStart);
        frames.Add(spent.TotalMilliseconds);
        if (spent < FrameTime)
        {
            Thread.Sleep(FrameTime - spent);
        }
    }
}
