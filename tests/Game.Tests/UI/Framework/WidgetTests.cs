/*
 * Checks animated and screen-bound widgets without a running game: tweens, the button shine, help
 * slides, a tracker, a drawer, a map pin and the screen fitters. Tests either sample a tween
 * directly or spawn the widget and pass frames, with UiDriver for taps and drags. Local functions
 * such as After and Pull perform one gesture, wait for the movement to end and return the visible
 * state, so successive assertions continue from one another.
 */
namespace GaleFront.Game.Tests.UI;

public sealed class WidgetTests
{
    [Fact]
    public Task An_alpha_tween_leaves_new_children_alone_until_it_is_told() => Isolated.Run(() =>
    {
        var (early, late) = (Kit.Label().Hidden(), Kit.Image(Color.Red));
        var fade = Kit.Box(early).As(new TweenAlphaUI { from = 0.25f, to = 0.5f, _childInclude = true });
        // The first reset makes the tween gather its children. The image added afterwards is not
        // in that cache and keeps its alpha of 1 until ResetCache has the children gathered again.
        fade.ResetToBeginning();
        fade.Holding(late).ResetToEnd();
        Assert.Equal((0.5f, 1), (early.Alpha, late.Alpha));

        fade.ResetCache();
        fade.ResetToBeginning();
        Assert.Equal(Color.Red.WithAlpha(0.25f), late.Color);
    });

    /// <summary>
    /// The path is 100 up and 300 to the right, 400 in all. A factor of 0.5 is therefore 200 along
    /// it: the whole rise and 100 across, not the middle point of the list. Facing up is 0 degrees,
    /// facing right 270.
    /// </summary>
    [Theory]
    [InlineData(0.125f, 0, 50, 0)]
    [InlineData(0.5f, 100, 100, 270)]
    [InlineData(1, 300, 100, 270)]
    public Task A_path_is_walked_by_length(float factor, float x, float y, float degrees) => Isolated.Run(() =>
    {
        var tween = Kit.Box().As(new TweenWaypointFollowUI { path = [new(0, 0), new(0, 100), new(300, 100)], RotateToTarget = true });
        // The path is taken over when the tween is attached, so replacing the list afterwards must
        // not change the walk.
        tween.path = [new(9, 9)];
        tween.Sample(factor, isFinished: false);

        Assert.Equal(0, Vector2.Distance(new(x, y), tween.RectNode.AnchoredPosition), 0.01f);
        Assert.Equal(degrees, tween.Node.EulerAngles.Z, 0.1f);
    });

    [Fact]
    public Task A_fill_and_a_single_run_of_pictures_end_where_they_should() => Isolated.Run(() =>
    {
        var image = Kit.Image(Color.White);
        Sprite[] pictures = [new("a", Vector2.One), new("b", Vector2.One)];
        image.With(new TweenImageFill { image = image, from = 1, to = 0.25f, playOnAwake = true })
            .With(new ImageAnimator { spritesList = [.. pictures], LoopAnimation = false }).Spawn();
        Frames.Pass(1);

        // Without looping the animation stops on its last picture, and the fill stops at its end
        // value rather than returning to 1.
        Assert.Equal((0.25f, "b"), (image.FillAmount, image.Sprite?.Name));
    });

    [Fact]
    public Task The_button_shine_still_sweeps_after_the_button_was_hidden() => Isolated.Run(() =>
    {
        var effect = BattleButtonSlidingEffect.Build(400).Spawn();
        Frames.Pass(0.5f);
        // Hidden and shown again within one frame, in the middle of its running time; the effect
        // must start over by itself.
        effect.SetActive(false);
        effect.SetActive(true);

        var sweeps = 0;
        // The loop's last part stores whether the highlight was lit before the next frame, so a
        // sweep is counted on the change from dark to lit and not for the frames it lasts.
        for (var (frame, lit) = (0, false); frame < 300; frame++, lit = effect.highlight.Highlight > 0)
        {
            Frames.Step();
            sweeps += !lit && effect.highlight.Highlight > 0 ? 1 : 0;
        }

        Assert.Equal(2, sweeps);
    });

    [Fact]
    public Task Help_arrows_show_only_where_there_is_a_slide_to_go_to() => Isolated.Run(() =>
    {
        var ui = new UiDriver();
        var help = InfoHolder.Build("", Kit.Label("one"), Kit.Label("two"), Kit.Label("three"));
        Kit.Canvas(0, help).Spawn();
        help.Show();

        // A tap on the faded arrow at either end changes nothing: the first slide stays, and so
        // does the third below.
        Assert.Equal(("one", 0, 1), After("PreviousButton"));
        Assert.Equal(("two", 1, 1), After("NextButton"));
        Assert.Equal(("three", 1, 0), After("NextButton"));
        Assert.Equal(("three", 1, 0), After("NextButton"));

        help.Node.Root.SetActive(false);
        // Switching off a parent does not by itself clear a child's own active flag, so the help
        // has to close itself when it is hidden.
        Assert.False(help.active || help.Node.ActiveSelf);

        (string, float, float) After(string arrow)
        {
            ui.Tap(arrow);
            Frames.Pass(0.5f);
            return (ui.Texts().Single(), ui.Find("PreviousButton").Require<Image>().Alpha, ui.Find("NextButton").Require<Image>().Alpha);
        }
    });

    [Fact]
    public Task A_tracked_widget_follows_hides_comes_back_and_lets_go_of_the_dead() => Isolated.Run(() =>
    {
        // Centred on (960, 540) with a half height of 540, the camera makes one world unit equal
        // to one pixel of a 1920 by 1080 screen, so the positions below can be read as pixels.
        new Node { Tag = Camera.MainTag, LocalPosition = new(960, 540, -10) }.Add(new Camera { Orthographic = true, OrthographicSize = 540 }).Spawn();
        var target = new Node { LocalPosition = new(300, 270, 0) }.Spawn();
        var item = Kit.Widget<TrackItem>(item => [Kit.Box().Into(out item.holder)]).At(Anchor.BottomLeft);
        (item.rectTransform, item.trackVerticalOffset, item.changeScale, item.maxScale) = (item.RectNode, 30, true, 2);
        Kit.Canvas(0, item).Spawn();

        item.StartTracking(target);
        Assert.Equal(0, Vector2.Distance(new(300, 300), item.RectNode.AnchoredPosition), 0.1f);
        // The target's height of 270 is a quarter of 1080, and 1.75 lies a quarter of the way from
        // the largest scale of 2 down to 1.
        Assert.Equal(1.75f, item.Node.LocalScale.X, 0.001f);

        // 2000 is just beyond the right edge at 1920 and 2900 far beyond it. With 1900 the target
        // is back in view, and the holder must be shown again.
        foreach (var (x, mode) in new[] { (2000, TrackItem.TrackMode.Offscreen), (2900, TrackItem.TrackMode.FarOffScreen), (1900, TrackItem.TrackMode.Update) })
        {
            target.Position = new(x, 270, 0);
            Frames.Step(10);
            Assert.Equal((mode, mode == TrackItem.TrackMode.Update), (item.currentTrackMode, item.holder.ActiveSelf));
        }

        target.DestroyNow();
        Frames.Step();
        Assert.False(item.tracking);
    });

    [Fact]
    public Task A_drawer_opens_on_a_tap_and_falls_back_from_a_short_pull() => Isolated.Run(() =>
    {
        var (ui, shut) = (new UiDriver(), 0);
        // The event is static and counts the times the drawer ends up shut: after the short pull
        // and after the tap that closes it, but not on opening.
        RolloutWindow.OnReleased += () => shut++;
        var drawer = RolloutWindow.Build("", Kit.Label("inside"), 800, 500);
        Kit.Canvas(0, drawer).Spawn();
        Frames.Step();

        Assert.Equal((false, 1), Pull(150));
        Assert.Equal((true, 1), Pull(300));
        Assert.Equal((false, 2), Pull(0));
        Assert.Equal((true, 2), Pull(0));

        // No frame is passed afterwards, so the text must be gone and the handle back at the
        // bottom edge at once.
        drawer.CloseImmediately();
        Assert.Equal((0, 0), (ui.Texts().Count, ui.Find("Handle").WorldRect.Y));

        (bool, int) Pull(float height)
        {
            ui.Drag("Handle", new(0, height));
            Frames.Pass(1);
            return (ui.Texts().Contains("inside"), shut);
        }
    });

    [Fact]
    public Task A_map_pin_is_not_tapped_by_a_drag() => Isolated.Run(() =>
    {
        var (ui, taps) = (new UiDriver(), new List<int>());
        var pin = Kit.Box().Blocking().As(new NoDragButton());
        // The box behind the pin records -1, so a drag that fell through to it would show up in
        // the list.
        Kit.Canvas(0, Kit.Box(pin).OnTap(() => taps.Add(-1))).Spawn();
        var distance = 0;
        pin.OnClick += () => taps.Add(distance);

        foreach (var next in (int[])[19, 21, 0])
        {
            // The distance is assigned while the argument is built, before the drag starts, so the
            // click handler records the current one. 19 still counts as a tap, 21 does not.
            ui.Drag(nameof(NoDragButton), new(distance = next, 0));
        }

        Assert.Equal([19, 0], taps);
    });

    /// <summary>
    /// In the last case the width is matched: 1920 units for 1024 pixels makes the height 768 *
    /// 1920 / 1024 = 1440. The wider screens match the height of 1080 instead, and a ratio of 2
    /// does not yet bring the wall's ratio down to 1.
    /// </summary>
    [Theory]
    [InlineData(2340, 1080, 1, 2340, 1080, 1)]
    [InlineData(2160, 1080, 1, 2160, 1080, 3)]
    [InlineData(1024, 768, 0, 1920, 1440, 3)]
    public Task Fitters_follow_the_shape_of_the_screen(int width, int height, float match, float pageWidth, float pageHeight, float ratio) => Isolated.Run(() =>
    {
        // Starting from another shape makes sure that the fitters react to the later change of
        // size, not just to the size at spawning.
        Screen.Resize(3000, 1000);
        var page = Kit.Box().Size(1920, 1080).With(new LayoutElementCorrector());
        var wall = Kit.Widget(new AspectFitter()).With(new AspectRatioFitterController());
        var canvas = Kit.Canvas(0, page, wall).With(new CanvasScalerFitter()).Spawn();
        Screen.Resize(width, height);

        Assert.Equal((match, ratio), (canvas.Require<CanvasScaler>().Match, wall.Ratio));
        Assert.Equal(0, Vector2.Distance(new(pageWidth, pageHeight), page.RectNode.Size), 0.01f);
    });
}
