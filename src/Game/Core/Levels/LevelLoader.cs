/*
 * Loads scenes by name, fades the playlist and reports loaded scenes to the event hub. The moves
 * to the menu and the no-internet scene go through Leave to LevelLoad, while BattleLevelLoad
 * stores the launch record and loads the pre-battle scene, not the map itself. Two handlers share
 * Scenes.Loaded: OnSceneLoaded raises the hub's events, and PreBattleSceneLoaded is attached for a
 * single load.
 */
using GaleFront.Game.Battle.Core;
using GaleFront.Game.Core.Sound;
using GaleFront.Game.Net.Gateway;
using GaleFront.Game.Net.Realtime;
using GaleFront.Game.Services.SignIn;
using GaleFront.Game.UI.Shell.Loading;

namespace GaleFront.Game.Core.Levels;

/// <summary>Switches scenes, and the music with them.</summary>
public sealed class LevelLoader : Component
{
    private const float FadeOutTime = 1;
    private const float FadeInTime = 2;

    public void LevelLoad(string nameLevel)
    {
        SoundUtils.FadePlayList(0, FadeOutTime);
        Scenes.Load(nameLevel);
        SoundUtils.ChangePlayList(nameLevel, fadeOut: true, 1, FadeInTime);
    }

    /// <summary>Keeps the launch record and shows the versus screen, which then loads the map.</summary>
    /// <returns>False when the map can't be loaded, and the scene stays.</returns>
    public bool BattleLevelLoad(LoadingInfo info)
    {
        Log.Info($"Trying to load map {info.battleMapSid}");
        SoundUtils.FadePlayList(0, FadeOutTime);
        if (DataUtility.Storage.GetObjectBySid<DataMap>(info.battleMapSid) is not { } map || !Scenes.CanLoad(map.mapname))
        {
            Log.Error($"<color=red> ERROR</color>. Scene {info.battleMapSid} can not be loaded");
            return false;
        }

        // Removing first keeps one subscription even if an earlier one is still waiting; removing
        // an absent handler does nothing. The handler and the launch record are both set before
        // the load starts, so they are ready when the scene arrives.
        Scenes.Loaded -= PreBattleSceneLoaded;
        Scenes.Loaded += PreBattleSceneLoaded;
        BattleCore.battleInfo = info;
        Log.Info($"Loading scene {info.battleMapSid}");
        Scenes.Load(SceneNames.PreBattle);
        return true;
    }

    public void GoToMenu() => Leave(SceneNames.Menu);

    public void GoToNoInternetScene() => Leave(SceneNames.NoInternet);

    public void OnlineBattle() => ServerListener.Instance.Connect();

    /// <summary>The sign-in is about to switch to another player, whose menu must be built anew.</summary>
    public void AddOnSetUIDListener()
    {
        // Repeated calls leave a single subscription, so one OnSetUID loads the menu once.
        ServerBridge.OnSetUID -= GoToMenu;
        ServerBridge.OnSetUID += GoToMenu;
    }

    public IEnumerator<Wait> WaitForSceneCanBeLoaded(string mapName)
    {
        yield return Wait.Until(() => Scenes.CanLoad(mapName));
        Scenes.Load(SceneNames.PreBattle);
    }

    protected override void WhenCreated()
    {
        Scenes.Loaded += OnSceneLoaded;
        SocialManager.Instance?.FBManager.OnLinkByOtherUser += AddOnSetUIDListener;
    }

    private static void PreBattleSceneLoaded(Scene scene, LoadMode mode)
    {
        // Takes itself off at the first load it sees, so later scenes don't start the wait again.
        Scenes.Loaded -= PreBattleSceneLoaded;
        Scenes.Find<LoadingScreen>()?.WaitForReadyPreBattle();
    }

    private static void OnSceneLoaded(Scene scene, LoadMode mode)
    {
        // The pre-battle and no-internet names match neither test, so loading those scenes raises
        // nothing.
        if (scene.Name.Contains(SceneNames.Menu))
        {
            ManagerUtility.EventManager.Event(TypeOfEvent.MenuSceneLoaded);
        }
        else if (SceneNames.IsBattleMap(scene.Name) || scene.Name.Contains("Tutorial"))
        {
            ManagerUtility.EventManager.Event(TypeOfEvent.BattleSceneLoaded);
        }
    }

    private void Leave(string scene)
    {
        // Drops a pending menu switch, so that a later OnSetUID doesn't load the menu a second
        // time.
        ServerBridge.OnSetUID -= GoToMenu;
        LevelLoad(scene);
    }
}
