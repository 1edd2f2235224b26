using GaleFront.Game.Battle.Core;
using GaleFront.Game.Core;
using GaleFront.Game.Core.Levels;
using SDL;

namespace GaleFront.Dev.Bench;

/// <summary>
/// What a long sitting costs in memory. This process is the game, with its window, its sound and its server; only that it runs ahead of the
/// clock, and draws only some of its frames.
/// </summary>
internal sealed class MemoryBenchmark() : Benchmark("start")
{
    private const int SettledAfter = 5, Battles = 25;
    private const int FramesPerDraw = 8, FramesPerRareDraw = 60;
    private const float ShortBattle = 20, Pause = 2;
    private const double Megabyte = 1 << 20;

    private GameWindow window = null!;
    private TestGame game = null!;
    private int fought;

    public override bool NeedsDisplay => true;

    /// <summary>Drawing is what takes the time here, and a fight or a versus screen seen before paints little that is new.</summary>
    private bool IsRepetitive => BattleCore.Current is { isBattleStart: true, isBattleEnd: false } || (fought > 0 && ManagerUtility.loadedScene != LoadedSceneType.Menu);

    public override void Run()
    {
        SDL3.SDL_SetHint(SDL3.SDL_HINT_AUDIO_DRIVER, "dummy");
        using var opened = window = GameWindow.Open(WindowSize.Default);
        using var speaker = Speaker.Open();
        Frames.Stepped += () =>
        {
            speaker?.Update();
            if (Clock.Frame % (IsRepetitive ? FramesPerRareDraw : FramesPerDraw) == 0)
            {
                window.Present();
            }
        };
        using var started = game = TestGame.Start();

        game.Pass(Pause);
        PlayBattle(float.PositiveInfinity, won: true);

        var settled = 0L;
        while (fought < Battles)
        {
            PlayBattle(ShortBattle, won: fought % 3 != 2);
            if (fought == SettledAfter)
            {
                settled = BytesHeld();
            }
        }

        Figure("growth_mb", (BytesHeld() - settled) / Megabyte);
        game.Quit();
    }

    /// <summary>From the home screen and back, playing whatever can be paid for. A battle that is not over in time is decided.</summary>
    private void PlayBattle(float seconds, bool won)
    {
        game.Fight();
        game.PlayAnyCards(seconds);
        game.DecideBattle(won);
        game.ReturnToMenu();
        game.WaitForHome();
        game.Pass(Pause);
        game.ForgetLog();
        fought++;
    }

    private long BytesHeld()
    {
        var heap = GC.GetTotalMemory(forceFullCollection: true);
        window.Device.Sweep();
        return heap + window.Device.TextureBytes;
    }
}
