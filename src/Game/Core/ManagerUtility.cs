/*
 * Creates the game's managers in Init, keeps them in static properties for the rest of the code,
 * and turns engine callbacks into game events. Init has to run before those properties are read,
 * as they start as null; ManagersInitialized and OnManagersInit tell others when that is done.
 * From then on Update polls the back key and drives the registered update items, while focus and
 * pause changes go out through the EventManager. The same focus events, once the server has given
 * a user id, also report the player's presence.
 */
using GaleFront.Game.Core.Bundles;
using GaleFront.Game.Core.Diagnostics;
using GaleFront.Game.Core.Levels;
using GaleFront.Game.Core.Sprites;
using GaleFront.Game.Core.Timing;
using GaleFront.Game.Net.Gateway;
using GaleFront.Game.Net.Requests.Account;
using GaleFront.Game.Net.State;
using GaleFront.Game.Services.Analytics;
using GaleFront.Game.Services.Billing;
using GaleFront.Game.Services.Notifications;
using GaleFront.Game.Tutorial;
using GaleFront.Game.UI.Framework.Dialogs;
using GaleFront.Game.UI.Framework.Windows;

namespace GaleFront.Game.Core;

/// <summary>The service locator: creates the long-lived managers, hands them out, and owns the hooks that belong to no screen.</summary>
public sealed partial class ManagerUtility : Manager
{
    public const string QuitTitle = "flash:1550652333525";
    public const string QuitQuestion = "flash:1551367100022";

    /// <summary>
    /// Run by Update in the order in which they were added. Nothing here filters duplicates, so an
    /// item added twice is updated twice in a frame and needs two removals.
    /// </summary>
    private static readonly List<IUpdateComponent> updatedItems = [];
    /// <summary>
    /// Static, so that Init does its work once per process, whichever instance it is called on.
    /// </summary>
    private static bool isLoad;

    /// <summary>
    /// Raised once, as the last step of Init. Code that may start earlier checks
    /// ManagersInitialized first and subscribes only when it is false, as LocalSessionData.Init
    /// does.
    /// </summary>
    public static event Action? OnManagersInit;

    /// <summary>A level has ended. One battle may raise it twice: at its end, and when its map is unloaded.</summary>
    public static event Action? OnLevelDeload;

    public event Action? OnHWBackPressed;

    /// <summary>
    /// Searches the scenes on the first read and keeps the result. A search that finds nothing
    /// isn't kept, so the next read searches again.
    /// </summary>
    public static ManagerUtility Instance => field ??= FindInstance()!;

    public static EventManager EventManager { get; set; } = null!;
    public static CoroutineTools CoroutineTools { get; set; } = null!;
    public static LevelLoader LevelLoader { get; set; } = null!;
    public static StatisticsManager StatisticsManager { get; set; } = null!;
    public static IAPManager IAP_Manager { get; set; } = null!;
    public static SpriteManager Sprite { get; set; } = null!;
    public static UserData User { get; set; } = null!;
    public static PushNotificationsManager PushNotifications { get; set; } = null!;
    public static AssetBundlesManager Bundles { get; set; } = null!;
    public static LocalNotification LocalNotification { get; set; } = null!;
    public static Timer timer { get; set; } = null!;
    public static UnixTime unixTime { get; set; } = null!;
    public static WindowManager WindowManager { get; set; } = null!;
    public static AnalyticsManager AnalyticsManager { get; set; } = null!;

    /// <summary>Part of the start scene, and gone once the server says that the tutorial is finished.</summary>
    public static TutorialManager? TutorialManager { get => field = field.OrNull() ?? Scenes.Find<TutorialManager>(); private set; }

    public static bool ManagersInitialized { get; private set; }

    /// <summary>In game time; analytics measure the search for an opponent from it.</summary>
    public static float battleButtonPressedTime { get; set; }

    public StockManager Stock { get; set; } = null!;

    public static void AddUpdateItem(IUpdateComponent item) => updatedItems.Add(item);

    public static void RemoveUpdateItem(IUpdateComponent item) => updatedItems.Remove(item);

    public static void EndLevel() => OnLevelDeload?.Invoke();

    public static void CloseGame() => App.Quit();

    /// <summary>
    /// The event goes out before the quit, so that its listeners, such as SetOfflineUserStatus, can
    /// still act while the game runs.
    /// </summary>
    public static void ConfirmQuit()
    {
        EventManager.Event(TypeOfEvent.ApplicationQuit);
        CloseGame();
    }

    /// <summary>The order matters: each manager may use those before it as it is created.</summary>
    public void Init()
    {
        if (isLoad)
        {
            return;
        }

        // Set before any manager is made, so that a call to Init from within a manager's creation
        // returns at once and doesn't build a second set.
        isLoad = true;
        OnHWBackPressed += QuitGame;
        (EventManager = InstanceManager<EventManager>()!).Init();
        CoroutineTools = InstanceManager<CoroutineTools>()!;
        LevelLoader = InstanceManager<LevelLoader>()!;
        (StatisticsManager = InstanceManager<StatisticsManager>()!).Init();
        IAP_Manager = InstanceManager<IAPManager>()!;
        // Needs the EventManager, to which it subscribes, and so can't move above its creation.
        ReportPresence();
        TutorialManager = Scenes.Find<TutorialManager>();
        Sprite = InstanceManager<SpriteManager>()!;
        User = InstanceManager<UserData>()!;
        PushNotifications = InstanceManager<PushNotificationsManager>()!;
        Bundles = InstanceManager<AssetBundlesManager>()!;
        LocalNotification = InstanceManager<LocalNotification>()!;
        (timer = InstanceManager<Timer>()!).Init();
        (unixTime = InstanceManager<UnixTime>()!).Init();
        Stock = InstanceManager<StockManager>()!;
        WindowManager = InstanceManager<WindowManager>()!;
        AnalyticsManager = InstanceManager<AnalyticsManager>()!;
        // Set before OnManagersInit is raised: a handler that checks the flag must already find it
        // true, or it would wait for an event that doesn't come again.
        ManagersInitialized = true;

        // Handlers run in the order of subscription. OnSceneUnload must come before SceneUnloaded,
        // as it raises OnLevelDeload for a battle map, and SceneUnloaded then clears the battle
        // events.
        Scenes.Unloaded += OnSceneUnload;
        Scenes.Loaded += SceneLoaded;
        Scenes.Unloaded += SceneUnloaded;
        OnManagersInit?.Invoke();
    }

    /// <summary>The back key: closes the top window, or on a tab of the menu asks whether to quit.</summary>
    public void QuitGame()
    {
        // The tutorial has the first say: when it takes the key, no window is closed and no
        // question is asked.
        if (TutorialManager?.TakeBackKey() == true)
        {
            return;
        }

        // Without an open window, or with one that ignores the back key and isn't a base window,
        // neither case matches and the key does nothing.
        switch (WindowManager.currentOpenedWindow)
        {
            case { IsBaseWindow: true }:
                WindowSimple.VerificationWindow(ConfirmQuit, TextTranslate.GetTextByPath(QuitTitle), TextTranslate.GetTextByPath(QuitQuestion));
                break;
            case { IgnoreHardwareBack: false } window:
                window.CloseWindow();
                break;
        }
    }

    public void CheckHWBackPressed()
    {
        if (Input.KeyPressed(Key.Back))
        {
            OnHWBackPressed?.Invoke();
        }
    }

    public void SendChangeOnlineStatus(OnlineStatusType status)
    {
        TWDebug.LogFormat("<color=white>Send Request.</color>Change online status to: {0}", status);
        ServerBridge.SendRequest(new ChangeOnlineStatusResponse(status));
    }

    protected override void Update()
    {
        CheckHWBackPressed();
        // Goes by index, as an item may add another from its OnUpdate, which would make a foreach
        // throw. The added item gets its first update in this same pass.
        for (var i = 0; i < updatedItems.Count; i++)
        {
            updatedItems[i].OnUpdate();
        }
    }

    protected override void WhenFocusChanged(bool focused) => Forward(new ApplicationFocusEventData(focused));

    protected override void WhenPauseChanged(bool paused) => Forward(new ApplicationPauseEventData(paused));

    /// <summary>
    /// Leaving the game in mid-battle unloads no map first, so the end of the level is announced
    /// from here.
    /// </summary>
    protected override void WhenQuitting() => EndLevel();

    private static ManagerUtility? FindInstance()
    {
        var found = Scenes.Find<ManagerUtility>();
        if (found == null)
        {
            Log.Info("<color=red>ERROR. </color>Need Instantiate ManagerUtility!");
        }

        // The host has to outlive the scene it was found in, since it holds the scene hooks and
        // the back key.
        found?.Node.KeepAcrossScenes();
        return found;
    }

    private static void Forward(EventDataBase eventData)
    {
        // Focus and pause callbacks can come before Init has set the EventManager, and such early
        // ones are dropped.
        if (ManagersInitialized)
        {
            EventManager.Event(eventData);
        }
    }

    private void ReportPresence()
    {
        EventManager.OnApplicationQuit += SetOfflineUserStatus;
        // Status changes on focus are reported only once the user id is known. If it is there
        // already the hook is made now, otherwise when the id arrives.
        if (ServerBridge.UID != null)
        {
            OnSetUID();
        }
        else
        {
            ServerBridge.OnSetUID += OnSetUID;
        }
    }

    private void OnSetUID()
    {
        // Hooks the focus event once, even if the id is set again later. When called directly from
        // ReportPresence there is nothing to remove, and the removal does nothing.
        ServerBridge.OnSetUID -= OnSetUID;
        EventManager.OnApplicationFocus += OnFocusChanged;
    }

    private void OnFocusChanged(bool focus) => SendChangeOnlineStatus(focus ? OnlineStatusType.Online : OnlineStatusType.Away);

    private void SetOfflineUserStatus()
    {
        // Unhooked first, so that the offline status is sent once even if the quit event is raised
        // again.
        EventManager.OnApplicationQuit -= SetOfflineUserStatus;
        SendChangeOnlineStatus(OnlineStatusType.Offline);
    }
}
