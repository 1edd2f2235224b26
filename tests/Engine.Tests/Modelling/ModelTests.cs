/*
 * Builds models from their text form and checks their geometry, animation and particles.
 * Models.Parse reads the source under a name, Build makes a node tree and Spawn brings it to life,
 * after which Frames.Pass moves time on. Shapes are judged from the merged mesh alone, without
 * being spawned.
 */
namespace GaleFront.Engine.Tests.Modelling;

public sealed class ModelTests
{
    /// <summary>
    /// Fire lasts one second, in which the barrel slides 2 back, with Bang halfway. Both fades are
    /// 0, so no blending disturbs the positions that are compared.
    /// </summary>
    private const string Gun = """
        animator gun
        node Barrel at 0 1 0
          box 1 1 1
        clip Fire 1
          Barrel move linear 0 0 0 0 | 1 0 0 -2
          event 0.5 Bang
        states gun
          state Idle
            to Fire when Shoot and Loaded fade 0
          state Fire
            to Idle end fade 0
        """;

    /// <summary>The signed volume is right only if the solid is closed and every face points outwards.</summary>
    [Theory]
    [InlineData("box 1 2 3", 6)]
    [InlineData("box 2 2 2 bevel 0.1", 7.885)]
    [InlineData("box 1 1 1 at 3 0 0 mirror x repeat 2 0 0 5", 4)]
    [InlineData("cylinder 1 2 sides 4", 4)]
    [InlineData("cone 1 3 sides 4", 2)]
    [InlineData("sphere 1 sides 48", 4.159)]
    [InlineData("torus 2 1 sides 4", 20.785)]
    [InlineData("beam 1 0 0 0 3 0 4 sides 4", 10)]
    [InlineData("extrude 2 0 0 | 0 2 | 1 2 | 1 1 | 2 1 | 2 0", 6)]
    [InlineData("node Wing at 2 0 0 turn 0 30 0 mirror x\n  box 1 1 1", 2)]
    public Task Shapes_are_closed_solids(string source, double volume) => Isolated.Run(() =>
    {
        var mesh = Models.Parse("solid", source).Merged;
        // Moves the solid off the origin. Faces in a plane through the origin add nothing to the
        // sum, so a missing one there would go unnoticed; a closed solid keeps its volume wherever
        // it stands.
        var (corners, sum) = (mesh.Indices.ToArray().Select(i => mesh.Vertices[i].Position + new Vector3(1, 2, 3)), 0.0);
        foreach (var triangle in corners.Chunk(3))
        {
            // Signed volume of the tetrahedron between the origin and the triangle; a face turned
            // inwards counts with the wrong sign.
            sum += Vector3.Dot(triangle[0], Vector3.Cross(triangle[1], triangle[2])) / 6;
        }

        Assert.Equal(volume, sum, 0.01);
    });

    [Fact]
    public Task A_mistake_is_reported_with_its_place() => Isolated.Run(() =>
    {
        var error = Assert.Throws<FormatException>(() => Models.Parse("cart", "node Hull\n  box 1 1 1 stel"));
        Assert.StartsWith("cart.model:2: \"stel\"", error.Message);
    });

    [Fact]
    public Task A_trigger_waits_for_its_transition_and_is_used_once() => Isolated.Run(() =>
    {
        App.IsDrawing = true;
        var gun = Models.Parse("gun", Gun).Build().Spawn();
        var animator = gun.Require<Animator>();
        List<string> events = [];
        animator.EventReached += events.Add;

        animator.SetTrigger("Shoot");
        // Shoot alone is not enough, and the trigger must stay set until Loaded allows the
        // transition.
        Frames.Pass(1);
        Assert.Equal("Idle", animator.StateName);

        animator.SetBool("Loaded", true);
        Frames.Pass(0.75f);
        // Three quarters of the way to -2 is -1.5, added to the barrel's own place at height 1.
        Assert.Equal(0, Vector3.Distance(new(0, 1, -1.5f), gun.Find("Barrel")!.Position), 1e-3f);

        // Time enough to return to Idle and fire again. Loaded is still true, so a trigger that
        // was not used up would give a second Bang.
        Frames.Pass(3);
        Assert.Equal(["Bang"], events);
        Assert.Equal(("Idle", new Vector3(0, 1, 0)), (animator.StateName, gun.Find("Barrel")!.Position));
    });

    [Fact]
    public Task A_throwing_event_handler_holds_up_no_other_animator() => Isolated.Run(() =>
    {
        var (jammed, sound) = (Firing(), Firing());
        List<int> frames = [];
        jammed.EventReached += _ =>
        {
            frames.Add(Clock.Frame);
            throw new InvalidOperationException("jammed");
        };
        sound.EventReached += _ => frames.Add(Clock.Frame);

        Frames.Pass(4);
        ErrorWatch.Expect("jammed");
        // Exactly two entries with the same frame number: both handlers ran once, in the same
        // frame, despite the exception.
        Assert.Equal([frames[0], frames[0]], frames);

        static Animator Firing()
        {
            var animator = Models.Parse("gun", Gun).Build().Spawn().Require<Animator>();
            animator.SetBool("Loaded", true);
            animator.SetTrigger("Shoot");
            return animator;
        }
    });

    [Fact]
    public Task Stopped_particles_run_out() => Isolated.Run(() =>
    {
        App.IsDrawing = true;
        var smoke = Models.Parse("fire", "particles Smoke\n  burst 3 rate 10 duration 9 life 2").Build().Spawn().GetInChildren<ParticleEmitter>()!;

        // The burst of 3 and ten more at 10 a second make 13; the extra 0.05 keeps clear of the
        // moment when the tenth appears.
        Frames.Pass(1.05f);
        smoke.Stop();
        Frames.Pass(0.5f);
        Assert.Equal(13, smoke.ParticleCount);

        // Now 3.55 seconds in, when even the youngest, born at about 1 second, has outlived its 2.
        Frames.Pass(2);
        Assert.Equal(0, smoke.ParticleCount);
    });
}
