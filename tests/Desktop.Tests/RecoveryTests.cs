/*
 * Starts the game repeatedly on one data folder and checks what it keeps or reports after being
 * killed, after its files are damaged, or while another game holds the folder. PlayToHome runs a
 * game as far as the home screen and gives the line that names the player, so equal lines from two
 * runs mean the same account. Start gives each game the same folder and display.
 */
namespace GaleFront.Desktop.Tests;

/// <summary>The real executable on a Russian system, in a data folder with an awkward name, after the worst that can happen to it.</summary>
public sealed class RecoveryTests : IDisposable
{
    private const string StateRequest = "POST Request (UserStateResponse)";

    private readonly DirectoryInfo data = Directory.CreateTempSubdirectory("galefront Мои игры ");
    private readonly VirtualDisplay display = new();

    private string Database => Path.Combine(data.FullName, "server", "server.db");

    [Fact]
    public void Player_keeps_their_account_through_a_kill_and_damage_to_every_file_but_the_database()
    {
        var player = PlayToHome(quit: true);
        Assert.Contains("""\u0022selectedLanguage\u0022:\u0022ru\u0022""", File.ReadAllText(Path.Combine(data.FullName, "preferences.json")));

        var random = new Random(1);
        // The damage adds up: scrambling hits the files as the killed game left them after they
        // had been cut in half.
        foreach (var damage in (Func<byte[], byte[]>[])[bytes => bytes[..(bytes.Length / 2)], Scramble])
        {
            // Comparing the start of the path also spares files whose names continue the
            // database's, such as server.db-wal.
            foreach (var file in data.GetFiles("*", SearchOption.AllDirectories).Where(file => !file.FullName.StartsWith(Database, StringComparison.Ordinal)))
            {
                File.WriteAllBytes(file.FullName, damage(File.ReadAllBytes(file.FullName)));
            }

            Assert.Equal(player, PlayToHome(quit: false));
        }

        // Replaces about one byte in twenty and keeps the length.
        byte[] Scramble(byte[] bytes) => [.. bytes.Select(value => random.Next(20) == 0 ? (byte)random.Next(256) : value)];
    }

    [Fact]
    public void Second_game_on_the_folder_says_why_it_does_not_start_and_leaves_the_first_alone()
    {
        using var first = Start();
        // By this line the first game is well under way, so the second surely finds the folder in
        // use.
        first.WaitForLine(StateRequest);
        using var second = Start();

        Assert.Equal(1, second.WaitForExit());
        Assert.Equal($"galefront: Another game is using the data folder {data.FullName}; close it, or choose another with --data-dir.", second.Output);
        first.WaitForLine(GameHost.HomeIsShown);
        Assert.Equal(0, first.Quit());
    }

    [Fact]
    public void Damaged_database_is_named_and_left_untouched()
    {
        PlayToHome(quit: true);
        // The range throws if the database is shorter than 10,000 bytes, so the cut really loses
        // data.
        var damaged = File.ReadAllBytes(Database)[..10_000];
        File.WriteAllBytes(Database, damaged);
        using var game = Start();

        Assert.Equal(1, game.WaitForExit());
        Assert.Contains($"{Database} is damaged and was left untouched", game.WaitForLine("galefront: "));
        Assert.Contains("is damaged", File.ReadAllText(Path.Combine(data.FullName, "logs", "game.log")));
        Assert.Equal(damaged, File.ReadAllBytes(Database));
    }

    public void Dispose()
    {
        display.Dispose();
        data.Delete(recursive: true);
    }

    private Executable Start() => new(
        ["--data-dir", data.FullName, "--size", "320x180"],
        [("DISPLAY", display.Name), ("SDL_VIDEO_DRIVER", "x11"), ("SDL_AUDIO_DRIVER", "none"), ("LC_ALL", "ru_RU.UTF-8")]);

    /// <summary>Gives the line that names the player. A game that does not quit is killed.</summary>
    private string PlayToHome(bool quit)
    {
        using var game = Start();
        game.WaitForLine(GameHost.HomeIsShown);
        if (quit)
        {
            Assert.Equal(0, game.Quit());
        }

        Assert.DoesNotContain("Error:", game.Output);
        // After a quit nothing more is printed, so the line is found among those already received.
        return game.WaitForLine(StateRequest);
    }
}
