/*
 * Checks what reaches the graphics device for outlines and solid particles. Models are spawned
 * first, then Look adds a camera, draws one frame and returns the pass that a recording device was
 * given. The assertions read the points, indices and batches of that pass, so no real graphics
 * device is needed.
 */
using GaleFront.Engine.Rendering;
using GaleFront.Engine.Rendering.Drawing;

namespace GaleFront.Engine.Tests.Rendering;

public sealed class DrawListTests
{
    [Theory]
    [InlineData(1)]
    [InlineData(-1)]
    public Task Ink_rings_the_far_side_of_large_solids_and_stays_out_of_the_ground(int mirror) => Isolated.Run(() =>
    {
        // The tiny box at 3 and the rock at -3, which has no ink line, would break the range of X
        // below if they were outlined.
        const string Crate = "ink\nnode Crate\n  box 1 1 1 at 0 0.5 0\n  box 0.03 0.03 0.03 at 3 0.5 0";
        var crate = Models.Parse("crate", Crate).Build().Spawn();
        // A negative scale reverses the winding of the triangles, and the ink must still lie on
        // the far faces.
        crate.LocalScale = new Vector3(mirror, 1, 1);
        Models.Parse("rock", "box 1 1 1 at -3 0.5 0").Build().Spawn();

        var ink = Look().Ink;

        // The viewer sees the top and the front, which leaves four faces.
        Assert.Equal(4 * 2 * 3, ink.Indices.Length);
        Assert.All(ink.Points.ToArray(), point => Assert.InRange(MathF.Abs(point.X), 0.51f, 0.56f));
        Assert.All(ink.Points.ToArray(), point => Assert.True(point.Y > 0, $"{point} is under the ground"));
    });

    [Fact]
    public Task Ink_stays_behind_a_thin_plate_on_a_stage_below_the_world() => Isolated.Run(() =>
    {
        Models.Parse("sign", "ink\nbox 1 1 0.01 at 0 -5 5").Build().Spawn();

        // The back of the plate is at 5.005, so the nearest ink must begin behind it.
        Assert.InRange(Look().Ink.Points.ToArray().Min(point => point.Z), 5.05f, 5.3f);
    });

    [Fact]
    public Task Solid_particles_are_one_batch_and_come_to_rest_on_the_ground() => Isolated.Run(() =>
    {
        const string Chips = "part chip\n  box 1 1 1\nparticles Chips at 0 1 0\n  solid chip burst 5 size 0.5 spread 10 30 speed 2 force 0 -15 0 bounce 0.3 life 9";
        App.IsDrawing = true;
        Models.Parse("blast", Chips).Build().Spawn();
        Frames.Pass(3);

        var meshes = Look().Meshes;

        Assert.Equal(5, Assert.Single(meshes.Batches.ToArray()).Count);
        // Half of a chip's side of 0.5 is 0.25, the height of its centre when it lies flat.
        Assert.All(meshes.Instances.ToArray(), chip => Assert.InRange(chip.World.Translation.Y, 0.05f, 0.25f));
    });

    /// <summary>
    /// Call it once, after spawning the models, as it adds a camera of its own. The camera stands
    /// 20 up and 20 back and looks down at 45 degrees, straight at the origin.
    /// </summary>
    private static CameraPass Look()
    {
        new Node("Camera") { LocalPosition = new(0, 20, -20), LocalEulerAngles = new(45, 0, 0) }.Spawn().Add(new Camera { FieldOfView = 30 });
        var device = new Recorder();
        (App.IsDrawing, Graphics.Device) = (true, device);
        Graphics.DrawFrame();
        return device.Pass!;
    }

    private sealed class Recorder : IGraphicsDevice
    {
        public CameraPass? Pass { get; private set; }

        /// <summary>
        /// Takes the first pass, so a camera must exist when the frame is drawn.
        /// </summary>
        public void Draw(Frame frame, RenderTexture? target) => Pass = frame.Passes[0];

        public byte[] ReadPixels(RenderTexture texture) => [];
    }
}
