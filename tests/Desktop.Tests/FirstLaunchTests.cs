namespace GaleFront.Desktop.Tests;

/// <summary>The real executable on an empty data folder, worked by a real mouse. Its progress is read from its analytics file.</summary>
public sealed class FirstLaunchTests : IDisposable
{
    private const int Width = 640;
    private const int Height = 360;

    private static readonly TimeSpan Patience = TimeSpan.FromMinutes(5);

    private readonly DirectoryInfo data = Directory.CreateTempSubdirectory("galefront-");
    private readonly TestDisplay display = new(forThisProcess: false);

    [Fact]
    public void A_new_player_gets_through_the_first_battle_and_its_chest()
    {
        // Without the variable, the game's own settings decide on the tutorial.
        using var game = new Executable(
            ["--size", $"{Width}x{Height}", "--data-dir", data.FullName],
            [("GALEFRONT_Tutorial", null), ("DISPLAY", display.Name), ("WAYLAND_DISPLAY", null), ("SDL_AUDIO_DRIVER", "none")]);

        PlayUntil("Dialogue1", _ => display.Do("sleep 0.5"));
        PlayUntil("DeployRocketman", ReadAndPlayACard);
        PlayUntil("EnemyBaseDestroyed1", ReadAndPlayACard);
        PlayUntil("MenuLoaded1", PressTheBottomButton);
        PlayUntil("ChestOpened1", _ => display.Do("sleep 0.5"));
        PlayUntil("ArmyOpened", turn =>
        {
            PressTheBottomButton(turn);
            display.Do($"{MoveTo(0.057f, 0.318f)} click 1");
        });

        Assert.Equal(0, game.Quit());
        Assert.DoesNotContain("Error:", game.Output);

        void PlayUntil(string milestone, Action<int> move)
        {
            var (file, started) = (Path.Combine(data.FullName, "analytics.jsonl"), Stopwatch.StartNew());
            for (var turn = 0; !File.Exists(file) || !File.ReadAllText(file).Contains($"\"{milestone}\""); turn++)
            {
                Assert.True(started.Elapsed < Patience, $"Played in vain for {milestone}. The game printed:\n{game.Output[^Math.Min(game.Output.Length, 2000)..]}");
                move(turn);
            }
        }
    }

    public void Dispose()
    {
        display.Dispose();
        data.Delete(recursive: true);
    }

    /// <summary>In shares of the window, from its top left.</summary>
    private static string MoveTo(float x, float y) => $"mousemove --window %1 {x * Width:0} {y * Height:0}";

    /// <summary>A place along the bottom of the screen, another at each turn, so that the test outlives a change of layout.</summary>
    private static string MoveAlongTheBottom(int turn) => MoveTo(0.33f + turn % 7 * 0.055f, 0.88f);

    private void ReadAndPlayACard(int turn) => display.Do(
        $"{MoveTo(0.5f, 0.25f)} click 1 sleep 0.2 {MoveAlongTheBottom(turn)} mousedown 1 sleep 0.1 {MoveTo(0.5f, 0.6f)} sleep 0.1 {MoveTo(0.5f, 0.45f)} sleep 0.2 mouseup 1 sleep 0.2");

    private void PressTheBottomButton(int turn) => display.Do($"{MoveAlongTheBottom(turn)} click 1 sleep 0.3");
}
