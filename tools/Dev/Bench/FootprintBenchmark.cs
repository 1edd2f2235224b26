using System.Diagnostics;
using GaleFront.Desktop;
using GaleFront.Game.Battle.Core;
using GaleFront.Platform.Storage;

namespace GaleFront.Dev.Bench;

/// <summary>
/// The most memory that the real executable holds in a first sitting: every tab, a whole battle and the way home, by a real mouse on a
/// display of its own. A rehearsal without a window finds where to click.
/// </summary>
internal sealed class FootprintBenchmark() : Benchmark("start")
{
    private const double Megabyte = 1 << 20;

    private static readonly WindowSize Size = WindowSize.Default;
    private static readonly TimeSpan LongestBattle = TimeSpan.FromMinutes(12);
    private static readonly string[] Tabs = ["CardsButton", "StoreButton", "PassButton", "MissionsButton", "RatingButton", "MapButton"];

    public override void Run()
    {
        if (!OperatingSystem.IsLinux())
        {
            Console.Error.WriteLine("start.rss_mb is left out: it needs Xvfb and xdotool.");
            return;
        }

        var (menu, card, back) = Rehearse();
        using var display = new VirtualDisplay();
        using var game = new Executable(
            ["--size", $"{Size}", "--data-dir", DataFolder.PathOf("player")],
            [("DISPLAY", display.Name), ("WAYLAND_DISPLAY", null), ("SDL_AUDIO_DRIVER", "dummy")]);
        game.WaitForLine(GameHost.HomeIsShown);
        menu.ForEach(point => display.Do($"sleep 2 {MoveTo(point)} click 1"));
        game.WaitForLine("Loading scene");
        for (var battle = Stopwatch.StartNew(); !IsHomeAgain(game.Output);)
        {
            if (battle.Elapsed > LongestBattle)
            {
                throw new TimeoutException($"The battle never ended:\n{game.Output}");
            }

            display.Do($"{MoveTo(card)} mousedown 1 sleep 0.2 {MoveTo(Screen.Size / 2)} sleep 0.3 mouseup 1 sleep 3 {MoveTo(back)} click 1 sleep 0.5");
        }

        display.Do("sleep 4");
        Figure("rss_mb", game.PeakBytes / Megabyte);
        game.QuitCleanly();
    }

    /// <summary>The clicks that lead through the tabs into a battle, a card of the hand, and the result's way back.</summary>
    private static (List<Vector2> Menu, Vector2 Card, Vector2 Back) Rehearse()
    {
        Screen.Resize(Size.Width, Size.Height);
        using var game = TestGame.Start();
        game.WaitForHome();
        List<Vector2> menu = [.. Tabs.Append(BattleFlow.FightButton).Select(PointOf)];
        game.Fight();
        game.Pass(2);
        var card = BattleCore.Instance.PlayerHand!.Cards.Select(card => card.Node).Where(game.CanTap).Select(game.PointOf).First();
        game.DecideBattle(won: false);
        game.WaitUntil("the way back", () => game.CanTap(BattleFlow.ReturnButton));
        game.Pass(3);
        var back = PointOf(BattleFlow.ReturnButton);
        game.Quit();
        return (menu, card, back);

        Vector2 PointOf(string widget) => game.PointOf(game.Find(widget));
    }

    /// <summary>The menu asks for the player's state as it loads.</summary>
    private static bool IsHomeAgain(string log) =>
        log.Split("\"act\":\"BattleEnd\"") is [_, .., var since] && since.Contains("\"act\":\"state\"", StringComparison.Ordinal);

    private static string MoveTo(Vector2 point) => $"mousemove --window %1 {point.X:0} {Size.Height - point.Y:0}";
}
