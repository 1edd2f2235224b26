/*
 * Pins down the order in which nodes, components and scenes hear of their life. Probes write their
 * hooks into a shared diary, the test drives App or Frames, and the diary is compared as one
 * string. Its order is therefore the thing under test, and spawning order matters. Where start-up
 * entries would only be noise, the diary is cleared before the steps of interest.
 */
namespace GaleFront.Engine.Tests.Core;

public sealed class LifecycleTests
{
    [Fact]
    public Task A_frame_runs_its_phases_in_order() => Isolated.Run(() =>
    {
        List<string> diary = [];
        var probe = new Node().Add(new Probe("", diary));
        // A component on a node that is not spawned has run no hooks yet.
        Assert.Empty(diary);

        App.On(FramePhase.Pointer, () => diary.Add("pointer"));
        probe.Spawn();
        // Queued before the routine below but expected after it: the phase decides, not the order
        // of the calls.
        probe.After(Wait.EndOfFrame, () => diary.Add("end"));
        probe.After(Wait.Frame, () => diary.Add("routine"));
        // The node still lives through the whole frame; its disabled and destroyed entries come
        // after the end of the frame.
        probe.Node.Destroy();
        // Long enough for two fixed steps but not for three.
        App.Step(0.045f);

        Assert.Equal("created enabled first fixed fixed pointer update routine late end disabled destroyed", string.Join(' ', diary));
        Assert.False(probe.IsAlive());
    });

    [Fact]
    public Task Losing_focus_is_no_pause_and_everything_hears_of_a_quit_before_anything_goes() => Isolated.Run(() =>
    {
        List<string> diary = [];
        new Node().Add(new Probe("a.", diary)).Spawn().Node.KeepAcrossScenes();
        new Node().Add(new Probe("b.", diary)).Spawn();
        diary.Clear();

        App.SetFocus(false);
        // The repeated call changes nothing and must add no second entry.
        App.SetFocus(false);
        App.SetPaused(true);
        App.Shutdown();

        // Both hear of the quit first; then b goes before a, which was kept across scenes.
        Assert.Equal("a.unfocused b.unfocused a.paused b.paused a.quit b.quit b.disabled b.destroyed a.disabled a.destroyed", string.Join(' ', diary));
    });

    [Fact]
    public Task A_scene_is_wholly_created_before_its_notice_and_first_frames() => Isolated.Run(() =>
    {
        List<string> diary = [];
        Scenes.Register("Yard", scene =>
        {
            // Runs inside the first created hook, when all three probes must already be found.
            scene.Add(new Probe("a.", diary, "created", _ => Assert.Equal(3, Scenes.FindAll<Probe>().Count)));
            // Switching itself off while being created spares it the enabled and first hooks.
            scene.Add(new Probe("shy.", diary, "created", probe => probe.SetActive(false)));
            scene.Add(new Probe("b.", diary));
        });
        Scenes.Loaded += (scene, _) => diary.Add(scene.Name);

        Scenes.Load("Yard");
        Frames.Step();

        Assert.Equal("a.created a.enabled shy.created b.created b.enabled Yard a.first b.first", string.Join(' ', diary.Take(8)));
    });

    [Fact]
    public Task A_held_load_waits_and_then_spares_only_kept_nodes() => Isolated.Run(() =>
    {
        var (kept, lost) = (Probe.Spawned(), Probe.Spawned());
        kept.Node.KeepAcrossScenes();
        Scenes.Register("Next", _ => { });

        var load = Scenes.Load("Next");
        load.AllowActivation = false;
        // However many frames pass, a held load stays at ReadyProgress and the old scene lives on.
        Frames.Step(3);
        Assert.Equal((SceneOperation.ReadyProgress, false, true), (load.Progress, load.IsDone, lost.IsAlive()));

        load.AllowActivation = true;
        Frames.Step();
        Assert.Equal((true, true, false, "Next"), (load.IsDone, kept.IsAlive(), lost.IsAlive(), Scenes.Active.Name));
    });

    [Fact]
    public Task A_throwing_hook_is_logged_and_the_frame_goes_on() => Isolated.Run(() =>
    {
        List<string> diary = [];
        new Node().Add(new Probe("bad.", diary, "update", _ => throw new InvalidOperationException("jammed"))).Spawn();
        // Spawned after the bad probe, so its update shows that the loop went on past the
        // exception.
        new Node().Add(new Probe("good.", diary)).Spawn();

        Frames.Step();

        ErrorWatch.Expect("jammed");
        Assert.Contains("good.update", diary);
    });

    [Fact]
    public Task A_child_switched_off_and_on_with_its_parent_starts_once_and_updates_once() => Isolated.Run(() =>
    {
        List<string> diary = [];
        var parent = new Node().Spawn();
        var probe = parent.AddChild("Child").Add(new Probe("", diary));
        Frames.Step();
        diary.Clear();

        parent.SetActive(false);
        Assert.Equal((true, false), (probe.Node.ActiveSelf, probe.Node.ActiveInHierarchy));
        parent.SetActive(true);
        // Too short for a fixed step to fall due, hence no fixed entry below.
        App.Step(0.001f);
        App.Shutdown();

        Assert.Equal("disabled enabled update late quit disabled destroyed", string.Join(' ', diary));
    });

    [Fact]
    public Task Reparenting_keeps_the_world_pose_or_the_local_one() => Isolated.Run(() =>
    {
        var parent = new Node { LocalPosition = new(10, 0, 0), LocalEulerAngles = new(0, 90, 0), LocalScale = new(2) };
        var (staying, carried) = (new Node { LocalPosition = new(0, 0, 1) }, new Node { LocalPosition = new(0, 0, 1) });

        staying.SetParent(parent);
        carried.SetParent(parent, keepWorldPose: false);

        Assert.Equal(0, Vector3.Distance(new(0, 0, 1), staying.Position), 1e-3f);
        // A turn of nearly 360 degrees rounds to 360, which the remainder brings back to 0.
        Assert.Equal((Vector3.One, 0f), (staying.WorldScale, MathF.Round(staying.EulerAngles.Y) % 360));
        // The local offset of 1 along Z is doubled by the scale and turned onto X by 90 degrees:
        // 10 + 2 = 12.
        Assert.Equal(0, Vector3.Distance(new(12, 0, 0), carried.Position), 1e-3f);
    });
}
