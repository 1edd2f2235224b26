/*
 * Examines the layer that the tutorial draws over the game: messages, blocker, hand, focus,
 * markers and the preview of the training battles. Most tests get it from IdleOverlay, which
 * brings the game to the home screen first, and then call the overlay directly. They check both
 * what is shown and its side effects on taps and on Clock.TimeScale. The preview test builds its
 * own widget on a canvas and needs no overlay.
 */
using GaleFront.Game.Tutorial;
using GaleFront.Game.Tutorial.Overlay;
using GaleFront.Game.Tutorial.PassPreview;
using GaleFront.Game.UI.Cards.Deck;
using GaleFront.Game.UI.Home;

namespace GaleFront.Game.Tests.Tutorial;

public sealed class OverlayTests
{
    /// <summary>
    /// Twelve repeats are enough to fill at least two pages, which the paging and scrolling checks
    /// rely on.
    /// </summary>
    private static readonly string LongText = string.Concat(Enumerable.Repeat("Hold the spots, and the big gun does the rest. ", 12));

    [Fact]
    public Task A_second_message_waits_its_turn_and_the_last_gives_back_time_and_the_screen() => TestGame.Run(TestTutorial.Options, game =>
    {
        var overlay = IdleOverlay(game);
        List<string> read = [];
        overlay.ShowMessage("", heroMessage: true, 0, 0, () => read.Add("first"));
        overlay.ShowMessage("", heroMessage: false, 0, 0, () => read.Add("second"));
        // A tap made the moment the message appears does not count as reading it. Nor does a
        // minute of waiting close it, as a show time of 0 sets no limit.
        game.Tap(Screen.Size / 2);
        game.Pass(60);
        Assert.Equal((0, 0), (read.Count, Clock.TimeScale));

        game.Tap(Screen.Size / 2);
        // The second message takes over at once, so time stays stopped between the two.
        Assert.Equal((1, 0), (read.Count, Clock.TimeScale));
        game.ReadMessage();

        Assert.Equal(["first", "second"], read);
        Assert.Equal((1, true), (Clock.TimeScale, game.CanTap(BattleFlow.FightButton)));
    });

    [Fact]
    public Task A_long_text_turns_pages_or_scrolls_and_a_timed_one_closes_unless_it_is_too_early() => TestGame.Run(TestTutorial.Options, game =>
    {
        var overlay = IdleOverlay(game);
        overlay.ShowMessage(LongText, heroMessage: true, 0, 0, null);
        game.Pass(1);
        // Taken after a second, while the box exists. One tap turns one page and the last closes
        // the message, so taps and pages must agree.
        var (pages, taps) = (overlay.CurrentBox!.Text.PageCount, 0);
        for (; overlay.AwaitsReading; taps++)
        {
            game.Tap(overlay.skipDialogueButton);
        }

        Assert.InRange(pages, 2, 4);
        Assert.Equal(pages, taps);

        overlay.ShowMessage(LongText, heroMessage: false, showTime: 20, 0, null);
        var scroll = overlay.CurrentBox!.GetInChildren<ScrollView>()!;
        game.Pass(1);
        // Position 1 is the top and 0 the bottom. The text is at its end after 19 of the 20
        // seconds, and at 20.1 the message has closed.
        Assert.Equal(1, scroll.VerticalPosition, 0.01f);
        game.Pass(18);
        Assert.Equal(0, scroll.VerticalPosition, 0.01f);
        game.Pass(1.1f);
        Assert.False(overlay.AwaitsReading);

        // A show time of 0.2 seconds is too short to be obeyed, so the message stays until it is
        // read.
        overlay.ShowMessage("", heroMessage: false, showTime: 0.2f, 0, null);
        game.Pass(10);
        Assert.True(overlay.AwaitsReading);
    });

    [Fact]
    public Task The_zone_the_hand_and_the_focus_follow_their_widget_and_no_message_covers_it() => TestGame.Run(TestTutorial.Options, game =>
    {
        var overlay = IdleOverlay(game);
        foreach (var (name, width, height) in new[] { ("FightButton", 1024, 768), ("DailyChest", 2560, 1080), ("CardsButton", 1920, 1080) })
        {
            var widget = game.Find(name);
            overlay.LeadTo<WindowBattle>(widget);
            // Clears the focus left by the previous round before it is set on the next widget.
            overlay.FocusManager.Hide();
            overlay.FocusManager.ActivateFocusAreaOnUI(widget, 1.5f * widget.Width);
            // Resized after the zone, hand and focus were set, so that the widget moves away from
            // under them. The two seconds that follow let them catch up.
            Screen.Resize(width, height);
            game.Pass(2);

            Assert.Equal((true, false), (game.CanTap(name), game.CanTap("MapButton") || game.CanTap("ModeInfoButton")));
            Assert.All([overlay.HandPointer.Node, game.Find("FocusHolder")], pointer => Assert.True(Vector2.Distance(pointer.Position.XY(), widget.WorldRect.Center) < 1));

            overlay.ShowMessage("", heroMessage: true, 0, 0, null);
            game.Pass(1);
            Assert.False(overlay.CurrentBox!.Bounds.Overlaps(widget.WorldRect));
            game.ReadMessage();
        }
    });

    [Fact]
    public Task A_bound_hand_shows_only_in_its_window_and_a_notice_can_be_answered_through_the_blocker() => TestGame.Run(TestTutorial.Options, game =>
    {
        var overlay = IdleOverlay(game);
        var hand = overlay.HandPointer;
        hand.ShowPointerInMenu<WindowCardArmy>(Vector2.Zero, playActivity: true);
        Assert.Null(hand.Target);
        game.OpenDeck();
        Assert.True(game.IsShown("HandPointer/SpriteObject"));

        overlay.ShowMessage("", heroMessage: true, 0, 0, null);
        // The notice becomes the top window, which hides the hand because it is bound to the deck
        // window. Closing it brings the hand back, while the tutorial message underneath goes on
        // waiting.
        WindowSimple.BonusIsAlreadyTaken();
        game.Pass(1);
        Assert.False(game.IsShown("HandPointer/SpriteObject"));
        game.TapAndRest("WindowSimple/OkButton");
        Assert.Equal((true, true), (game.IsShown("HandPointer/SpriteObject"), overlay.AwaitsReading));

        game.PressBack();
        game.Tap("TutorialQuestion/OkButton");
        Assert.True(App.QuitRequested);
    });

    [Fact]
    public Task Markers_are_pooled_and_one_whose_target_has_gone_stays_put() => TestGame.Run(TestTutorial.Options, game =>
    {
        var overlay = IdleOverlay(game);
        overlay.SetCanvasAttentionMarkers([Vector2.Zero, Vector2.One, -Vector2.One]);
        List<Node> targets = [Scenes.Active.Add("Doomed"), Scenes.Active.Add("Walker")];
        overlay.SetWorldAttentionMarkers(targets);
        game.Step();
        // A copy, because Points changes with the next step and would otherwise be compared with
        // itself.
        var before = overlay.Markers.Points.ToList();

        targets.ForEach(target => target.Position += Vector3.UnitX);
        // Destroyed after it was moved but before a step ran, so its marker keeps the old place.
        // The other marker follows its target by more than half a unit.
        targets[0].DestroyNow();
        game.Step();

        Assert.Equal([true, false], overlay.Markers.Points.Zip(before, (now, then) => Vector2.Distance(now, then) < 0.5f));
        // Three canvas markers were made first, and the two world markers reuse them.
        Assert.Equal(3, overlay.Markers.Node.Children.Count);
        overlay.HideWorldAttentionMarkers();
        // Hiding also empties the list that was passed in, so a caller who still needs the targets
        // must keep a copy.
        Assert.Equal((0, 0), (targets.Count, overlay.Markers.Points.Count()));
    });

    [Fact]
    public Task The_pass_preview_shows_what_has_changed_and_a_locked_battle_only_says_so() => TestGame.Run(game =>
    {
        // The dictionary is handed to each update and carries the item states from one call to the
        // next.
        var (pass, states, clicks) = (TutorialBattlePass.Build(), new Dictionary<TutorialStep, ItemStateEnum>(), 0);
        Scenes.Active.Add(Kit.Canvas(Canvases.WindowsOrder, pass));
        pass.SetButtonsListener(Count);
        // Setting the listener again replaces the old one; were both kept, one tap would count
        // twice.
        pass.SetButtonsListener(Count);

        Assert.Equal("Passed Active Locked", AnimationsAt(3));
        // Same step, other animations: the states stored by the first call now matter as well as
        // the step number.
        Assert.Equal("ActivePassed ActiveShine Locked", AnimationsAt(3));
        Assert.Equal("ActivePassed Passed Active", AnimationsAt(5));
        Array.ForEach(["Battle1", "Battle3", "Battle4"], game.Tap);
        // Of the three taps one reaches Count, and the last leaves the message about a locked
        // battle.
        Assert.Equal((1, TextTranslate.GetTextByPath(TutorialTexts.BattleLocked)), (clicks, SystemMessage.Instance.Text));

        void Count() => clicks++;

        string AnimationsAt(int step)
        {
            pass.UpdateTutorialBattlePass(step, states);
            game.Pass(1.1f);
            return string.Join(' ', pass.tutorialBattlePassItem.Take(3).Select(item => item.Animation));
        }
    });

    /// <summary>
    /// Gives a test the overlay with the home screen loaded and no message in the way. Idle is
    /// called before StartAt, so it already applies when the step begins.
    /// </summary>
    private static TutorialMessage IdleOverlay(TestGame game)
    {
        TestTutorial.Idle();
        game.StartAt(TutorialStep.WaitToReloadMenuStep);
        game.WaitForHome();
        return TestTutorial.Overlay;
    }
}
