/*
 * Checks the window that shows one page per league: which page it opens on, how pages turn, and
 * what cards, chests and texts they carry. The window is reached from a pin on the map or through
 * MainWindow, and PageShown then picks the page in the middle of the screen. Page turns are
 * animated, so every look at a page comes after a pause. The map stays alive behind the window,
 * and one test makes sure that the wheel does not reach it.
 */
using System.Text.RegularExpressions;
using GaleFront.Game.UI.Cards.Widgets;
using GaleFront.Game.UI.Progress.Chests.Hints;
using GaleFront.Game.UI.Social.Leagues.Map;
using GaleFront.Game.UI.Social.Leagues.Pages;

namespace GaleFront.Game.Tests.UI.Social;

public sealed class LeaguesWindowTests
{
    [Fact]
    public Task Pin_opens_its_league_and_arrows_swipes_and_lists_turn_the_pages() => TestGame.Run(game =>
    {
        LeagueMapTests.Settle(game);
        // Brings the second league's pin onto the screen; the pause lets the map stop before the
        // pin is tapped.
        game.Drag(new Vector2(1200, 800), new Vector2(600, 800));
        game.Pass(1);
        game.Tap(LeagueMapTests.Pin(2, 1));
        Expect(2);

        Tap("LeftScrollBtn", 1);
        // Already on the first page, so the arrow must do nothing.
        Tap("LeftScrollBtn", 1);
        game.Drag(new Vector2(1400, 400), new Vector2(600, 400));
        Expect(2);
        game.Tap("QualifyingDropdown");
        // Options count from 0, so Option5 is the sixth league. It is the last of the qualifying
        // pages, and the right arrow does not go on to the seventh.
        Tap("Option5", 6);
        Tap("RightScrollBtn", 6);
        Tap("QualifyingButton", 1);

        game.Tap("QualifyingDropdown");
        Tap("Option4", 5);
        // The rating pages begin with the seventh league, and the left arrow does not lead back
        // from there to the sixth.
        Tap("RatingButton", 7);
        Tap("LeftScrollBtn", 7);
        Tap("RightScrollBtn", 8);

        game.PressBack();
        game.WaitForHome();
        MainWindow.Instance!.OpenLeaguesWindow(8);
        // Although league 8 was asked for, the window opens on the last qualifying page.
        Expect(6);

        void Tap(string widget, int league)
        {
            game.Tap(widget);
            Expect(league);
        }

        // Waits out the page turn, then checks that the dropdown names the same league as the
        // page, since the two are separate widgets.
        void Expect(int league)
        {
            game.Pass(1);
            var shown = PageShown(game).leagueInfo;
            Assert.Equal((league, shown.Name), (shown.ID, game.Visible<Dropdown>().Single().Caption.Text));
        }
    });

    [Theory]
    [InlineData("en")]
    [InlineData("ru")]
    public Task Page_shows_what_its_league_brings(string language) => TestGame.Run(new TestGameOptions { Language = language }, game =>
    {
        game.WaitForHome();
        MainWindow.Instance!.OpenLeaguesWindow(2);
        game.Pass(1);
        var page = PageShown(game);

        // 30 orens and three tenths more.
        Assert.Superset(new HashSet<string> { "300-599", "(х20):39" }, Texts());
        Assert.Equal(page.leagueInfo.CardsPoolSid, page.GetAllInChildren<CardItem>().Select(card => card.sid));
        Assert.Empty(page.GetAllInChildren<LeagueChestInfo>());
        Assert.Empty(game.OverflowingLabels().Select(label => label.Text));

        game.TapAndRest("RatingButton");
        // The button turned to another page, so the variable must be set again. Texts captures the
        // variable and therefore reads the new page from here on.
        page = PageShown(game);
        Assert.Equal(page.leagueInfo.ChestsPoolData.Count, page.GetAllInChildren<LeagueChestInfo>().Count);
        Assert.Contains(Texts(), text => text.EndsWith("−150"));
        Assert.False(game.IsShown("CardsBtn"));
        Assert.Empty(game.OverflowingLabels().Select(label => label.Text));

        HashSet<string> Texts() => [.. page.GetAllInChildren<Label>().Select(label => label.Text)];
    });

    [Fact]
    public Task Pages_follow_a_switch_of_the_language() => TestGame.Run(game =>
    {
        game.WaitForHome();
        // Opened once before the switch, so that pages exist whose texts were made in the old
        // language.
        MainWindow.Instance!.OpenLeaguesWindow(1);
        game.PressBack();
        game.OpenSettings("LanguageDropdown", "Option1");
        game.PressBack();

        MainWindow.Instance.OpenLeaguesWindow(3);
        game.Pass(1);
        Assert.Equal(3, PageShown(game).leagueInfo.ID);
        var window = ManagerUtility.WindowManager.GetOpenWindow<WindowLeagues>()!;
        // Hidden pages are searched too. Two Latin letters in a row count as a leftover of the old
        // language, while a single one is allowed.
        Assert.DoesNotContain(window.GetAllInChildren<Label>(includeInactive: true), label => Regex.IsMatch(label.Text ?? "", "[A-Za-z]{2}"));
    });

    [Fact]
    public Task Cards_and_chests_tell_more_on_a_tap() => TestGame.Run(game =>
    {
        game.WaitForHome();
        MainWindow.Instance!.OpenLeaguesWindow(3);
        game.Pass(1);
        var card = PageShown(game).GetAllInChildren<CardItem>()[1];
        game.Tap(card);
        game.Pass(1);
        Assert.Equal(card.sid, game.Visible<CardItem>().Single().sid);

        game.PressBack();
        game.TapAndRest("ChestsBtn");
        Assert.Equal(3, PageShown(game).leagueInfo.ID);
        // The point is remembered because every tap must hit the same spot: the first opens the
        // chest's tip, the second closes it. No tip window at all counts as closed.
        var chest = game.PointOf(game.Find("LeagueChestInfo"));
        foreach (var isOpen in new[] { true, false })
        {
            game.Tap(chest);
            game.Pass(1);
            Assert.Equal(isOpen, Scenes.Find<WindowChestInfo>()?.holderObject.ActiveInHierarchy ?? false);
        }

        // Neither the wheel nor the chest's tip reaches past the window.
        var zoom = GlobalMapCamera.Instance!.CurrentZoom;
        game.Wheel(Screen.Size / 2, 3);
        Assert.Equal(zoom, GlobalMapCamera.Instance.CurrentZoom);
        game.Tap(chest);
        game.Pass(1);
        Assert.True(game.IsShown("WindowChestInfo/HolderObject"));
        game.PressBack();
        Assert.False(game.IsShown("WindowChestInfo/HolderObject"));
    });

    /// <summary>
    /// Neighbouring pages can be visible as well, so the one centred to within a pixel is taken. In
    /// the middle of a turn there is none and Single throws; callers therefore wait first.
    /// </summary>
    private static LeagueElement PageShown(TestGame game) => game.Visible<LeagueElement>().Single(page => MathF.Abs(page.Node.Position.X - Screen.Width / 2f) < 1);
}
