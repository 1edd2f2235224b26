using GaleFront.Game.Battle.Core;
using GaleFront.Game.Core.Diagnostics;
using GaleFront.Game.Core.Levels;
using GaleFront.Game.Core.Persistence;
using GaleFront.Game.Core.Sound;
using GaleFront.Game.Services.SignIn;
using GaleFront.Game.UI.Framework.Windows;
using GaleFront.Game.UI.Shell;
using GaleFront.Game.UI.Shell.Loading;

namespace GaleFront.Game.Core;

public sealed partial class ManagerUtility
{
    /// <summary>The menu gets this many frames to settle behind the placeholder, before its shell starts and again after.</summary>
    private const int SettlingFrames = 7;

    private Routine? menuStart;

    /// <summary>A scene has loaded and <see cref="loadedScene"/> is set.</summary>
    public static event Action? OnSceneLoaded;

    public static LoadedSceneType loadedScene { get; private set; }

    public static Scene? currentLoadedScene { get; private set; }

    /// <summary>The menu is built and usable; cleared by every scene load and unload.</summary>
    public static bool MenuLoaded { get; private set; }

    public static bool MenuLoadedFirstTime { get; private set; }

    private static void OnSceneUnload(Scene scene)
    {
        if (BattleCore.battleInfo is { } battle && DataUtility.Storage.GetObjectBySid<DataMap>(battle.battleMapSid)?.mapname == scene.Name)
        {
            BattleCore.battleInfo = null;
        }

        // By the name, as the battle may have dropped its launch record on its way out.
        if (SceneNames.IsBattleMap(scene.Name))
        {
            TWDebug.LogFormat("Unload scene {0}", scene.Name);
            EndLevel();
        }
    }

    private static void SceneUnloaded(Scene scene)
    {
        MenuLoaded = false;
        if (SceneNames.IsBattleMap(scene.Name))
        {
            EventManager.Battle.Clear();
        }
    }

    private static IEnumerator<Wait> Settle()
    {
        for (var frame = 0; frame < SettlingFrames; frame++)
        {
            yield return Wait.Frame;
        }
    }

    private static void OfferSignIn()
    {
        var session = LocalPlayerDataManager.Instance.LocalSessionData;
        session.LastAppVersion = App.Version;
        if (!MenuLoadedFirstTime && User.IsTutorialFinished && !SocialManager.Instance.IsPlatformAuthenticated && !session.GoogleLoginOffered)
        {
            WindowManager.OpenWindowOnMenuLoad(WindowType.WindowGoogleLogin);
        }
    }

    private void SceneLoaded(Scene scene, LoadMode mode)
    {
        SoundUtils.StopAllSfxInBus(SfxBusType.SFX);
        SoundUtils.StopAllSfxInBus(SfxBusType.UI);
        WindowManager.Clear();
        currentLoadedScene = scene;
        MenuLoaded = false;
        loadedScene = scene.Name switch
        {
            SceneNames.Menu => LoadedSceneType.Menu,
            SceneNames.PreGame => LoadedSceneType.Pregame,
            SceneNames.PreBattle => LoadedSceneType.Prebattle,
            SceneNames.NoInternet => LoadedSceneType.NoInternet,
            var name => SceneNames.IsBattleMap(name) ? LoadedSceneType.Battle : loadedScene,
        };

        // A menu that was left before it had settled must not be announced as loaded.
        StopRoutine(menuStart);
        if (scene.Name == SceneNames.Menu)
        {
            menuStart = StartRoutine(WaitCanvasInitialization());
        }

        OnSceneLoaded?.Invoke();
    }

    private IEnumerator<Wait> WaitCanvasInitialization()
    {
        var placeholder = TitleScreen.Placeholder(first: !MenuLoadedFirstTime).Spawn(WindowManager.CanvasRectTransform);
        WindowManager.PreinitWindowsInstances();
        yield return Wait.For(Settle());

        MainWindow.Instance!.Init();
        yield return Wait.For(Settle());

        OfferSignIn();
        placeholder.SetActive(false);
        placeholder.Destroy();
        MenuLoaded = MenuLoadedFirstTime = true;
        EventManager.Event(TypeOfEvent.MenuLoaded);
    }
}
