/*
 * Opens the store window on a chosen tab, switches between tabs and keeps their notices current.
 * OpenWindow gives the tabs their callbacks before GoToTab shows one of them, and currentTab
 * records which one that is. From enabling to disabling, each timer tick has the tabs recheck
 * their notices. Tabs and buttons are looked up by type, and a type without an entry is skipped.
 */
using GaleFront.Game.Core.Timing;
using GaleFront.Game.Data.Store;
using GaleFront.Game.Net.State;
using GaleFront.Game.Services.Analytics;
using GaleFront.Game.UI.Framework.Windows;
using GaleFront.Game.UI.Shell;
using GaleFront.Game.UI.Store.Tabs;

namespace GaleFront.Game.UI.Store;

/// <summary>The store: six tabs under a row of buttons.</summary>
public sealed partial class WindowStore : Window
{
    /// <summary>Marks an opening ahead of use, which is no visit.</summary>
    public const string PreinitKey = "preinit";

    private const string TabKey = "tab";
    private const StoreTabType initialTab = StoreTabType.SpecialOffers;
    private const StoreTabType initialTabInTutor = StoreTabType.Chests;

    private readonly Dictionary<StoreTabType, StoreTab> storeTabs = [];
    private readonly Dictionary<StoreTabType, StoreButton> storeButtons = [];
    private bool sendAnalyticsEvent = true;

    public static event Action? OnOpen;

    public static event Action? OnClosed;

    /// <summary>
    /// Starts as NotDefined so that the first GoToTab sees a change and activates its tab; with a
    /// real tab here, opening on that one would show nothing.
    /// </summary>
    public StoreTabType currentTab { get; private set; } = StoreTabType.NotDefined;

    private static UserData User => ManagerUtility.User;

    /// <summary>The table that opens the store on a tab.</summary>
    public static Dictionary<string, object> Parameters(StoreTabType tab) => new() { [TabKey] = tab };

    public override void OpenWindow(int id, Dictionary<string, object>? contentParams, Action? OnClose)
    {
        base.OpenWindow(id, contentParams, OnClose);
        if (sendAnalyticsEvent && !contentParams.Has(PreinitKey))
        {
            // Cleared by the first opening that is a visit, so the next one is not reported. A
            // preinit opening leaves the flag set.
            sendAnalyticsEvent = false;
            ReportOpening();
        }

        MainWindow.Instance?.ActivatePressedButton(MainWindow.Instance.storeButton);
        InitTabs();
        // A tab in the parameters wins. Without one, a player still in the tutorial lands on
        // Chests and others on SpecialOffers.
        GoToTab(contentParams.Read<StoreTabType?>(TabKey) ?? (User.IsTutorialFinished ? initialTab : initialTabInTutor));
        // Raised last, so that listeners find the tabs bound and currentTab set.
        OnOpen?.Invoke();
    }

    public override void CloseWindow()
    {
        base.CloseWindow();
        OnClosed?.Invoke();
    }

    public void GoToTab(StoreTabType tabType)
    {
        if (tabType != currentTab)
        {
            Activate(currentTab, false);
            Activate(tabType, true);
            // Set after both switches: code that runs during them still reads the tab being left.
            currentTab = tabType;
        }
    }

    protected override void WhenEnabled()
    {
        // A gift falls due on a hidden tab too, and only its button can say so.
        Timer.OnTick += CheckNotifications;
        CheckNotifications();
    }

    /// <summary>
    /// Must mirror the subscription in WhenEnabled, or a window enabled twice would check twice per
    /// tick.
    /// </summary>
    protected override void WhenDisabled() => Timer.OnTick -= CheckNotifications;

    /// <summary>
    /// The events are static and would keep their listeners alive beyond the window, so whoever
    /// wants the next window's events has to subscribe again.
    /// </summary>
    protected override void WhenDestroyed() => OnOpen = OnClosed = null;

    private static void ReportOpening() => ManagerUtility.AnalyticsManager.SendCustomEvent(AnalyticsEventType.StoreWindowOpened, new()
    {
        ["userLevel"] = User.UserInfoData.level,
        ["userRating"] = AnalyticsManager.RatingBucket(User.GlobalRating),
        ["userLeague"] = User.LeagueID,
    });

    private void InitTabs()
    {
        foreach (var tab in storeTabs.Values)
        {
            tab.Init(() => GoToTab(StoreTabType.Gold), () => GoToTab(StoreTabType.Oren));
        }
    }

    private void Activate(StoreTabType type, bool activate)
    {
        storeButtons.GetValueOrDefault(type)?.Activate(activate);
        storeTabs.GetValueOrDefault(type)?.ActivateTab(activate);
    }

    private void CheckNotifications()
    {
        foreach (var tab in storeTabs.Values)
        {
            tab.CheckNotification();
        }
    }
}
