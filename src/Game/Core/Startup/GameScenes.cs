namespace GaleFront.Game.Core.Startup;

/// <summary>What each scene of the game is made of.</summary>
public static class GameScenes
{
    /// <summary>Call it while the bundled maps are still listed in the content.</summary>
    public static void Register()
    {
        Scenes.Register(SceneNames.PreGame, Start);
        Scenes.Register(SceneNames.Menu, Menu);
        Scenes.Register(SceneNames.PreBattle, scene => scene.Add(LoadingScreen.Build()));
        Scenes.Register(SceneNames.NoInternet, _ => { });
        foreach (var map in Content.List("maps"))
        {
            BattleScene.Register(Path.GetFileNameWithoutExtension(map));
        }
    }

    /// <summary>All but the loading screen keep themselves across scenes. They wake in this order, and the loader then starts the game.</summary>
    private static void Start(Scene scene)
    {
        scene.Add(new ServerBridge());
        scene.Add(SocialManager.Build());
        scene.Add(new ServerListener());
        scene.Add(new LocalPlayerDataManager());
        scene.Add(new InternetReachability());
        scene.Add(NoInternetBlocker.Build());
        scene.Add(UITapEffect.Build());
        scene.Add(ManagerUtility.Build());
        scene.Add(new ApplicationLoader { loaderWindow = scene.Add(new BundlesLoadingScreen()), supportBtn = scene.Add("Support") });
    }

    private static void Menu(Scene scene) => scene.Add(new MainWindow());
}
