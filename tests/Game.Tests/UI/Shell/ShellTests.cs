/*
 * Tests what surrounds the game's windows: menu buttons and their locks, toasts, the touch
 * blocker, badges, tutorial gating and the download that holds up the fight button. Toasts,
 * blocker and window manager are reached through shared instances, so state left by one step is
 * seen by the next. The tests that need an unfinished tutorial skip the usual wait for the menu
 * and go through StartTutorial, which has to alter the server's replies before the menu is built.
 */
using System.Text.RegularExpressions;
using GaleFront.Game.Tests.Net;
using GaleFront.Game.Tutorial;
using GaleFront.Game.UI.Framework.Locks;
using GaleFront.Game.UI.Home;
using GaleFront.Game.UI.Social.Leagues.Promotion;

namespace GaleFront.Game.Tests.UI.Shell;

public sealed class ShellTests
{
    private static SystemMessage Toast => SystemMessage.Instance;

    [Fact]
    public Task The_clans_button_alone_is_locked_and_its_toast_leaves_the_screen_as_it_was() => TestGame.Run(game =>
    {
        game.Pass(0.5f);
        var shell = MainWindow.Instance!;
        // Single fails on a second locked button as well as on none, which covers the "alone" of
        // the test's name.
        Assert.Same(shell.clansButton, Assert.Single(game.Visible<LeftMenuButton>(), button => button.isLocked));

        game.Tap(shell.clansButton);
        Assert.Equal(TextTranslate.GetTextByPath(SystemMessage.ComingSoonText), Toast.Text);
        Assert.True(shell.mapButton.IsLit);
        Assert.Equal(LeftMenuButtonType.Map, ManagerUtility.WindowManager.currentOpenedWindow!.ButtonType);
    });

    [Fact]
    public Task A_toast_points_at_the_touch_from_inside_the_screen_and_takes_its_shade_with_it() => TestGame.Run(game =>
    {
        // Two points close to the screen's edges and one near the middle, as the edges are where
        // the toast would spill out if it simply followed the touch.
        foreach (var point in new Vector2[] { new(60, 1070), new(960, 500), new(1860, 10) })
        {
            game.MoveTo(point, 1);
            Toast.LockedWarning("This one is locked until much later");
            game.Step();
            var (body, arrow) = (game.Find("Toast").WorldRect, game.Find("ArrowRect").WorldRect);
            // The body must fit in 1920 by 1080 without covering the touched point, while the
            // arrow stays within one unit of it horizontally.
            Assert.True(body is { X: >= 0, Y: >= 0, XMax: <= 1920, YMax: <= 1080 } && !body.Contains(point), $"{body} for {point}");
            Assert.Equal(point.X, arrow.Center.X, 1f);
        }

        var pressed = 0;
        Toast.Show("Decide", 2, () => pressed++, "Do it");
        game.Tap("ActionButton");
        // The press removes the button at once, but the shade goes on blocking the menu until the
        // toast has gone, as the check after two seconds shows.
        Assert.Equal((1, false, false), (pressed, game.IsShown("ActionButton"), game.CanTap("CardsButton")));
        game.Pass(2);
        Assert.Equal(("", true), (Toast.Text, game.CanTap("CardsButton")));
    });

    [Fact]
    public Task The_blocker_swallows_touches_does_not_nest_and_speaks_after_a_second() => TestGame.Run(game =>
    {
        game.Pass(2);
        WindowManager.BlockEnable();
        game.Pass(0.8f);
        WindowManager.BlockDisable();
        // Switching off and on restarts the delay. The second enable must neither restart it nor
        // require a second disable.
        WindowManager.BlockEnable();
        WindowManager.BlockEnable();
        game.Pass(0.8f);
        // 1.6 seconds have passed in all but only 0.8 since the restart, so the text is still
        // hidden. Another 0.4 makes 1.2 and brings it up.
        Assert.Equal((false, false), (game.CanTap("CardsButton"), game.IsShown("BlockActivityWindow/Text")));
        game.Pass(0.4f);
        Assert.True(game.IsShown("BlockActivityWindow/Text"));

        // One disable is enough to undo both enables.
        WindowManager.BlockDisable();
        Assert.True(game.CanTap("CardsButton"));
    });

    [Fact]
    public Task The_cards_badge_counts_the_cards_not_yet_seen() => TestGame.Run(game =>
    {
        const int newCard = 675;
        var button = MainWindow.Instance!.cardsDeckButton;
        // The account may already have unseen cards, so the test checks the change and not a fixed
        // count.
        var before = button.Notifications;
        // The doubled braces are filled in, so the reply reads {"sbonus": {"675": 1} }.
        Wire.Answer(new ChangeOnlineStatusResponse(OnlineStatusType.Online), $$"""{"sbonus": {"{{newCard}}": 1} }""");
        Assert.Equal(before + 1, button.Notifications);

        Wire.User.UpdateViewedCards(newCard);
        Assert.Equal(before, button.Notifications);
    });

    [Fact]
    public Task A_tutorial_lock_holds_its_button_until_its_step_and_a_coming_soon_lock_for_good() => TestGame.Run(new TestGameOptions { WaitForMenu = false }, game =>
    {
        // The proxy must outlive the test body, because it goes on rewriting replies until it is
        // disposed.
        using var proxy = StartTutorial(game, out var tutorial);
        Assert.False(Scenes.CanLoad("Map_Desert_Oasis"));
        Assert.False(game.IsShown("StoreButton"));

        var presses = 0;
        // Both buttons raise the same counter, so the final 1 shows that Stepped got through and
        // Soon did not.
        Kit.Canvas(Canvases.WindowsOrder, Kit.Row(
            Kit.Button("", ButtonStyle.Good, () => presses++).Named("Stepped").With(new TutorialStepButtonLocker(12, "velmar:attention")),
            Kit.Button("", ButtonStyle.Good, () => presses++).Named("Soon").With(new ComingSoonButtonLocker()))).Spawn();
        tutorial.JumpTo(11);
        game.Tap("Stepped");
        Assert.Equal((0, "Attention!", true), (presses, Toast.Text, game.IsShown("StoreButton")));

        tutorial.JumpTo(12);
        game.Tap("Stepped");
        game.Tap("Soon");
        Assert.Equal(1, presses);
    });

    [Fact]
    public Task A_lock_for_some_steps_opens_for_good_at_the_first_while_the_others_keep_their_reasons() => TestGame.Run(new TestGameOptions { WaitForMenu = false }, game =>
    {
        using var proxy = StartTutorial(game, out var tutorial);
        var pressed = new List<string>();
        Component[] locks =
        [
            new TutorialSpecificStepsButtonLocker(12), new RatingButtonLocker(), new ReplaysButtonLocker(), new SkinsButtonLocker(), new HistoryButtonLocker(),
        ];
        // With attaches each lock to a button of its own, which logs the lock's type name when a
        // press gets through.
        Kit.Canvas(Canvases.WindowsOrder, Kit.Row([.. locks.Select(Guarded)])).Spawn();
        var (training, soon) = (TextTranslate.GetTextByPath("flash:1570199387383"), TextTranslate.GetTextByPath(SystemMessage.ComingSoonText));

        tutorial.JumpTo(11);
        var buttons = Array.ConvertAll(locks, held => held.Node);
        // Each button is tapped while the sequence is being compared. The empty text of the first
        // does not mean it is open: it holds the press silently, which is why the log is checked
        // too.
        Assert.Equal(["", training, soon, soon, soon], buttons.Select(ReasonOf));
        Assert.Empty(pressed);

        // Step 12 opens the first lock, and moving on to 13 shows that it stays open once its step
        // is over.
        tutorial.JumpTo(12);
        tutorial.JumpTo(13);
        Assert.Equal(["", training, soon, soon, soon], buttons.Select(ReasonOf));
        Assert.Equal([nameof(TutorialSpecificStepsButtonLocker)], pressed);

        Component Guarded(Component held) => Kit.Button("", ButtonStyle.Good, () => pressed.Add(held.GetType().Name)).Width(200).With(held);

        string ReasonOf(Node button)
        {
            // Clears the text left by the previous tap, which would otherwise be read as this
            // button's reason.
            Toast.HideInstantly();
            game.Tap(button);
            return Toast.Text;
        }
    });

    [Fact]
    public Task The_tutorial_gives_back_what_it_hid_step_by_step() => TestGame.Run(new TestGameOptions { WaitForMenu = false }, game =>
    {
        using var proxy = StartTutorial(game, out var tutorial);
        var (store, surface) = (Kit.Box().With(new StoreTutorialBlocker()), Kit.Image(Color.White).Blocking().With(new TutorialRaycastBlocker()));
        Kit.Canvas(0, store, surface).Spawn();
        var deck = game.OpenDeck();
        // The fields are store box active, surface taking touches, gold button shown and current
        // deck. At step 10 all are held back, 16 returns the surface, 17 the store and the choice
        // of deck; the gold button stays hidden throughout.
        Assert.Equal((false, false, false, 0), At(10));
        Assert.Equal((false, true, false, 0), At(16));
        Assert.Equal((true, true, false, 1), At(17));

        (bool, bool, bool, int) At(int step)
        {
            tutorial.JumpTo(step);
            // Tries to switch to deck 1 each time; while the tutorial forbids it, the current deck
            // remains 0.
            game.PickDeck(1);
            return (store.Node.ActiveSelf, surface.RaycastTarget, game.IsShown("BuyGoldButton"), deck.currentDeck);
        }
    });

    [Fact]
    public Task A_locked_feature_shows_one_message_at_a_time() => TestGame.Run(game =>
    {
        var feature = new LockedFeatureUI(() => Kit.Label("Not yet").Node, time: 1);
        feature.ShowMessage();
        // Repeated while the first message is still up, so it must not add a second label.
        feature.ShowMessage();
        Assert.Single(game.Texts(), "Not yet");

        // Outlasts the message's one second, after which the feature has to be able to show it
        // again.
        game.Pass(1.2f);
        Assert.DoesNotContain("Not yet", game.Texts());
        feature.ShowMessage();
        Assert.Contains("Not yet", game.Texts());
    });

    [Fact]
    public Task A_download_holds_the_fight_button_until_the_menu_is_built_anew() => TestGame.Run(game =>
    {
        game.WaitForHome();
        // Kept so that the test can question this very window during the download and later see
        // that it was destroyed.
        var home = game.Visible<WindowBattle>()[0];
        ManagerUtility.EventManager.Event(new LeagueReachedEventData(reachedLeagueId: 1));
        // Reaching the league opens this window, and the download is awaited only once it has been
        // closed.
        ManagerUtility.WindowManager.GetOpenWindow<WindowLeagueReached>()!.CloseWindow();
        game.WaitUntil("the download", () => ManagerUtility.Bundles.downloadingBundles);
        // The fight button is held in both phases, but the toast differs: one text while
        // downloading, another when only the finishing tap is missing.
        Assert.Equal((TextTranslate.GetTextByPath("flash:1589875897508"), false), News());
        game.WaitUntil("its end", () => game.CanTap("FinishLoadingButton"));
        Assert.Equal((TextTranslate.GetTextByPath("flash:1589895012508"), false), News());

        game.Tap("FinishLoadingButton");
        // Pressing fight before the old menu has gone could hit the button that is still held.
        game.WaitUntil("the old menu to go", () => home.IsDestroyed);
        game.PressFight();

        (string, bool) News()
        {
            home.OpenGlobalMap();
            return (Toast.Text, home.fightButton.Require<Button>().Interactable);
        }
    });

    /// <summary>
    /// Returns the proxy for the caller to dispose of, and hands out the tutorial so that a test
    /// can jump between steps.
    /// </summary>
    private static Core.FaultyProxy StartTutorial(TestGame game, out TutorialManager tutorial)
    {
        tutorial = TestTutorial.Idle();
        // Makes each reply that carries a tutorial object report it as unfinished at step 0. It
        // has to be in place before the wait for the menu. The lazy match ends at the first
        // closing brace, so it suits an object with no nested ones.
        var proxy = new Core.FaultyProxy(game) { Rewrite = reply => Regex.Replace(reply, "\"tutorial\":{.*?}", "\"tutorial\":{\"finished\":0,\"step\":0}") };
        game.WaitForMenu();
        game.Pass(0.5f);
        return proxy;
    }
}
