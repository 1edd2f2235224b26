/*
 * Casts a ray straight down through scaled colliders and checks the order of hits, the layer
 * filter and the distance limit.
 */
namespace GaleFront.Engine.Tests.Collision;

public sealed class PhysicsTests
{
    [Fact]
    public Task A_ray_meets_scaled_shapes_in_order_on_the_chosen_layers() => Isolated.Run(() =>
    {
        new Node("Ground") { Layer = 10 }.Add<GroundCollider>().Spawn();
        new Node("Crate") { LocalPosition = new(0, 2, 0), LocalScale = new(2) }.Add<BoxCollider>().Spawn();
        // Scale applies to centre and radius alike: 60 becomes 6 and 10 becomes 1, so the top is
        // at 7.
        new Node("Flyer") { LocalScale = new(0.1f) }.Add(new SphereCollider { Radius = 10, Center = new(0, 60, 0) }).Spawn();
        new Node("Aside") { LocalPosition = new(3, 5, 0) }.Add<SphereCollider>().Spawn();
        var down = new Ray(new(0, 10, 0), -Vector3.UnitY);

        List<RayHit> hits = [];
        Physics.RaycastAll(down, hits);

        Assert.Equal([("Flyer", 7f), ("Crate", 3f), ("Ground", 0f)], hits.Select(hit => (hit.Node.Name, MathF.Round(hit.Point.Y, 3))));
        Assert.True(Physics.Raycast(down, out var nearest, layers: LayerMask.Of(10)));
        Assert.Equal("Ground", nearest.Node.Name);
        // From height 10 the ray ends at 8, short of the Flyer's top at 7.
        Assert.False(Physics.Raycast(down, out _, maxDistance: 2));
    });
}
