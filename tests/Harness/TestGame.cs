using System.Net;
using System.Net.Sockets;
using GaleFront.Game.Core;
using GaleFront.Game.Core.Levels;
using GaleFront.Game.Core.Startup;
using GaleFront.Game.DevTools;
using GaleFront.Platform;
using GaleFront.Platform.Web;
using GaleFront.Server;

namespace GaleFront.Harness;

/// <summary>
/// The whole game without a window, against a real server in the same process. Time moves only with the frames, every request is
/// answered before the next frame, and any error line that is not expected (see <see cref="ErrorWatch"/>) fails the run at once.
/// </summary>
public sealed partial class TestGame : UiDriver, IDisposable
{
    private const float DefaultPatience = 30;
    private const int LogLinesInFailure = 8;
    private const string TimeNote = "TestGame.Time";

    private static readonly TimeSpan NetworkPatience = TimeSpan.FromSeconds(90);

    private readonly TestGameOptions options;
    private readonly ErrorWatch errors = new();
    private readonly List<string> log = [];
    private readonly List<string> toleratedErrors = [];
    private GameServer? server;
    private Socket? deadPort;

    private TestGame(TestGameOptions options, Dictionary<string, object> notes)
    {
        this.options = options;
        Notes = notes;
        DataFolder = options.DataFolder ?? NewFolder();
        Clock.Calendar = Calendar = new TestClock(notes.GetValueOrDefault(TimeNote) as DateTimeOffset? ?? options.Now);
        ServerUrl = options.ServerUrl;
        Log.Written += Record;
        Frames.Stepping += AwaitAnswers;
        Frames.Stepped += FinishFrame;

        // The model scene has no connection to a room.
        if (options.Scene != DevScene.Models)
        {
            Scenes.Loaded += TapLine;
        }
    }

    public TestClock Calendar { get; }

    public string DataFolder { get; }

    /// <summary>Carries numbers and strings from one launch to the next.</summary>
    public Dictionary<string, object> Notes { get; }

    public GameServer Server => server ?? throw new InvalidOperationException("This game's own server is not running.");

    public string? ServerUrl { get; private set; }

    /// <summary>Every line of the engine log so far, without its markup.</summary>
    public IReadOnlyList<string> LogLines
    {
        get
        {
            lock (log)
            {
                return [.. log];
            }
        }
    }

    /// <summary>Runs each body against fresh statics, with the menu up. Between two bodies the game and its server quit and are launched again.</summary>
    public static Task Run(params Action<TestGame>[] launches) => Run(new TestGameOptions(), launches);

    public static async Task Run(TestGameOptions options, params Action<TestGame>[] launches)
    {
        var folder = options.DataFolder ?? NewFolder();
        var notes = new Dictionary<string, object>();
        try
        {
            foreach (var launch in launches)
            {
                await Isolated.Call(Play, launch, options with { DataFolder = folder }, notes);
            }
        }
        finally
        {
            if (options.DataFolder is null)
            {
                Directory.Delete(folder, recursive: true);
            }
        }
    }

    /// <summary>Launches the game on the statics at hand, which works once per process or load context.</summary>
    public static TestGame Start(TestGameOptions? options = null) => new TestGame(options ?? new TestGameOptions(), []).Launch();

    public void Step(int frames = 1) => Frames.Step(frames);

    public void Pass(float seconds) => Frames.Pass(seconds);

    /// <summary>Steps frames until the condition holds; <paramref name="seconds"/> is game time.</summary>
    public void WaitUntil(string what, Func<bool> condition, float seconds = DefaultPatience)
    {
        for (var frames = Maths.RoundToInt(seconds / Frames.Length); !condition(); frames--)
        {
            if (frames == 0)
            {
                throw new TimeoutException($"Waited {seconds} s for {what}. {Situation()}");
            }

            Frames.Step();
        }
    }

    public void WaitForLog(string text, float seconds = DefaultPatience) =>
        WaitUntil($"the log line \"{text}\"", () => LogLines.Any(line => line.Contains(text, StringComparison.Ordinal)), seconds);

    public void WaitForScene(LoadedSceneType scene) => WaitUntil($"the {scene} scene", () => ManagerUtility.loadedScene == scene);

    public void WaitForMenu() => WaitUntil("the menu", () => ManagerUtility.MenuLoaded);

    /// <summary>Moves the calendar without playing the time through. The game learns of it with the next reply.</summary>
    public void SkipTime(TimeSpan time) => Calendar.Advance(time);

    /// <summary>From now on, error lines with this text do not fail the run.</summary>
    public void Tolerate(string text) => toleratedErrors.Add(text);

    public void PressBack() => PressKey(Key.Back);

    /// <summary>The port refuses connections, and stays taken so that the server of another test can't answer in its place.</summary>
    public void StopServer()
    {
        var port = new Uri(Server.Url).Port;
        ShutServerDown();
        deadPort = new Socket(AddressFamily.InterNetwork, SocketType.Stream, ProtocolType.Tcp);
        deadPort.Bind(new IPEndPoint(IPAddress.Loopback, port));
    }

    /// <summary>After <see cref="StopServer"/>, brings the server back at its old address with its old data.</summary>
    public void StartServer()
    {
        var serverOptions = new GameServerOptions
        {
            DataFolder = Path.Combine(DataFolder, "server"),
            CheckSalt = Settings.CheckSalt,
            ListenUrl = ServerUrl,
            Tutorial = options.Tutorial,
            Time = Calendar,
            Seed = options.Seed,
            StartDuelHost = StartHost,
            DuelsFollowClock = false,
            OnFault = fault => Log.Exception(fault, "The server"),
        };
        deadPort?.Dispose();
        server = Task.Run(() => GameServer.StartAsync(serverOptions)).GetAwaiter().GetResult();
        ServerUrl = server.Url;
    }

    /// <summary>Quits the game as closing its window would, and fails on any error line that this brings and on any listener left behind.</summary>
    public void Quit()
    {
        if (App.IsShuttingDown)
        {
            return;
        }

        var listeners = new ListenerWatch();
        App.Shutdown();
        FinishFrame();
        listeners.ThrowIfAny();
    }

    /// <summary>Where the game stands and what it logged last, for the message of a failure.</summary>
    public string Situation()
    {
        var window = ManagerUtility.WindowManager?.currentOpenedWindow?.GetType().Name ?? "none";
        var lines = LogLines.TakeLast(LogLinesInFailure).Select(line => line[..Math.Min(line.Length, 200)].ReplaceLineEndings(" "));
        return $"Scene: {Scenes.Active.Name}; window: {window}. The log ends:\n{string.Join('\n', lines)}";
    }

    /// <summary>For a run that measures its memory.</summary>
    public void ForgetLog()
    {
        lock (log)
        {
            log.Clear();
        }
    }

    public void Dispose()
    {
        Frames.Stepping -= AwaitAnswers;
        Frames.Stepped -= FinishFrame;
        Log.Written -= Record;
        DismissRival();
        errors.Dispose();
        ShutServerDown();
        deadPort?.Dispose();
        Notes[TimeNote] = Calendar.GetUtcNow();
        if (options.DataFolder is null)
        {
            Directory.Delete(DataFolder, recursive: true);
        }
    }

    private static string NewFolder() => Directory.CreateTempSubdirectory("galefront-").FullName;

    private static void Play(Action<TestGame> body, TestGameOptions options, Dictionary<string, object> notes)
    {
        using var game = new TestGame(options, notes);
        body(game.Launch());
        game.Quit();
    }

    private TestGame Launch()
    {
        if (ServerUrl is null)
        {
            StartServer();
        }

        Rng.Seed(options.Seed);
        GameClient.Launch(Settings.Load(
            [(Settings.ServerUrlKey, ServerUrl), (Settings.DataDirKey, DataFolder), (Settings.LanguageKey, options.Language), .. options.Settings]),
            options.Scene);
        if (options is { WaitForMenu: true, Scene: not null })
        {
            WaitUntil($"the {options.Scene} scene", () => DevScenes.IsReady);
        }
        else if (options.WaitForMenu)
        {
            WaitForMenu();
        }

        return this;
    }

    private void AwaitAnswers()
    {
        if (!BackgroundWork.WaitUntilIdle(NetworkPatience))
        {
            throw new TimeoutException($"A request got no answer. {Situation()}");
        }
    }

    private void ShutServerDown()
    {
        Task.Run(() => server?.DisposeAsync().AsTask() ?? Task.CompletedTask).GetAwaiter().GetResult();
        server = null;
    }

    private void FinishFrame()
    {
        Calendar.Advance(TimeSpan.FromSeconds(Frames.Length));
        AwaitAnswers();
        StepRival();
        StepRooms();
        toleratedErrors.ForEach(text => ErrorWatch.Forgive(text));
        errors.ThrowIfAny();
    }

    private void Record(LogLevel level, string message)
    {
        lock (log)
        {
            log.Add(Log.StripMarkup(message));
        }
    }
}
