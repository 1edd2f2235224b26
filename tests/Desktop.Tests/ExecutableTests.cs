/*
 * Runs the program as a child process and judges it from outside, by its exit code, printed lines,
 * log files and the pixels of a virtual display. Start launches it with a controlled environment
 * and a temporary data folder, and keeps it in a field so that Dispose can kill what a failed test
 * leaves running. Terminate ends it in good order and gives the exit code. One test needs no
 * process and checks the size limit of the log file directly.
 */
using GaleFront.Desktop.Logging;

namespace GaleFront.Desktop.Tests;

public sealed class ExecutableTests : IDisposable
{
    private readonly DirectoryInfo data = Directory.CreateTempSubdirectory("galefront-");
    /// <summary>
    /// One allowance for all the waits of a test that take its token. It runs from construction,
    /// and xUnit constructs the class anew for each case.
    /// </summary>
    private readonly CancellationTokenSource patience = new(TimeSpan.FromMinutes(4));
    private Process? process;

    [Theory]
    [InlineData("--colour red", "--colour")]
    [InlineData("--size 12", "\"12\" is not a size")]
    [InlineData("--server ftp://example.org", "not a server address")]
    [InlineData("--server http://example.org", "https")]
    [InlineData("--data-dir /dev/null/data", "cannot be written to")]
    [InlineData("--scene range", "only together with --dev")]
    [InlineData("--dev --scene moon", "\"moon\" is not a scene; there are range, spawn, paths, models, showcase.")]
    [InlineData("", "no display")]
    [InlineData("serve --listen 8420", "not an address")]
    [InlineData("serve --listen http://192.0.2.1:8420", "The server cannot start")]
    public async Task What_cannot_start_says_why_in_one_line(string arguments, string reason)
    {
        var game = Start(arguments);
        // Reading to the end comes before waiting for the exit: a child blocked on a full pipe
        // would never exit.
        var complaint = await game.StandardError.ReadToEndAsync(patience.Token);
        await game.WaitForExitAsync(patience.Token);

        Assert.Contains(reason, Assert.Single(complaint.Split('\n', StringSplitOptions.RemoveEmptyEntries)));
        Assert.InRange(game.ExitCode, 1, 2);
    }

    [Fact]
    public async Task Version_is_printed_bare() => Assert.Equal($"{App.Version}\n", await Start("--version").StandardOutput.ReadToEndAsync(patience.Token));

    [Fact]
    public async Task Server_answers_where_it_says_until_it_is_terminated()
    {
        // Port 0 lets the system pick a free port, so the real address is known only from the line
        // the server prints.
        var server = Start("serve --listen http://127.0.0.1:0");
        var address = (await server.StandardOutput.ReadLineAsync(patience.Token))!.Replace("listening on ", "");
        using var client = new HttpClient();
        using var reply = await client.GetAsync($"{address}/nothing", patience.Token);

        Assert.Equal(System.Net.HttpStatusCode.NotFound, reply.StatusCode);
        Assert.Equal(0, await Terminate(server));
    }

    /// <summary>
    /// Lost fails in a task that nobody awaits, which leaves the server running to a normal exit.
    /// Fatal escapes from a thread, which aborts the process: 134 is 128 plus 6, the number of
    /// SIGABRT.
    /// </summary>
    [Theory]
    [InlineData(StartupHook.Lost, 0)]
    [InlineData(StartupHook.Fatal, 134)]
    public async Task An_exception_that_nobody_catches_is_logged(string message, int exitCode)
    {
        var server = Start("serve --listen http://127.0.0.1:0", hook: typeof(StartupHook).Assembly.Location);
        await server.StandardOutput.ReadLineAsync(patience.Token);
        server.StandardInput.WriteLine(message);
        // Waits until the hook has failed: it prints "done" after Lost, while Fatal ends the
        // process and with it the stream. Terminating earlier could win the race against the
        // exception.
        await server.StandardOutput.ReadLineAsync(patience.Token);

        Assert.Equal(exitCode, await Terminate(server));
        Assert.Contains(message, File.ReadAllText(Path.Combine(data.FullName, "logs", "server.log")));
    }

    [Fact]
    public async Task Game_without_a_sound_device_shows_its_home_screen_starts_a_battle_and_quits_in_good_order()
    {
        const string Loaded = "Loading scene";
        using var display = new TestDisplay(forThisProcess: false);
        var game = Start("--size 640x360", display.Name);
        // Both streams are drained from the start, since a full pipe would stall the game during
        // the long waits below.
        var complaints = game.StandardError.ReadToEndAsync(patience.Token);
        var printed = game.StandardOutput.ReadToEndAsync(patience.Token);

        // The point lies 24 pixels from the right edge and 33 from the bottom. At width 800 the
        // interface is 1.25 times as large, so the next point lies about 30 and 42 away.
        Await("the fight button", () => IsAmber(display.PixelAt(616, 327)));
        Assert.NotEqual("", display.Do("search --class ^galefront$"));
        display.Do("windowsize %1 800 600");
        Await("the fight button in the new corner", () => IsAmber(display.PixelAt(771, 558)));
        // The click is part of the condition, so it is repeated until the log shows that a scene
        // is loading; a click that comes too early does no harm.
        Await("the battle", () =>
        {
            display.Do("mousemove --window %1 700 550 click 1 sleep 0.2");
            return ReadLog().Contains(Loaded);
        });

        Assert.Equal(0, await Terminate(game));
        Assert.DoesNotContain("Error:", await complaints);
        Assert.Equal("", await printed);
        Assert.DoesNotContain("<color", ReadLog());

        string ReadLog() => File.ReadAllText(Path.Combine(data.FullName, "logs", "game.log"));

        static bool IsAmber(Color pixel) => pixel is { R: > 0.9f, G: > 0.55f and < 0.9f, B: < 0.4f };

        void Await(string what, Func<bool> condition) =>
            Assert.True(SpinWait.SpinUntil(condition, TimeSpan.FromMinutes(1)), $"Waited in vain for {what}.");
    }

    [Fact]
    public void Log_file_keeps_only_its_latest_lines()
    {
        using (var file = new BoundedFile(Path.Combine(data.FullName, "game.log"), largest: 100))
        {
            // Each line takes 9 bytes with a newline of one byte. Eleven make 99 and a twelfth
            // would pass the limit of 100, so a hundred lines overflow the file several times.
            for (var line = 100; line < 200; line++)
            {
                file.WriteLine($"line {line}");
            }
        }

        Assert.All(data.GetFiles(), file => Assert.InRange(file.Length, 1, 100));
        // However often the file overflowed, one older file remains beside the current one.
        Assert.Equal(["game.log", "game.old.log"], data.GetFiles().Select(file => file.Name).Order());
        Assert.Equal("line 199", File.ReadLines(Path.Combine(data.FullName, "game.log")).Last());
    }

    public void Dispose()
    {
        process?.Kill();
        process?.Dispose();
        patience.Dispose();
        data.Delete(recursive: true);
    }

    /// <summary>
    /// The field holds one process, so a test may start only one; Dispose would miss an earlier
    /// one. A null value leaves the variable out of the child's environment, which hides the
    /// display of the machine that runs the tests.
    /// </summary>
    private Process Start(string arguments, string? display = null, string? hook = null) => process = Process.Start(
        new ProcessStartInfo("dotnet", [Path.Combine(AppContext.BaseDirectory, "galefront.dll"), .. arguments.Split(' ', StringSplitOptions.RemoveEmptyEntries)])
        {
            RedirectStandardInput = true,
            RedirectStandardOutput = true,
            RedirectStandardError = true,
            Environment =
            {
                ["DOTNET_STARTUP_HOOKS"] = hook,
                ["GALEFRONT_DataDir"] = data.FullName,
                ["GALEFRONT_Tutorial"] = "off",
                ["DISPLAY"] = display,
                ["WAYLAND_DISPLAY"] = null,
                ["XDG_RUNTIME_DIR"] = null,
                ["SDL_AUDIO_DRIVER"] = "none",
            },
        })!;

    /// <summary>
    /// When the allowance runs out the wait throws, and Dispose then kills the process.
    /// </summary>
    private async Task<int> Terminate(Process running)
    {
        Signals.Terminate(running);
        await running.WaitForExitAsync(patience.Token);
        return running.ExitCode;
    }
}
