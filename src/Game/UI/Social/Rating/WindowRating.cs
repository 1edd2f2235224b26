/*
 * Runs the season window: it registers the tabs once, opens one at a time and feeds it the players
 * of the right season. OpenWindow and WhenEnabled both go through ShowCurrentSeason, which stores
 * the season and then opens the PlayersTop tab. OpenTab closes the old tab, shows the new one and
 * starts its load. The countdown follows the user's season timer only while the window is enabled.
 */
using GaleFront.Game.Core.Formatting;
using GaleFront.Game.Core.Sound;
using GaleFront.Game.Data.Leagues;
using GaleFront.Game.Net.State;
using GaleFront.Game.Services.Analytics;
using GaleFront.Game.UI.Framework.Windows;

namespace GaleFront.Game.UI.Social.Rating;

/// <summary>The menu's tab of the season: its top, its rewards and the tops of past seasons.</summary>
public sealed partial class WindowRating : Window
{
    private readonly Dictionary<RatingTabType, RatingTab> ratingTabs = [];
    private readonly Dictionary<RatingTabType, RatingTabButton> ratingTabBtns = [];
    private RatingTab? currentRatingTab;
    private RatingTabButton? currentRatingTabBtn;
    private bool isInited;
    /// <summary>
    /// Cleared at the first opening, so one window instance reports itself once however often it is
    /// reopened.
    /// </summary>
    private bool sendAnalyticsEvent = true;

    public static event Action? OnOpen;

    public static event Action? OnClosed;

    /// <summary>Null when the game data has no season for the server's time.</summary>
    public DataSeason? SeasonData { get; private set; }

    public int CurrentSeasonID => SeasonData?.ID ?? 0;

    public List<int> UpperRanges => SeasonData?.placesStartRange ?? [];

    public List<int> LowerRanges => SeasonData?.placesEndRange ?? [];

    private static UserData User => ManagerUtility.User;

    public override void OpenWindow(int id, Dictionary<string, object>? contentParams, Action? OnClose)
    {
        base.OpenWindow(id, contentParams, OnClose);
        // Has to come before ShowCurrentSeason, because OpenTab looks its tab up in the tables
        // filled here.
        RegisterTabs();
        CloseInfoPanel();
        if (sendAnalyticsEvent)
        {
            sendAnalyticsEvent = false;
            SocialAnalytics.WindowOpened(AnalyticsEventType.RatingWindowOpened);
        }

        ShowCurrentSeason();
        OnOpen?.Invoke();
    }

    public override void CloseWindow()
    {
        // The tab stays remembered as current but no longer shown, so the next opening gets past
        // OpenTab's check and loads it anew.
        currentRatingTab?.Deactivate();
        base.CloseWindow();
        OnClosed?.Invoke();
    }

    public void OpenTab(RatingTabType type)
    {
        // Leaves on a type without a registered tab, and on a tap on the tab already in view. The
        // current tab passes if it was deactivated meanwhile.
        if (!ratingTabs.TryGetValue(type, out var tab) || (tab == currentRatingTab && tab.IsShown))
        {
            return;
        }

        SoundUtils.PlaySfx(SoundNames.ButtonClick);
        currentRatingTab?.Deactivate();
        currentRatingTabBtn?.Activate(false);
        currentRatingTab = tab;
        currentRatingTabBtn = ratingTabBtns[type];
        currentRatingTabBtn.Activate(true);
        tab.Show();
        // Without a season the tab is still shown, but no players are loaded.
        if (SeasonData is { } season)
        {
            tab.LoadPlayers(type == RatingTabType.Archive ? SeasonBefore(season) : season);
        }
    }

    public void OpenInfoPanel() => infoPanel.Show();

    public void CloseInfoPanel() => infoPanel.Close();

    public void ToggleTabsButtons(bool active)
    {
        foreach (var button in ratingTabBtns.Values)
        {
            button.Activate(active);
        }
    }

    /// <summary>
    /// A negative remainder is shown as zero.
    /// </summary>
    public void UpdateSesonTimer(int sesonEndTimer) => endSeasonTimerText.Text = DateTimeUtils.GetTimeInMainFormat(TimeSpan.FromSeconds(Math.Max(sesonEndTimer, 0)));

    protected override void WhenEnabled()
    {
        User.OnSeasonTimerUpdate += UpdateSesonTimer;
        // The event brings only later changes, so the label is set once from the present value.
        UpdateSesonTimer(User.SeasonEndTimer);

        // The windows of a season's end lay over this one, which must not come back with the old top.
        if (currentRatingTab is { IsShown: true } && SeasonData != DataUtility.Rating.CurrentSeason)
        {
            // Needed when PlayersTop is the open tab: OpenTab would skip it while it is still
            // shown, and the old rows would stay.
            currentRatingTab.Deactivate();
            ShowCurrentSeason();
        }
    }

    protected override void WhenDisabled() => User.OnSeasonTimerUpdate -= UpdateSesonTimer;

    protected override void WhenDestroyed()
    {
        // The events are static and would otherwise keep their subscribers after this window is
        // gone.
        OnOpen = null;
        OnClosed = null;
    }

    /// <summary>The first season of the history stands in for the one before it.</summary>
    private static DataSeason SeasonBefore(DataSeason season)
    {
        // The history is brought up to date before it is searched.
        DataUtility.Rating.UpdateSeasonsHistory();
        var history = DataUtility.Rating.SeasonsHistory;
        // A season at index 3 gives index 2. Index 0, or -1 for a season not in the history, is
        // raised to 0, so the history must hold at least one season.
        return history[Math.Max(history.LastIndexOf(season) - 1, 0)];
    }

    private void RegisterTabs()
    {
        if (isInited)
        {
            return;
        }

        isInited = true;
        foreach (var tab in GetAllInChildren<RatingTab>(includeInactive: true))
        {
            ratingTabs[tab.TabType] = tab;
            // Each tab starts switched off, so OpenTab has only the current one to close.
            tab.Deactivate();
        }

        foreach (var button in GetAllInChildren<RatingTabButton>(includeInactive: true))
        {
            ratingTabBtns[button.TabType] = button;
        }

        ToggleTabsButtons(false);
    }

    private void ShowCurrentSeason()
    {
        SeasonData = DataUtility.Rating.CurrentSeason;
        OpenTab(RatingTabType.PlayersTop);
    }
}
