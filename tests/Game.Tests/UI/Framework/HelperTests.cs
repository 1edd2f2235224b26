/*
 * Checks small interface components singly, without a running game. A test builds a few nodes with
 * Kit inside Isolated.Run, spawns them, moves time with Frames or sends input through UiDriver,
 * and then compares what the components left behind. Since much of the behaviour happens in
 * frames, the assertions depend on how much time was passed before them. The private Listener at
 * the end turns a delegate into an update component, so that the order of calls can be written
 * down as a string.
 */
using GaleFront.Game.UI.Account.Linking;
using GaleFront.Game.UI.Cards.Widgets;

namespace GaleFront.Game.Tests.UI;

/// <summary>The small components that a template can carry, each of which works alone.</summary>
public sealed class HelperTests
{
    [Fact]
    public Task Begin_reuses_a_tween_and_jumps_when_given_no_time() => Isolated.Run(() =>
    {
        var box = Kit.Box().Size(10, 10).Spawn();
        var tween = TweenRectUI.Begin(box.Node, 1, new Rect(100, 50, 30, 20));
        // Half way from the box's own rectangle (0, 0, 10, 10) to the target gives (50, 25) for
        // the place and (20, 15) for the size.
        tween.Sample(0.5f, isFinished: false);
        Assert.Equal(new Rect(50, 25, 20, 15), tween.value);

        // With no time to run, the target must be in force as soon as Begin returns, so no frame
        // is passed before the check and the tween is already disabled.
        Assert.Same(tween, TweenRectUI.Begin(box.Node, 0, new Rect(1, 2, 3, 4)));
        Assert.Equal((new Vector2(1, 2), new Vector2(3, 4), false), (box.RectNode.AnchoredPosition, box.RectNode.Size, tween.Enabled));
    });

    [Fact]
    public Task The_space_key_plays_the_tweens_below_and_removes_a_node_that_has_none() => Isolated.Run(() =>
    {
        var (slide, sprite) = (new TweenPositionUI { Duration = 0.2f }, new SpriteRenderer());
        // The slide sits on an inner box and the sprite on a child node, so childInclude is what
        // lets the holder reach them both.
        var holder = Kit.Box(Kit.Box().With(slide).With(new CorrectBackgroundTween())).With(new PlayTweensOnSpace { childInclude = true }).Spawn();
        holder.Node.AddChild("Sprite").Add(sprite).With(new TweenAlphaSprite { to = 0.25f, Duration = 0.2f });
        var idle = Kit.Box().With(new PlayTweensOnSpace()).Spawn();
        new UiDriver().PressKey(Key.Space);
        Frames.Pass(0.5f);

        // The test sets no target for the slide. It is expected to end one screen width to the
        // left with CorrectBackgroundTween on the same node.
        Assert.Equal((new Vector2(-Screen.Width, 0), 0.25f, true), (slide.value, sprite.Alpha, idle.IsDestroyed));
    });

    [Fact]
    public Task A_cover_fades_and_goes_and_a_lent_shine_comes_home() => Isolated.Run(() =>
    {
        var (cover, shine, borrower) = (Fade.Build(1), Kit.Box().With(new ButtonShine()), Kit.Box());
        var home = Kit.Box(cover, shine, borrower).Spawn();
        shine.Node.SetParent(borrower.Node);
        Frames.Pass(0.5f);
        Assert.InRange(cover.GetInChildren<Image>()!.Alpha, 0.1f, 0.9f);

        // Hiding the borrower would hide the shine beneath it as well, so the shine has to return
        // to its first parent to stay active.
        borrower.SetActive(false);
        Frames.Pass(0.8f);
        Assert.Equal((true, home.Node, true), (cover.IsDestroyed, shine.Node.Parent, shine.IsActiveAndEnabled));
    });

    [Fact]
    public Task Switches_report_their_direction_and_show_one_group_or_the_other() => Isolated.Run(() =>
    {
        var (on, off, selector) = (Kit.Label("on/nline").With(new TextUpdater()), Kit.Label("off"), Selector.Build(Kit.Box()));
        var toggle = new TogleItem { onObjects = [on.Node], offObjects = [off.Node] };
        selector.OnClick += direction => toggle.On = direction > 0;
        Kit.Canvas(0, Kit.Column(on, off, selector).With(toggle)).Spawn();
        var player = new UiDriver();
        Frames.Step();
        Assert.Equal(["off"], player.Texts());

        player.Tap("RightButton");
        Frames.Step(2);
        // The raw text holds "/n", which has to come out as a real line break once TextUpdater has
        // run.
        Assert.Equal(["on\nline"], player.Texts());
        player.Tap("LeftButton");
        Assert.Equal(["off"], player.Texts());
    });

    [Fact]
    public Task A_listener_takes_the_slot_that_another_has_left() => Isolated.Run(() =>
    {
        var calls = "";
        var listeners = "abcd".Select(name => new Listener(() => calls += name)).ToList();
        new Node("Updater").Add(new TestUpdater()).Spawn();
        listeners[..3].ForEach(TestUpdater.Instance!.AddUpdateListener);
        TestUpdater.Instance.RemoveUpdateListener(listeners[1]);
        // The second slot was emptied just before, so the fourth listener lands between the first
        // and the third: "adc", not "acd".
        TestUpdater.Instance.AddUpdateListener(listeners[3]);
        Frames.Step();

        Assert.Equal("adc", calls);
    });

    [Fact]
    public Task A_bar_hides_by_its_holder_which_an_activator_shows_again_in_the_next_scene() => Isolated.Run(() =>
    {
        var fill = Kit.Image("ui_fill");
        // The bar lives in the persistent scene to outlast the loading. The fill serves as both
        // holder and image, so hiding it leaves the bar's node, and the activator on it, active.
        var bar = Scenes.Persistent.Add(Kit.Box(fill).As(new ProgressBar { progressBarHolder = fill.Node, progressBarImage = fill }));
        var activator = bar.Node.Add(new ObjectActivator { objectToActivateOnLevelLoaded = [fill.Node] });
        Scenes.Register("Next", _ => { });
        bar.Value = 0.25f;

        foreach (var listens in new[] { true, false })
        {
            activator.Enabled = listens;
            // In the second round Enable was not set back to true. The activator showed the fill
            // in the meantime, so the setter must hide it again although false is assigned twice
            // running.
            bar.Enable = false;
            Assert.Equal((false, true, 0.25f), (fill.Node.ActiveSelf, bar.Node.ActiveSelf, fill.FillAmount));
            Scenes.Load("Next");
            Frames.Step(3);
            Assert.Equal(listens, fill.Node.ActiveSelf);
        }
    });

    [Fact]
    public Task The_frame_count_starts_anew_with_each_stretch_of_time() => Isolated.Run(() =>
    {
        var counter = new Node("Fps").Add(new ShowFps { updateInterval = 1 }).Spawn();
        Frames.Pass(0.5f);
        Assert.InRange(counter.frames, 29, 30);
        Frames.Pass(1);
        // After 1.5 seconds an unbroken count would stand near 90. About 30 means that it
        // restarted when the interval of one second was over.
        Assert.InRange(counter.frames, 27, 30);
    });

    [Fact]
    public Task The_button_that_deletes_an_account_takes_itself_away_and_mere_markers_stay() => Isolated.Run(() =>
    {
        var delete = Kit.Label("Delete").With(new DeleteUserButton());
        var marked = Kit.Label("Card").With(new GrayIconForCard()).With(new TweenXCorrector());
        Kit.Canvas(0, Kit.Column(delete, marked)).Spawn();
        Frames.Step();

        Assert.Equal(["Card"], new UiDriver().Texts());
    });

    /// <summary>
    /// Lets a test supply the body of OnUpdate as a lambda.
    /// </summary>
    private sealed class Listener(Action update) : IUpdateComponent
    {
        public void OnUpdate() => update();
    }
}
