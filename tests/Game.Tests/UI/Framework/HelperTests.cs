namespace GaleFront.Game.Tests.UI;

/// <summary>The small components that a template can carry, each of which works alone.</summary>
public sealed class HelperTests
{
    [Fact]
    public Task Begin_reuses_a_tween_and_jumps_when_given_no_time() => Isolated.Run(() =>
    {
        var box = Kit.Box().Size(10, 10).Spawn();
        var tween = TweenRectUI.Begin(box.Node, 1, new Rect(100, 50, 30, 20));
        tween.Sample(0.5f, isFinished: false);
        Assert.Equal(new Rect(50, 25, 20, 15), tween.value);

        Assert.Same(tween, TweenRectUI.Begin(box.Node, 0, new Rect(1, 2, 3, 4)));
        Assert.Equal((new Vector2(1, 2), new Vector2(3, 4), false), (box.RectNode.AnchoredPosition, box.RectNode.Size, tween.Enabled));
    });

    [Fact]
    public Task The_space_key_plays_the_tweens_below_and_removes_a_node_that_has_none() => Isolated.Run(() =>
    {
        var (slide, sprite) = (new TweenPositionUI { Duration = 0.2f }, new SpriteRenderer());
        var holder = Kit.Box(Kit.Box().With(slide).With(new CorrectBackgroundTween())).With(new PlayTweensOnSpace { childInclude = true }).Spawn();
        holder.Node.AddChild("Sprite").Add(sprite).With(new TweenAlphaSprite { to = 0.25f, Duration = 0.2f });
        var idle = Kit.Box().With(new PlayTweensOnSpace()).Spawn();
        new UiDriver().PressKey(Key.Space);
        Frames.Pass(0.5f);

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
        TestUpdater.Instance.AddUpdateListener(listeners[3]);
        Frames.Step();

        Assert.Equal("adc", calls);
    });

    private sealed class Listener(Action update) : IUpdateComponent
    {
        public void OnUpdate() => update();
    }
}
