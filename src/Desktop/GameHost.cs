using GaleFront.Game.Core;
using GaleFront.Game.Core.Levels;
using GaleFront.Game.DevTools;
using GaleFront.Platform.Web;
using Microsoft.Extensions.Configuration;

namespace GaleFront.Desktop;

/// <summary>Runs the game in a window, with a server of its own unless the settings name another.</summary>
public static class GameHost
{
    /// <summary>The log line of the first frame that shows a usable home screen with all its pictures.</summary>
    public const string HomeIsShown = "The home screen is shown.";

    /// <summary>The same for a developer's scene.</summary>
    public const string DevSceneIsShown = "The developer's scene is shown.";

    public static void Play(IConfiguration settings, WindowSize? size, bool developerKeys, DevScene? devScene = null)
    {
        var remoteServer = Settings.Get(Settings.ServerUrlKey);
        if (remoteServer is not null)
        {
            CheckServerAddress(remoteServer);
        }

        using var log = LogOutput.Open(DataFolder.PathOf("logs", "game.log"), printsAll: developerKeys);
        using var folderLock = FolderLock.Take();
        using var signals = new QuitSignals(App.Quit);
        StartupProfile.Begin();
        SvgSprite.WarmUp();
        using var server = remoteServer is null ? ServerHost.StartBuiltIn() : null;
        using var window = GameWindow.Open(size);
        var loaded = new TaskCompletionSource();
        using var speaker = Speaker.Open(notBefore: loaded.Task);
        settings[Settings.ServerUrlKey] = remoteServer ?? server?.WaitForUrl(log);
        settings[Settings.BuiltInServerKey] = server is null ? null : "yes";

        Log.Info($"Gale Front {App.Version}, drawn by {window.Device.Driver}; data in {DataFolder.Root}");
        GameClient.Launch(settings, devScene);
        window.SetIcon("window_icon");
        var loop = new FrameLoop(window, speaker, developerKeys) { IsLoading = IsLoading };
        loop.Stepped += StartSound;
        loop.Shown += AnnounceHome;
        loop.Run();

        // Once more, for a new player who goes before the home screen was shown.
        StartupProfile.End();
        App.Shutdown();

        bool IsLoading() => devScene is null ? !ManagerUtility.MenuLoadedFirstTime : Scenes.Active.Name == SceneNames.PreGame;

        // It can't wait for the home screen to be shown: a new player is off to the first battle before its pictures are painted.
        void StartSound()
        {
            if (IsLoading())
            {
                return;
            }

            loop.Stepped -= StartSound;
            loaded.SetResult();
        }

        void AnnounceHome()
        {
            var isDevScene = devScene is not null && DevScenes.IsReady;
            if (!(ManagerUtility.MenuLoaded || isDevScene) || !Graphics.LastFrameWasWhole)
            {
                return;
            }

            loop.Shown -= AnnounceHome;
            Log.Info(isDevScene ? DevSceneIsShown : HomeIsShown);
            StartupProfile.End();
        }
    }

    private static void CheckServerAddress(string address)
    {
        if (!Uri.TryCreate(address, UriKind.Absolute, out var uri) || uri.Scheme is not ("http" or "https"))
        {
            throw new StartupException($"\"{address}\" is not a server address such as https://example.org.");
        }

        if (!Http.IsAllowed(uri))
        {
            throw new StartupException($"Plain http is for this machine only; reach {uri.Host} by https.");
        }
    }
}
