using GaleFront.Game.Core;
using GaleFront.Platform.Web;
using Microsoft.Extensions.Configuration;

namespace GaleFront.Desktop;

/// <summary>Runs the game in a window, with a server of its own unless the settings name another.</summary>
internal static class GameHost
{
    public static void Play(IConfiguration settings, WindowSize size, bool developerKeys)
    {
        var remoteServer = Settings.Get(Settings.ServerUrlKey);
        if (remoteServer is not null)
            CheckServerAddress(remoteServer);

        using var log = LogOutput.Open(DataFolder.PathOf("logs", "game.log"));
        using var signals = new QuitSignals(App.Quit);
        using var window = GameWindow.Open(size);
        using var server = remoteServer is null ? ServerHost.Start(listenUrl: null) : null;
        using var speaker = Speaker.Open();
        settings[Settings.ServerUrlKey] = remoteServer ?? server?.Url;

        Log.Info($"Gale Front {App.Version}, drawn by {window.Device.Driver}; data in {DataFolder.Root}");
        GameClient.Launch(settings);
        new FrameLoop(window, speaker, developerKeys).Run();
        App.Shutdown();
    }

    private static void CheckServerAddress(string address)
    {
        if (!Uri.TryCreate(address, UriKind.Absolute, out var uri) || uri.Scheme is not ("http" or "https"))
            throw new StartupException($"\"{address}\" is not a server address such as https://example.org.");
        if (!Http.IsAllowed(uri))
            throw new StartupException($"Plain http is for this machine only; reach {uri.Host} by https.");
    }
}
