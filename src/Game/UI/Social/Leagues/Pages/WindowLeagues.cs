/*
 * Shows the current season's leagues as pages in one horizontal scroll, of which only the pages of
 * one kind are active at a time. OpenWindow builds the pages if need be, shows the qualifying kind
 * and then goes to the wanted page. The kind buttons go through ShowKind, and the dropdowns and
 * the pages' own scroll callbacks end in ChangeTab, which moves the dropdown and the scroll
 * together. A tab number counts from 0 within the shown kind, and currentLeagueType decides which
 * dropdown it is written to.
 */
using GaleFront.Game.Core.Sound;
using GaleFront.Game.Data.Leagues;
using GaleFront.Game.UI.Framework.Scrolling;
using GaleFront.Game.UI.Framework.Windows;

namespace GaleFront.Game.UI.Social.Leagues.Pages;

/// <summary>The season's leagues, a page for each, in two sets: those that are climbed once and those that are fought over every season.</summary>
public sealed partial class WindowLeagues : Window
{
    private const string LeagueKey = "leagueID";

    private readonly ScrollRectTabs scrollController = new();
    private readonly Func<LeagueElement> LeagueItemPrefab = LeagueElement.Build;

    private RectNode tabsContent = null!;
    private Image qualifyingBtnImage = null!, ratingBtnImage = null!;
    private Dropdown qualifyingDropdown = null!, ratingDropdown = null!;
    private LeagueElement[] leagues = [];
    private string currentLeagueType = DataLeague.Qualifying_League;
    private string? builtLanguage;

    public static void Open(int leagueID) => ManagerUtility.WindowManager.OpenWindow<WindowLeagues>(new() { [LeagueKey] = leagueID });

    public override void OpenWindow(int id, Dictionary<string, object>? contentParams, Action? OnClose)
    {
        base.OpenWindow(id, contentParams, OnClose);
        // Removing the handler first leaves one subscription, even if the window is opened again
        // without having been closed.
        scrollController.OnTabChanged -= SetDropdownValue;
        scrollController.OnTabChanged += SetDropdownValue;
        // The pages are kept from one opening to the next and rebuilt when the language has
        // changed. builtLanguage starts as null, so the first opening builds them.
        if (builtLanguage != Lang.currentLanguage)
        {
            (leagues, builtLanguage) = (InitLeagues(), Lang.currentLanguage);
        }

        // League IDs count from 1 and tabs from 0, so league 3 gives tab 2. Without an ID the
        // subtraction yields null and the current tab is kept. It has to be read before
        // ShowQualifyingLeagues, which goes to tab 0.
        var newTab = contentParams.Read<int?>(LeagueKey) - 1 ?? scrollController.CurrentTab;
        ShowQualifyingLeagues();
        ChangeTab(newTab);
    }

    public override void CloseWindow()
    {
        base.CloseWindow();
        scrollController.OnTabChanged -= SetDropdownValue;
    }

    public void ShowQualifyingLeagues() => ShowKind(DataLeague.Qualifying_League);

    public void ShowRatingLeagues() => ShowKind(DataLeague.Rating_League);

    public void OnDropdownChange(int item) => ChangeTab(item);

    public void ChangeTab(int newTab)
    {
        SetDropdownValue(newTab);
        scrollController.ScrollToTab(newTab);
    }

    private void SetDropdownValue(int value) => (currentLeagueType == DataLeague.Rating_League ? ratingDropdown : qualifyingDropdown).Value = value;

    /// <summary>
    /// The value is a step and not a tab number: on tab 2, -1 leads to tab 1.
    /// </summary>
    private void OnLeagueScrollTap(int value) => ChangeTab(scrollController.CurrentTab + value);

    private void ShowKind(string leagueType)
    {
        SoundUtils.PlaySfx(SoundNames.ButtonClick);
        DisplaySpecifiedLeagues(leagueType);
        var isRating = leagueType == DataLeague.Rating_League;
        qualifyingBtnImage.Sprite = ManagerUtility.Sprite.GetSquareButton(!isRating);
        ratingBtnImage.Sprite = ManagerUtility.Sprite.GetSquareButton(isRating);
        // Set before ChangeTab, because SetDropdownValue picks the dropdown by it.
        currentLeagueType = leagueType;

        // The scroll is told too, or its arrows would count on from the other kind's page.
        ChangeTab(0);
        SwitchDropdowns(isRating);
    }

    private void DisplaySpecifiedLeagues(string leagueType)
    {
        foreach (var page in leagues)
        {
            page.SetActive(page.leagueType == leagueType);
        }

        Layouts.Flush();
        // Pages of the other kind stay in the array but are inactive, so only the active ones
        // count as tabs.
        scrollController.SetTabsCount(leagues.Count(page => page.Node.ActiveSelf));
        scrollController.HorizontalPosition = 0;
    }

    private void SwitchDropdowns(bool isRating)
    {
        qualifyingDropdown.SetActive(!isRating);
        ratingDropdown.SetActive(isRating);
    }

    private LeagueElement[] InitLeagues()
    {
        // The old pages go first, or a rebuild would add the new ones behind them. With no current
        // season the array is empty, and so are the scroll and both dropdowns.
        tabsContent.DestroyChildrenNow();
        DataLeague[] leaguesData = [.. DataUtility.Rating.CurrentSeason?.Leagues ?? []];
        InitDropdowns(leaguesData);
        return Array.ConvertAll(leaguesData, league =>
        {
            var page = LeagueItemPrefab().Spawn(tabsContent);
            page.Init(league);
            page.SetScrollCallbacks(OnLeagueScrollTap);
            return page;
        });
    }

    private void InitDropdowns(DataLeague[] leaguesData)
    {
        // A lookup keeps the order of its source, and the pages are spawned in that same order, so
        // an option's index is also its page's tab within the kind. A kind without leagues yields
        // an empty list and no exception.
        var names = leaguesData.ToLookup(league => league.leagueType, league => league.Name);
        qualifyingDropdown.SetOptions(names[LeagueType.Qualifying_League]);
        ratingDropdown.SetOptions(names[LeagueType.Rating_League]);
    }
}
