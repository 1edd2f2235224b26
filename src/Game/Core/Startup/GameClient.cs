using GaleFront.Game.Core.Diagnostics;
using GaleFront.Game.Core.Levels;
using GaleFront.Game.Core.Persistence;
using GaleFront.Game.DevTools;
using GaleFront.Game.UI.Social.Leagues.Table;
using GaleFront.Platform;
using GaleFront.Platform.Bundles;
using Microsoft.Extensions.Configuration;

namespace GaleFront.Game.Core.Startup;

/// <summary>The way into the game for every host, with a window or without.</summary>
public static class GameClient
{
    /// <summary>Asks for the start scene. From then on the host only steps frames.</summary>
    /// <param name="devScene">A developer's scene to open instead of the menu. It has the content of every league.</param>
    public static void Launch(IConfiguration settings, DevScene? devScene = null)
    {
        Settings.Use(settings);
        var bundles = BundleList.Parse(Content.ReadText(BundleList.FileName));
        GameScenes.Register(devScene);
        SoundLibrary.Register(SoundLibrary.Recipes);
        if (devScene == DevScene.Models)
        {
            StartWithoutLoader();
            DevScenes.Open(DevScene.Models);
            return;
        }

        Content.Withhold(path => devScene is null && bundles.BundleOf(path) != null);
        WarTable.Prepare();
        if (ExceptionHandler.serviceAddress != null)
        {
            ExceptionHandler.SetupExceptionHandling();
        }

        Scenes.Load(SceneNames.PreGame);
    }

    /// <summary>Starts only what a battle stands on, with all the content and without a player or a server.</summary>
    public static void LaunchForHosting(string gameData)
    {
        // A folder that does not exist has no preferences to read, and a host never saves any.
        Settings.Use(Settings.Load((Settings.DataDirKey, Path.Combine(Path.GetTempPath(), Path.GetRandomFileName()))));
        SoundLibrary.Register(SoundLibrary.Recipes);
        StartWithoutLoader();
        DataUtility.Instance.Init(gameData);
        ManagerUtility.User.TutorialFinished();
        ManagerUtility.Bundles.UseInstalledContent();
    }

    /// <summary>The managers that the game data needs, and the texts straight from the content.</summary>
    private static void StartWithoutLoader()
    {
        Scenes.Persistent.Add(new LocalPlayerDataManager());
        Scenes.Persistent.Add(ManagerUtility.Build()).Init();
        foreach (var language in Lang.languagesList)
        {
            Lang.LoadLanguage(language, Content.ReadBytes($"locales/{language}.csv"));
        }

        LocalPlayerDataManager.Instance.LocalGameSettingsData.Init();
    }
}
