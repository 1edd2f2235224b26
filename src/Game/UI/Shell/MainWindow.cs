/*
 * Runs the menu's frame: which tab is open, which side button is lit and which bars show. Init
 * waits for the player's state, after which PreInitMenuWindows asks for the deck and the store in
 * advance and then opens the map. A press on a side button goes through OpenWindowWithLeftButton
 * to the method of its tab, and OpenTab moves the light before it asks the window manager for the
 * window. The last lit button is remembered between calls, and the season's news is listened for
 * only while the window is enabled.
 */
using GaleFront.Game.Core.Diagnostics;
using GaleFront.Game.Core.Persistence;
using GaleFront.Game.Core.Sound;
using GaleFront.Game.Data.Cards;
using GaleFront.Game.Data.Store;
using GaleFront.Game.Net.State;
using GaleFront.Game.UI.Cards.Deck;
using GaleFront.Game.UI.Cards.Upgrade;
using GaleFront.Game.UI.Framework.Dialogs;
using GaleFront.Game.UI.Framework.Notices;
using GaleFront.Game.UI.Framework.Windows;
using GaleFront.Game.UI.Home;
using GaleFront.Game.UI.Progress.Achievements;
using GaleFront.Game.UI.Progress.Chests.Hints;
using GaleFront.Game.UI.Progress.Chests.Opening;
using GaleFront.Game.UI.Progress.Missions;
using GaleFront.Game.UI.Progress.Pass;
using GaleFront.Game.UI.Social;
using GaleFront.Game.UI.Social.Leagues.Pages;
using GaleFront.Game.UI.Social.Rating;
using GaleFront.Game.UI.Store;
using GaleFront.Game.UI.Store.Counters;
using GaleFront.Game.UI.Store.SpecialOffers;

namespace GaleFront.Game.UI.Shell;

/// <summary>The frame of the menu, through which its tabs are opened so that their side buttons light up.</summary>
public sealed partial class MainWindow : Window
{
    /// <summary>
    /// Counted from Init, whether or not the player's state has come by then.
    /// </summary>
    private const float BlockerLiftDelay = 1.5f;

    private static MainWindow? instance;

    /// <summary>
    /// Lets objects without an update of their own be called from this window's Update, from
    /// AddUpdateListener until RemoveUpdateListener.
    /// </summary>
    private readonly UpdateList updateComponents = new();
    private WindowChestInfo windowChestInfo = null!;
    private Node sideBar = null!;
    private Node topBar = null!;
    private Node topHolder = null!;
    private ResourcesMenuPanel resourcePanel = null!;
    private PlayerItem playerItem = null!;
    private KitButton backBtn = null!;
    private Node baseWindowsHolder = null!;
    /// <summary>
    /// Outlasts a call of ActivatePressedButton with null; only ForgetPressedButton clears it.
    /// </summary>
    private LeftMenuButton? lastPressedButton;

    public static event Action? OnWindowBattleOpen;

    /// <summary>The shell of the menu scene; null in any other.</summary>
    public static MainWindow? Instance => instance = instance.OrNull() ?? Scenes.Find<MainWindow>();

    public LeftMenuButton mapButton { get; private set; } = null!;
    public LeftMenuButton cardsDeckButton { get; private set; } = null!;
    public LeftMenuButton battlePassButton { get; private set; } = null!;
    public LeftMenuButton storeButton { get; private set; } = null!;
    public LeftMenuButton missionsButton { get; private set; } = null!;
    public LeftMenuButton clansButton { get; private set; } = null!;
    public LeftMenuButton ratingButton { get; private set; } = null!;

    /// <summary>Off, the side buttons do nothing.</summary>
    public bool WindowsSwitchEnabled { get; set; } = true;

    /// <summary>Whether the locks on the menu's buttons are in force.</summary>
    public bool IsLockerEnabled { get; set; } = true;

    public ResourcesMenuPanel ResourcePanel => resourcePanel;

    public Button BackBtn => backBtn;

    public Node BaseWindowsHolder => baseWindowsHolder;

    private static WindowManager Windows => ManagerUtility.WindowManager;

    private static UserData User => ManagerUtility.User;

    /// <summary>Called once for each load of the menu, shortly before it counts as loaded.</summary>
    public void Init()
    {
        // Asked for even when a state is already there, so that the menu also gets a fresh one.
        // Without any state the windows wait for the first update.
        User.GetUserState();
        if (User.UserStateReceived)
        {
            PreInitMenuWindows();
        }
        else
        {
            User.OnUserUpdate += PreInitMenuWindows;
        }

        After(BlockerLiftDelay, WindowManager.BlockDisable);
    }

    public void OpenWindowWithLeftButton(LeftMenuButtonType pressedButton)
    {
        // Holds back presses on the side buttons only; code that calls the methods of the tabs
        // directly still gets through.
        if (!WindowsSwitchEnabled)
        {
            return;
        }

        switch (pressedButton)
        {
            case LeftMenuButtonType.Cards: OpenCardsWindow(); break;
            case LeftMenuButtonType.Map: OpenMapWindow(); break;
            case LeftMenuButtonType.Pass: OpenBattlePassWindow(); break;
            case LeftMenuButtonType.Store: OpenStoreWindow(); break;
            case LeftMenuButtonType.Missions: OpenMissionsWindow(); break;
            case LeftMenuButtonType.Rating: OpenRatingWindow(); break;
            case LeftMenuButtonType.Clans: OpenClansWindow(); break;
        }

        // The map starts its own ambience in OpenMapWindow, so stopping it here as well would
        // silence it at once.
        if (pressedButton != LeftMenuButtonType.Map)
        {
            SoundUtils.StopAmbient();
        }

        // Read after the switch, so that a tab which has just become the current window is the one
        // told of the click.
        Windows.currentOpenedWindow?.NotificationClicked();
    }

    /// <summary>
    /// Listeners hear of the map only after the manager has been asked for the window and the
    /// ambience has been started.
    /// </summary>
    public void OpenMapWindow()
    {
        OpenTab<WindowBattle>(mapButton, []);
        SoundUtils.PlayAmbient(SoundNames.GlobalMapAmbience);
        OnWindowBattleOpen?.Invoke();
        ManagerUtility.EventManager.Event(TypeOfEvent.WindowBattleOpened);
    }

    public void OpenCardsWindow() => OpenTab<WindowCardArmy>(cardsDeckButton, []);

    /// <summary>Closes the current window first, so that the deck opens anew on the card even when it was up.</summary>
    public void OpenCardsWindow(int sid)
    {
        CloseCurrentWindow();
        // A sid of 0 or less opens the deck without a chosen card.
        OpenTab<WindowCardArmy>(cardsDeckButton, sid > 0 ? new() { ["sid"] = sid } : []);
    }

    public void OpenBattlePassWindow() => OpenTab<WindowBattlePass>(battlePassButton, []);

    public void OpenStoreWindow() => OpenStoreWindow((int)StoreTabType.NotDefined);

    public void OpenStoreWindow(int tab)
    {
        var anyTab = tab == (int)StoreTabType.NotDefined;
        // A store that is already open only changes its tab. With no particular tab asked for, or
        // another window in front, it is opened through OpenTab and the list of special offers is
        // refreshed.
        if (!anyTab && Windows.currentOpenedWindow is WindowStore store)
        {
            store.GoToTab((StoreTabType)tab);
        }
        else
        {
            OpenTab<WindowStore>(storeButton, anyTab ? [] : WindowStore.Parameters((StoreTabType)tab));
            LocalPlayerDataManager.Instance.LocalGameSettingsData.RefreshSpecialOffersList(User.dataOffers.GetAvialableSpecialOffers());
        }
    }

    public void OpenMissionsWindow(Dictionary<string, object>? contentParams = null) => OpenTab<WindowQuests>(missionsButton, contentParams);

    /// <summary>
    /// Opens the same window as OpenMissionsWindow, but past OpenTab, so the side button's light
    /// stays where it was.
    /// </summary>
    public void OpenQuestsWindow() => Windows.OpenWindow<WindowQuests>();

    public void OpenRatingWindow() => OpenTab<WindowRating>(ratingButton, null);

    /// <summary>
    /// No window is opened: the press moves the light and shows a message.
    /// </summary>
    public void OpenClansWindow()
    {
        ActivatePressedButton(clansButton);
        SystemMessage.Instance.ComingSoonWarning();
    }

    public void OpenLeaguesWindow(int leagueID)
    {
        // The leagues have no side button, so none is left lit.
        ActivatePressedButton(null);
        WindowLeagues.Open(leagueID);
    }

    public void OpenChest(Dictionary<string, object>? contentParams)
    {
        // The current window goes first, and the light with it, as the chest belongs to no tab.
        CloseCurrentWindow();
        ForgetPressedButton();
        Windows.OpenWindow<WindowChestOpen>(contentParams);
    }

    public void OpenUpgradeCardWindow(DataCard card, bool inHand = false, Action? OnClose = null) => WindowSquadUpgrade.Open(card, inHand, OnClose);

    /// <summary>
    /// Looks the card up by its sid; when the storage has no such card, the deck is opened instead.
    /// </summary>
    public void OpenUpgradeCardWindow(int sid, bool inHand = false, Action? OnClose = null)
    {
        ForgetPressedButton();
        if (DataUtility.Storage.GetObjectBySid<DataCard>(sid) is { } card)
        {
            OpenUpgradeCardWindow(card, inHand, OnClose);
        }
        else
        {
            OpenCardsWindow();
        }
    }

    public void OpenAchievementsWindow() => Windows.OpenWindow<WindowAchievements>([]);

    public void EventsWindow() => Windows.OpenWindow<WindowEvents>([]);

    public void OpenOfferInfo(StoreSpecialOfferData offer) => WindowOfferInfo.Open(offer);

    public void OpenChestInfo(Dictionary<string, object> contentParams, Action? OnClose = null)
    {
        // This window is built with the shell and not opened by the manager, so its holder, hidden
        // in WhenCreated, has to be switched on first.
        windowChestInfo.holderObject.SetActive(true);
        windowChestInfo.OpenWindow(contentParams, OnClose);
    }

    public void OpenFriendsWindow() => TWDebug.LogWarning("<color=yellow>WARNING</color> The window is outdated!");

    public void OpenDailyBonusWindow()
    {
    }

    public void ShowClanInfo()
    {
    }

    /// <summary>
    /// Does nothing when no window is open.
    /// </summary>
    public void CloseCurrentWindow() => Windows.currentOpenedWindow?.CloseWindow();

    /// <summary>
    /// Shows the player's item in place of the back button; HidePlayerInfo does the reverse.
    /// </summary>
    public void ShowPlayerInfo() => ShowBackButton(false);

    public void HidePlayerInfo() => ShowBackButton(true);

    /// <summary>For a window through which the world is seen, and which therefore cannot cover the side bar and the top bar.</summary>
    public void ShowBars(bool shown)
    {
        sideBar.SetActive(shown);
        topBar.SetActive(shown);
    }

    /// <summary>
    /// Switches the resources only; the player's item and the back button stay as they are.
    /// </summary>
    public void ToggleTopHolder(bool holderActive) => topHolder.SetActive(holderActive);

    /// <param name="pressedButton">Null takes the light off the active button, which stays the remembered one.</param>
    public void ActivatePressedButton(LeftMenuButton? pressedButton)
    {
        // The same button again is no change. Code that needs it to light up anew has to call
        // ForgetPressedButton first.
        if (pressedButton == lastPressedButton)
        {
            return;
        }

        // With the map lit and the cards pressed, the map goes dark, the cards light up and are
        // remembered. With null the map goes dark and is still the one remembered.
        lastPressedButton?.Deactivate();
        pressedButton?.Activate();
        lastPressedButton = pressedButton ?? lastPressedButton;
    }

    /// <summary>
    /// Covers all the side buttons, the locked one included, and each must have a Button on its
    /// node, as Require asks for it.
    /// </summary>
    public void ChangeLeftButtonInteractable(bool isInteractable) =>
        SideButtons.ForEach(button => button.Require<Button>().Interactable = isInteractable);

    /// <summary>
    /// There is nothing to wait for here, so the callback runs before the method returns.
    /// </summary>
    public void ShowWindowHolder(Action? OnFinished) => OnFinished?.Invoke();

    public void AddUpdateListener(IUpdateComponent component) => updateComponents.Add(component);

    public void RemoveUpdateListener(IUpdateComponent component) => updateComponents.Remove(component);

    protected override void WhenCreated() => windowChestInfo.holderObject.SetActive(false);

    /// <summary>
    /// Paired with WhenDisabled, so that the season's news reaches the window only while it is
    /// enabled and is not handled twice after it is enabled again.
    /// </summary>
    protected override void WhenEnabled()
    {
        User.OnUserInfoUpdate += ShowEndSeasonWindow;
        User.OnSeasonEnd += OnSeasonEnd;
    }

    protected override void Update() => updateComponents.Update();

    protected override void WhenDisabled()
    {
        User.OnUserInfoUpdate -= ShowEndSeasonWindow;
        User.OnSeasonEnd -= OnSeasonEnd;
        // Init may still be waiting for the player's state when the menu goes, and a late update
        // must not open windows then.
        User.OnUserUpdate -= PreInitMenuWindows;
    }

    /// <summary>Before the menu counts as loaded the manager refuses these windows, and only the light and the ambience come on.</summary>
    private void PreInitMenuWindows()
    {
        // Removes itself first, or each later update of the player would open the map again over
        // whatever is showing.
        User.OnUserUpdate -= PreInitMenuWindows;
        var table = new Dictionary<string, object> { [WindowStore.PreinitKey] = true };
        // The deck and the store are asked for past OpenTab, so neither takes the light. The map
        // follows last and gets it.
        Windows.OpenWindow<WindowCardArmy>(table);
        Windows.OpenWindow<WindowStore>(table);
        OpenMapWindow();
        ShowPlayerInfo();
    }

    /// <summary>
    /// The light moves before the manager is asked and does not depend on its answer, so the button
    /// is lit even when the window is refused.
    /// </summary>
    private void OpenTab<T>(LeftMenuButton button, Dictionary<string, object>? table) where T : Window
    {
        ActivatePressedButton(button);
        Windows.OpenWindow<T>(table);
    }

    /// <summary>
    /// Turning the light off is not enough: the button would still be remembered, and pressing it
    /// next would count as no change and leave it dark. With the field cleared, any button lights
    /// up again.
    /// </summary>
    private void ForgetPressedButton()
    {
        ActivatePressedButton(null);
        lastPressedButton = null;
    }

    /// <summary>
    /// The two share one corner, so exactly one of them is switched on.
    /// </summary>
    private void ShowBackButton(bool shown)
    {
        backBtn.SetActive(shown);
        playerItem.SetActive(!shown);
    }
}
