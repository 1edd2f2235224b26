/*
 * Checks when routines run, wait and end. A probe hosts them, since a routine belongs to a
 * component, and frames are stepped by hand to bring the waits to their end. Diaries and IsDone
 * show what has run.
 */
namespace GaleFront.Engine.Tests.Core;

public sealed class RoutineTests
{
    [Fact]
    public Task Steps_run_at_once_up_to_the_first_wait_and_nested_steps_join_in() => Isolated.Run(() =>
    {
        List<string> diary = [];
        var routine = Probe.Spawned().StartRoutine(Outer());
        Assert.Equal(["outer", "inner"], diary);

        // Half a second is 30 frames: after 29 nothing has moved, and the next one finishes the
        // inner steps and resumes the outer ones at once.
        Frames.Step(29);
        Assert.Equal(2, diary.Count);
        Frames.Step();
        Assert.Equal(["outer", "inner", "waited", "back"], diary);
        Assert.True(routine.IsDone);

        IEnumerator<Wait> Outer()
        {
            diary.Add("outer");
            yield return Wait.For(Inner());
            diary.Add("back");
        }

        IEnumerator<Wait> Inner()
        {
            diary.Add("inner");
            yield return Wait.Seconds(0.5f);
            diary.Add("waited");
        }
    });

    [Fact]
    public Task Stopped_time_holds_game_waits_but_not_real_ones() => Isolated.Run(() =>
    {
        var probe = Probe.Spawned();
        Clock.TimeScale = 0;
        var (game, real) = (probe.After(1, () => { }), probe.After(Wait.RealSeconds(1), () => { }));

        Frames.Pass(2);

        Assert.Equal((false, true), (game.IsDone, real.IsDone));
    });

    [Fact]
    public Task Routines_end_with_their_node_but_outlive_a_disabled_component() => Isolated.Run(() =>
    {
        List<string> diary = [];
        var (hidden, disabled, stopped) = (Probe.Spawned(), Probe.Spawned(), Probe.Spawned());
        hidden.After(1, () => diary.Add("hidden"));
        disabled.After(1, () => diary.Add("disabled"));
        var stale = stopped.After(1, () => diary.Add("stopped"));

        hidden.SetActive(false);
        // Switching the node on again does not revive the routine that ended with it.
        hidden.SetActive(true);
        disabled.Enabled = false;
        stopped.StopRoutine(stale);
        stopped.After(1, () => diary.Add("successor"));
        // The old handle is already spent, and stopping it again must not hit the successor.
        stopped.StopRoutine(stale);
        Frames.Pass(2);

        Assert.Equal(["disabled", "successor"], diary);
    });
}
