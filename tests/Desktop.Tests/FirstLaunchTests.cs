namespace GaleFront.Desktop.Tests;

/// <summary>The real executable on an empty data folder, worked by a real mouse. Its progress is read from its analytics file.</summary>
public sealed class FirstLaunchTests : IDisposable
{
    // Large enough that the first glimpse of the home screen is over before its backdrop is painted.
    private const int Width = 1920;
    private const int Height = 1080;

    private static readonly TimeSpan Patience = TimeSpan.FromMinutes(5);

    private readonly DirectoryInfo data = Directory.CreateTempSubdirectory("galefront-");
    private readonly TestDisplay display = new(forThisProcess: false);

    private string Recording => Path.Combine(data.FullName, "sound.raw");

    [Fact]
    public void A_new_player_hears_the_first_battle_and_gets_through_it_and_its_chest()
    {
        // Without the first variable, the game's own settings decide on the tutorial. With the last, a frame is drawn as fast as by a graphics card.
        using var game = new Executable(
            ["--size", $"{Width}x{Height}", "--data-dir", data.FullName],
            [
                ("GALEFRONT_Tutorial", null), ("DISPLAY", display.Name), ("WAYLAND_DISPLAY", null),
                ("SDL_AUDIO_DRIVER", "disk"), ("SDL_AUDIO_DISK_OUTPUT_FILE", Recording), ("GALLIUM_NOOP", "1"),
            ]);

        PlayUntil("Dialogue1", _ => display.Do("sleep 0.5"));
        Assert.True(SpinWait.SpinUntil(HasSound, TimeSpan.FromMinutes(1)), "The first battle is silent.");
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

    private bool HasSound() => File.ReadAllBytes(Recording).Any(part => part != 0);

    /// <summary>In shares of the window, from its top left.</summary>
    private static string MoveTo(float x, float y) => $"mousemove --window %1 {x * Width:0} {y * Height:0}";

    /// <summary>A place along the bottom of the screen, another at each turn, so that the test outlives a change of layout.</summary>
    private static string MoveAlongTheBottom(int turn) => MoveTo(0.33f + turn % 7 * 0.055f, 0.88f);

    private void ReadAndPlayACard(int turn) => display.Do(
        $"{MoveTo(0.5f, 0.25f)} click 1 sleep 0.2 {MoveAlongTheBottom(turn)} mousedown 1 sleep 0.1 {MoveTo(0.5f, 0.6f)} sleep 0.1 {MoveTo(0.5f, 0.45f)} sleep 0.2 mouseup 1 sleep 0.2");

    private void PressTheBottomButton(int turn) => display.Do($"{MoveAlongTheBottom(turn)} click 1 sleep 0.3");
}
