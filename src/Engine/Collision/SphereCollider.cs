/*
 * Intersects a ray with a ball in world space, by a projection that holds only for a ray direction
 * of length one.
 */
namespace GaleFront.Engine.Collision;

/// <summary>A ball that grows with the largest of its node's scales.</summary>
public sealed class SphereCollider : Collider
{
    public float Radius { get; set; } = 0.5f;

    internal override bool Intersects(Ray ray, out float distance)
    {
        var scale = Vector3.Abs(Node.WorldScale);
        var radius = Radius * MathF.Max(scale.X, MathF.Max(scale.Y, scale.Z));
        var toCenter = Node.TransformPoint(Center) - ray.Origin;
        var along = Vector3.Dot(toCenter, ray.Direction);
        // Radius 5 and a centre 3 off the ray give 25 - 9 = 16, so entry lies 4 before the closest
        // point.
        var halfChordSquared = radius * radius - (toCenter.LengthSquared() - along * along);
        distance = along - MathF.Sqrt(MathF.Max(halfChordSquared, 0));
        return halfChordSquared >= 0 && distance >= 0;
    }
}
