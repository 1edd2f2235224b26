/*
 * Checks position tweens by their value after each quarter of a second. Slide spawns a node with a
 * tween from 0 to 100 over one second, and Quarters steps the app and collects X. Quarters are
 * exact in binary, so the values can be compared without a tolerance.
 */
namespace GaleFront.Engine.Tests.Tweening;

public sealed class TweenTests
{
    [Fact]
    public Task A_run_waits_out_its_delay_and_finishes_once_in_each_direction() => Isolated.Run(() =>
    {
        var finished = 0;
        var tween = Slide(new() { Delay = 0.5f, Curve = Curve.EaseIn, OnFinished = () => finished++ });
        App.Step(0.25f);
        // Still at the node's own 7: a tween that is not enabled writes nothing.
        Assert.Equal(7, tween.Value.X);

        tween.PlayForward();
        // Two quarters of delay at 0, then the square of the time: 0.25 gives 6.25 and 0.75 gives
        // 56.25.
        Assert.Equal([0, 0, 6.25f, 25, 56.25f, 100, 100], Quarters(tween, 7));
        Assert.Equal((1, false), (finished, tween.Enabled));

        tween.PlayReverse();
        // The delay is waited out again at the far end before the way back.
        Assert.Equal([100, 100, 56.25f, 25, 6.25f, 0], Quarters(tween, 6));
        Assert.Equal(2, finished);
    });

    [Theory]
    [InlineData(PlayStyle.Loop, new float[] { 25, 50, 75, 0, 25, 50, 75, 0, 25 })]
    [InlineData(PlayStyle.PingPong, new float[] { 25, 50, 75, 100, 75, 50, 25, 0, 25 })]
    public Task Endless_styles_never_finish(PlayStyle style, float[] expected) => Isolated.Run(() =>
    {
        var tween = Slide(new() { Style = style, Enabled = true, OnFinished = () => Log.Error("finished") });
        Assert.Equal(expected, Quarters(tween, expected.Length));
    });

    [Fact]
    public Task A_finish_handler_may_swap_the_handlers_and_play_back() => Isolated.Run(() =>
    {
        List<string> calls = [];
        var tween = Slide(new() { Enabled = true });
        void Back() => calls.Add("back");
        tween.AddOnFinished(() =>
        {
            calls.Add("there");
            tween.SetOnFinished(Back);
            // Back is set and then added again, yet is expected to be called once. It must also
            // stay silent in the finish that is being handled now.
            tween.AddOnFinished(Back);
            tween.PlayReverse();
        });

        Assert.Equal([25, 50, 75, 100, 75, 50, 25, 0, 0], Quarters(tween, 9));
        Assert.Equal(["there", "back"], calls);
    });

    [Fact]
    public Task Only_real_time_tweens_of_active_nodes_move_while_the_game_stands_still() => Isolated.Run(() =>
    {
        TweenPosition[] tweens = [Slide(new() { Enabled = true }), Slide(new() { Enabled = true, RealTime = false }), Slide(new() { Enabled = true })];
        // Its node is off, so it stands still although it runs on real time like the first.
        tweens[2].SetActive(false);
        Clock.TimeScale = 0;
        App.Step(0.25f);
        Assert.Equal([0.25f, 0, 0], tweens.Select(tween => tween.Factor));

        tweens[2].SetActive(true);
        // It begins with its first quarter and does not catch up on the time it was off.
        Assert.Equal([25], Quarters(tweens[2], 1));
    });

    [Fact]
    public Task Begin_reuses_the_tween_and_starts_from_where_the_node_is() => Isolated.Run(() =>
    {
        var tween = Slide(new() { Enabled = true });
        Quarters(tween, 2);

        Assert.Same(tween, TweenPosition.Begin(tween.Node, 0.5f, new(10, 0, 0)));
        // From 50, where two quarters have brought it, to 10 in half a second: 30 is halfway.
        Assert.Equal([30, 10], Quarters(tween, 2));

        // A duration of zero arrives at once, without a step, and leaves the tween disabled.
        TweenPosition.Begin(tween.Node, 0, new(-5, 0, 0));
        Assert.Equal((-5, false), (tween.Value.X, tween.Enabled));
    });

    /// <summary>
    /// Overwrites the target and duration of the tween passed in. The node starts at 7, a value off
    /// the tween's path, to show whether the tween has written yet.
    /// </summary>
    private static TweenPosition Slide(TweenPosition tween)
    {
        (tween.To, tween.Duration) = (new(100, 0, 0), 1);
        return new Node { LocalPosition = new(7, 0, 0) }.Add(tween).Spawn();
    }

    private static float[] Quarters(TweenPosition tween, int count) =>
    [
        .. Enumerable.Range(0, count).Select(_ =>
        {
            App.Step(0.25f);
            return tween.Value.X;
        }),
    ];
}
