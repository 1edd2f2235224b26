/*
 * Turns the arguments into a game in a window or a server on its own, and bad usage or a failed
 * start into one line on the error stream and an exit code. Run stops at the first parse error, so
 * neither action starts on arguments that a validator has refused. Both actions go through
 * LoadSettings before they hand over to GameHost or ServerHost, which puts the settings in use
 * first. A StartupException from either path ends up in Run.
 */
using System.CommandLine;
using System.CommandLine.Parsing;
using GaleFront.Game.DevTools;
using Microsoft.Extensions.Configuration;

namespace GaleFront.Desktop;

/// <summary>The executable's options and commands.</summary>
internal static class CommandLine
{
    private const int Failed = 1, BadUsage = 2;

    private static string DevSceneList => string.Join(", ", Enum.GetValues<DevScene>().Select(DevScenes.NameOf));

    public static int Run(string[] arguments)
    {
        var parsed = Describe().Parse(arguments);
        if (parsed.Errors is [var error, ..])
        {
            Console.Error.WriteLine($"galefront: {error.Message} See --help.");
            return BadUsage;
        }

        try
        {
            // With its default handler off, the library lets a StartupException through to the
            // catch below; other exceptions pass on uncaught. Without a termination timeout it
            // leaves the quit signals alone.
            return parsed.Invoke(new InvocationConfiguration { EnableDefaultExceptionHandler = false, ProcessTerminationTimeout = null });
        }
        catch (StartupException failure)
        {
            Console.Error.WriteLine($"galefront: {failure.Message.ReplaceLineEndings(" ")}");
            return Failed;
        }
    }

    private static RootCommand Describe()
    {
        Option<string> dataDir = new("--data-dir") { Description = "Where saved games and logs are kept.", HelpName = "DIR", Recursive = true };
        Option<string> server = new("--server") { Description = "Play on this server instead of the built-in one.", HelpName = "URL" };
        Option<bool> dev = new("--dev") { Description = "Print the whole log, and pass the developer keys (Space, Q, W) on to the game." };
        Option<string> scene = new("--scene") { Description = $"With --dev, open a developer's scene: {DevSceneList}.", HelpName = "NAME" };
        // The validator asks the parsed result for --dev, so the two options may come in either
        // order.
        scene.Validators.Add(option => MustBeDevScene(option, option.GetValue(dev)));
        Option<string> listen = new("--listen")
        {
            Description = "The address to listen on.",
            HelpName = "URL",
            DefaultValueFactory = _ => "http://127.0.0.1:8420",
        };
        listen.Validators.Add(MustBeHttpAddress);
        var size = WindowSize.Option();

        // Only --data-dir is recursive, so it also works after "serve"; --server, --size and the
        // like belong to the game alone.
        Command serve = new("serve", "Run the server alone, for several players.") { listen };
        serve.SetAction(result =>
        {
            LoadSettings(result.GetValue(dataDir), serverUrl: null);
            ServerHost.Serve(result.GetRequiredValue(listen));
        });

        RootCommand play = new("Gale Front, a real-time tactics card game.") { dataDir, server, size, dev, scene, serve };
        play.SetAction(result =>
        {
            var settings = LoadSettings(result.GetValue(dataDir), result.GetValue(server));
            GameHost.Play(settings, result.GetValue(size), result.GetValue(dev), DevScenes.Named(result.GetValue(scene)));
        });
        return play;
    }

    private static void MustBeDevScene(OptionResult option, bool isDeveloper)
    {
        if (!isDeveloper)
        {
            option.AddError("--scene works only together with --dev.");
        }
        else if (option.Tokens is [var token] && DevScenes.Named(token.Value) is null)
        {
            option.AddError($"\"{token.Value}\" is not a scene; there are {DevSceneList}.");
        }
    }

    private static void MustBeHttpAddress(OptionResult option)
    {
        if (option.Tokens is [var token] && !token.Value.StartsWith("http://", StringComparison.OrdinalIgnoreCase))
        {
            option.AddError($"\"{token.Value}\" is not an address such as http://127.0.0.1:8420.");
        }
    }

    private static IConfiguration LoadSettings(string? dataDir, string? serverUrl)
    {
        try
        {
            var settings = Settings.Load((Settings.DataDirKey, dataDir), (Settings.ServerUrlKey, serverUrl));
            Settings.Use(settings);
            // Read for its effect alone: if it throws one of the kinds caught below, the failure
            // is reported as a settings problem before anything starts.
            _ = Settings.CheckSalt;
            return settings;
        }
        catch (Exception failure) when (failure is InvalidDataException or InvalidOperationException or IOException or UnauthorizedAccessException)
        {
            throw new StartupException($"The settings cannot be used: {failure.Message}", failure);
        }
    }
}
