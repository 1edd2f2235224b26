/*
 * Runs the home screen: it opens and closes the map and the chest panel together, reports on
 * league downloads, and supplies the steps of the battle launch that its base class leaves open.
 * For a launch, ShowSearch opens WindowWait and freezes the map, and CompleteLaunch fills in the
 * map and a bot opponent. A cancelled search comes back through the event manager to
 * OnCancelMatchmaking, which unfreezes the map. Events and ChestsAppearPoint are static, so other
 * code can use them without holding the window.
 */
using GaleFront.Game.Core.Levels;
using GaleFront.Game.Core.Persistence;
using GaleFront.Game.Data.Bots;
using GaleFront.Game.Net.Realtime;
using GaleFront.Game.UI.Account;
using GaleFront.Game.UI.Framework.Notices;
using GaleFront.Game.UI.Framework.Windows;
using GaleFront.Game.UI.Progress.Chests.Slots;
using GaleFront.Game.UI.Shell;
using GaleFront.Game.UI.Social.Leagues.Map;

namespace GaleFront.Game.UI.Home;

/// <summary>The home screen: the league map, with the chests, the league badge and the fight button over it.</summary>
public sealed partial class WindowBattle : BattleEntryWindow
{
    private const string BundlesArrivedText = "flash:1589895012508";
    private const string BundlesUnderWayText = "flash:1589875897508";

    private Node chestsAppearPoint = null!;
    private Node mapMenuHolder = null!;
    private OpenChestsPanelController openChests = null!;
    private WindowGlobalMap globalMapWindow = null!;
    /// <summary>
    /// Becomes true once a download has been seen and is not reset, so OpenGlobalMap can tell
    /// bundles that arrived while the window existed from bundles that were there from the start.
    /// </summary>
    private bool bundlesStartedLoading;

    /// <summary>
    /// Static, yet emptied in WhenDestroyed: listeners have to subscribe again after the window is
    /// destroyed.
    /// </summary>
    public static event Action? OnOpen;

    public static event Action? OnClosed;

    /// <summary>Where a newly won chest starts its fall into its slot.</summary>
    public static Node? ChestsAppearPoint { get; private set; }

    public GameModeType currentGameMode { get; init; } = GameModeType.PvP;

    public Node fightButton => startBattleButton.Node;

    protected override GameModeType Mode => currentGameMode;

    private static LocalSessionData Session => LocalPlayerDataManager.Instance.LocalSessionData;

    /// <summary>One of the maps that have been played least.</summary>
    public static int GetRarestMap(IEnumerable<int> mapsPool) =>
        mapsPool.Distinct().GroupBy(Session.mapsRolls.GetValueOrDefault).MinBy(maps => maps.Key)?.ToList() is { } rarest
            ? rarest[Rng.Range(0, rarest.Count)]
            : Constants.EMPTY_OBJECT_SID;

    /// <summary>
    /// Listeners of OnOpen run last, when the chests and the map are already initialised.
    /// </summary>
    public override void OpenWindow(int id, Dictionary<string, object>? contentParams, Action? OnClose)
    {
        base.OpenWindow(id, contentParams, OnClose);
        mapMenuHolder.SetActive(true);
        openChests.Init();
        globalMapWindow.Init();
        OnOpen?.Invoke();
    }

    /// <summary>
    /// Stops the chest reloads and closes the map before the window itself closes; OnClosed follows
    /// when all of that is done.
    /// </summary>
    public override void CloseWindow()
    {
        openChests.UnsubscribeReload();
        globalMapWindow.CloseGlobalMap();
        base.CloseWindow();
        OnClosed?.Invoke();
    }

    public void OpenNewsWindow() => SystemMessage.Instance.ComingSoonWarning();

    public void OpenTasksWindow() => MainWindow.Instance?.OpenWindowWithLeftButton(LeftMenuButtonType.Missions);

    public void OpenSettingsWindow() => ManagerUtility.WindowManager.AddWindowToQueue<WindowSettings>(null, WindowPriority.OverOtherWindows);

    /// <summary>Tells how the download of the next league stands, or offers it.</summary>
    public void OpenGlobalMap()
    {
        // There are three cases: finished, under way, or not started, which offers the download.
        // Finished bundles are announced only if a download was seen; otherwise nothing is shown.
        var bundles = ManagerUtility.Bundles;
        if (bundles.finishedLoading)
        {
            if (bundlesStartedLoading)
            {
                Toast(BundlesArrivedText);
            }
        }
        else if (bundles.downloadingBundles)
        {
            Toast(BundlesUnderWayText);
        }
        else
        {
            bundles.OfferToLoadInsufficientBundles();
        }

        static void Toast(string key) => SystemMessage.Instance.LogMessage(TextTranslate.GetTextByPath(key), true);
    }

    /// <summary>
    /// Stops the server search and the time-out, then gives back the map gestures that ShowSearch
    /// took away.
    /// </summary>
    public void OnCancelMatchmaking()
    {
        ServerListener.Instance.StopMatchMaking();
        StopAwaitingTimeOut();
        AllowMapGestures(true);
    }

    protected override void CompleteLaunch(LoadingInfo info, AiBotAssetItem bot, List<int> mapsPool)
    {
        // Maps are grouped by how often they were rolled, and one is drawn from the lowest group.
        // With a pool of 3, 5, 5, 8 and rolls of 2 for map 3 and 1 for map 5, map 8 has no entry,
        // counts as 0 and is chosen. An empty pool gives EMPTY_OBJECT_SID.
        info.battleMapSid = GetRarestMap(mapsPool);
        info.enemyName = DataBots.GetBotName() ?? bot.Name;
        info.enemyLevel = DataBots.GetBotLevel();
        info.enemyRating = DataBots.GetBotRating();
        // Three losses in a row give 6 during the first fights; after them the value is 0 whatever
        // the losses.
        info.botDifficulty = IsInFirstFights ? 2 * Session.LosesRatingInRow : 0;
    }

    protected override void ShowSearch()
    {
        ManagerUtility.WindowManager.OpenWindow<WindowWait>();
        AllowMapGestures(false);
    }

    /// <summary>
    /// Does nothing if no WindowWait is open. Otherwise CancelSearch also raises the event that
    /// leads to OnCancelMatchmaking.
    /// </summary>
    protected override void HideSearch() => ManagerUtility.WindowManager.GetOpenWindow<WindowWait>()?.CancelSearch();

    /// <summary>
    /// This subscription lasts until WhenDestroyed, not just while the window is enabled, so a
    /// cancelled search is handled even when the window is disabled.
    /// </summary>
    protected override void WhenCreated()
    {
        ChestsAppearPoint = chestsAppearPoint;
        ManagerUtility.EventManager.OnCancelMatchmaking += OnCancelMatchmaking;
    }

    protected override void WhenEnabled()
    {
        ManagerUtility.Bundles.OnStartBundlesLoading += BundlesStartedLoading;
        // Catches a download that began while the window was disabled and its event was not heard.
        // The |= keeps an earlier true.
        bundlesStartedLoading |= ManagerUtility.Bundles is { downloadingBundles: true } or { needToReload: true };
    }

    protected override void WhenDisabled() => ManagerUtility.Bundles.OnStartBundlesLoading -= BundlesStartedLoading;

    protected override void WhenDestroyed()
    {
        base.WhenDestroyed();
        OnOpen = OnClosed = null;
        ManagerUtility.EventManager.OnCancelMatchmaking -= OnCancelMatchmaking;
    }

    /// <summary>
    /// Moving and zooming are switched together; without a camera there is nothing to switch.
    /// </summary>
    private static void AllowMapGestures(bool allowed)
    {
        if (GlobalMapCamera.Instance is { } camera)
        {
            camera.CameraMoveEnable = camera.CameraZoomEnable = allowed;
        }
    }

    private void BundlesStartedLoading() => bundlesStartedLoading = true;
}
