/*
 * Finds where a ray enters a box by taking the ray into the node's local space and narrowing one
 * enter-to-leave interval against the box's three pairs of faces.
 */
namespace GaleFront.Engine.Collision;

/// <summary>A box that turns and scales with its node.</summary>
public sealed class BoxCollider : Collider
{
    public Vector3 Size { get; set; } = Vector3.One;

    internal override bool Intersects(Ray ray, out float distance)
    {
        distance = 0;
        if (!Matrix4x4.Invert(Node.LocalToWorld, out var toLocal))
        {
            return false;
        }

        // The local direction keeps its scale, so that distances along it stay world distances.
        var origin = Vector3.Transform(ray.Origin, toLocal) - Center;
        var direction = Vector3.TransformNormal(ray.Direction, toLocal);
        var (enter, leave) = (float.NegativeInfinity, float.PositiveInfinity);
        for (var axis = 0; axis < 3; axis++)
        {
            var half = Size[axis] / 2;
            // A ray parallel to these faces would divide by zero; it misses if it starts beyond
            // them, otherwise this axis sets no limit.
            if (direction[axis] == 0)
            {
                if (MathF.Abs(origin[axis]) > half)
                {
                    return false;
                }

                continue;
            }

            // With half 1, origin -5 and direction 1 this gives 4 and 6; a negative direction
            // swaps them, hence Min and Max below.
            var (a, b) = ((-half - origin[axis]) / direction[axis], (half - origin[axis]) / direction[axis]);
            enter = MathF.Max(enter, MathF.Min(a, b));
            leave = MathF.Min(leave, MathF.Max(a, b));
        }

        distance = enter;
        return enter >= 0 && enter <= leave;
    }
}
