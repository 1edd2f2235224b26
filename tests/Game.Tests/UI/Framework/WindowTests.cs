/*
 * Checks the window manager within a running game: stacking, closing callbacks, windows queued for
 * the menu, dialogs and the main window itself. Tests open windows through the manager and read
 * back the name of the topmost one, with WindowBattle being what remains in the menu when the
 * others are closed. Callbacks add to a list, so the order of closing can be compared as well. The
 * game runs on between steps, so some taps need time to pass first.
 */
using GaleFront.Game.Tests.Net;

namespace GaleFront.Game.Tests.UI.Framework;

public sealed class WindowTests
{
    private static WindowManager Windows => ManagerUtility.WindowManager;

    /// <summary>
    /// Null when no window is open.
    /// </summary>
    private static string? Current => Windows.currentOpenedWindow?.GetType().Name;

    [Fact]
    public Task Windows_stack_and_a_tab_closes_them_all_from_the_top() => TestGame.Run(game =>
    {
        var closed = new List<string>();
        var events = Windows.OpenWindow<WindowEvents>(null, () => closed.Add("events"))!;
        // The window is open already, so this call is ignored together with its callback, and
        // "dropped" must not appear in the list.
        Windows.OpenWindow<WindowEvents>(null, () => closed.Add("dropped"));
        Windows.OpenWindow<WindowWorld>(null, () => closed.Add("world"));
        // A window that is covered by another does not count as open, though it remains in the
        // stack.
        Assert.False(Windows.IsWindowOpen<WindowEvents>());
        Assert.False(game.CanTap("CardsButton"));

        // Asked for again from lower down, it comes to the top without opening anew.
        Windows.OpenWindow<WindowEvents>(null, () => closed.Add("dropped"));
        Assert.Same(events, Windows.currentOpenedWindow);
        // This takes the window off the top without running its callback. It keeps its earlier
        // place beneath WindowWorld, which is why "events" still follows "world" when the tab
        // closes everything.
        Windows.CloseWindow(events, callClose: false);
        Assert.True(Windows.IsWindowOpen<WindowWorld>());

        MainWindow.Instance!.OpenCardsWindow();
        Assert.Equal(["world", "events"], closed);
        Assert.Equal("WindowCardArmy", Current);
        game.Pass(0.5f);
        game.Tap("MapButton");
        Assert.Equal("WindowBattle", Current);
        Assert.Equal((true, false), (MainWindow.Instance.mapButton.IsLit, MainWindow.Instance.cardsDeckButton.IsLit));
    });

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public Task A_close_callback_may_reopen_its_window(bool throughManager) => TestGame.Run(game =>
    {
        var closings = 0;
        // The first close runs the outer callback, which opens the window again with the inner
        // one. The close in progress must not sweep the reopened window away.
        var window = Windows.OpenWindow<WindowEvents>(null, () => Windows.OpenWindow<WindowEvents>(null, () => closings++))!;
        (throughManager ? Windows.CloseCurrentWindow : (Action)window.CloseWindow)();
        Assert.True(Windows.IsWindowOpen<WindowEvents>());

        window.CloseWindow();
        // The second call finds the window closed already and must not run the callback again, so
        // the count stays at 1.
        window.CloseWindow();
        Assert.Equal((1, "WindowBattle"), (closings, Current));
    });

    [Fact]
    public Task Outside_the_menu_windows_lie_over_one_another_and_both_close() => TestGame.Run(game =>
    {
        ManagerUtility.LevelLoader.GoToNoInternetScene();
        game.WaitForScene(LoadedSceneType.NoInternet);
        Windows.OpenWindow<WindowEvents>();
        WindowDescription.ShowDescription("Name", "Text");
        // In the menu the upper window would hide the lower one; in this scene both remain
        // visible, and the back key closes them one by one.
        Assert.Equal(2, game.Visible<Window>().Count);

        game.PressBack();
        Assert.Equal("WindowEvents", Current);
        game.PressBack();
        Assert.Empty(game.Visible<Window>());
    });

    [Fact]
    public Task Queued_windows_follow_one_another_by_type_and_pass_over_one_with_nothing_to_show() => TestGame.Run(game =>
    {
        var closed = new List<string>();
        ManagerUtility.LevelLoader.GoToMenu();
        game.Step();
        // The menu is still loading after a single step, so a window cannot be opened directly and
        // the call returns null. Such windows have to be queued.
        Assert.Null(Windows.OpenWindow<WindowEvents>());
        Windows.OpenWindowOnMenuLoad(WindowType.WindowRateGame);
        Windows.OpenWindowOnMenuLoad(WindowType.WindowLeagueReached, null, () => closed.Add("first"));
        Windows.OpenWindowOnMenuLoad(WindowType.WindowLeagueReached, null, () => closed.Add("second"));
        Windows.OpenWindowOnMenuLoad(WindowType.WindowSeasonReward);
        game.WaitForMenu();

        var shown = new List<string?>();
        for (; Current != "WindowBattle"; game.PressBack())
        {
            shown.Add(Current);
        }

        // The rating window was queued first but comes last, as the type decides the order. Two
        // windows of one type keep the order in which they were queued, and the season reward is
        // skipped without a message.
        Assert.Equal(["WindowLeagueReached", "WindowLeagueReached", "WindowRateGame"], shown);
        Assert.Equal(["first", "second"], closed);
        Assert.Empty(SystemMessage.Instance.Text);
    });

    [Fact]
    public Task The_end_of_a_season_is_announced_once_however_many_updates_repeat_it() => TestGame.Run(game =>
    {
        ManagerUtility.LevelLoader.GoToMenu();
        game.Step();
        var ended = DataUtility.Rating.SeasonsHistory.First(season => !season.IsActive).ID;
        var news = JObject.FromObject(new { user = new { statistic = new { seasonResult = new { seasonID = ended, rating = 900, position = 57 } } } }).ToString();
        game.ApplyState(news);
        game.ApplyState(news);
        game.WaitForMenu();
        // The same news arrives twice during loading and once more in the menu. Closing the two
        // season windows must still lead back to WindowBattle, not to a second announcement.
        game.ApplyState(news);

        Assert.Equal("WindowStartEndSeason", Current);
        game.PressBack();
        Assert.Equal("WindowSeasonRewards", Current);
        Windows.currentOpenedWindow!.CloseWindow();
        Assert.Equal("WindowBattle", Current);
    });

    /// <summary>
    /// Place 57 falls in the range from 51 to 100 and gets its bounds. Place 2 lies between 1 and 3
    /// but stands for itself, and 0, which is in no range, gives zeros.
    /// </summary>
    [Theory]
    [InlineData(2, 2, 2)]
    [InlineData(57, 51, 100)]
    [InlineData(0, 0, 0)]
    public void A_place_shares_the_reward_of_its_range(int place, int upper, int lower) =>
        Assert.Equal((upper, lower), MainWindow.RewardRange(place, [1, 4, 11, 51, 101], [3, 10, 50, 100, 500]));

    [Fact]
    public Task A_dialog_runs_the_action_of_its_button_after_closing_and_none_for_the_back_key() => TestGame.Run(game =>
    {
        var answers = new List<string>();
        foreach (var answer in new Action[] { () => game.Tap("OkButton"), () => game.Tap("CancelButton"), () => game.Tap("CloseButton"), game.PressBack })
        {
            WindowSimple.YesNoDialogue(() => answers.Add($"yes over {Current}"), () => answers.Add("no"), "Title", "Question");
            game.Pass(0.5f);
            Assert.Superset(new HashSet<string> { "Title", "Question", "Yes", "No" }, game.Texts().ToHashSet());
            answer();
        }

        // "yes over WindowBattle" shows that the dialog was gone before its action ran. The close
        // button and the back key add no answer.
        Assert.Equal(["yes over WindowBattle", "no"], answers);

        // With no dialog left, the back key asks whether to quit, and the application must not
        // quit before the answer.
        game.PressBack();
        game.Pass(0.5f);
        Assert.False(App.QuitRequested);
        game.Tap("OkButton");
        Assert.True(App.QuitRequested);
    });

    [Fact]
    public Task A_scene_without_a_shell_gets_one_from_its_opener() => TestGame.Run(game =>
    {
        game.Fight();
        new Node("Opener").Add(new MainWindowOpener()).Spawn();
        game.Pass(0.3f);

        // The opener must both create the shell and make it the manager's current window.
        Assert.Same(MainWindow.Instance, Assert.IsType<MainWindow>(ManagerUtility.WindowManager.currentOpenedWindow));
    });
}
