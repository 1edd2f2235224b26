/*
 * Maps uniform random draws to points spread evenly over disc, sphere and ball.
 */
namespace GaleFront.Engine.Core;

/// <summary>Evenly spread random points.</summary>
public static class RandomShapes
{
    public static Vector2 InsideUnitCircle(this Random random)
    {
        var (sin, cos) = MathF.SinCos(random.Range(0, MathF.Tau));
        // The root offsets the growth of area: a draw of 0.25 gives radius 0.5.
        return new Vector2(cos, sin) * MathF.Sqrt(random.NextSingle());
    }

    public static Vector3 OnUnitSphere(this Random random)
    {
        // Sphere bands of equal height have equal area, so y is uniform.
        var y = random.Range(-1, 1);
        var (sin, cos) = MathF.SinCos(random.Range(0, MathF.Tau));
        var ring = MathF.Sqrt(1 - y * y);
        return new Vector3(cos * ring, y, sin * ring);
    }

    public static Vector3 InsideUnitSphere(this Random random) => random.OnUnitSphere() * MathF.Cbrt(random.NextSingle());
}
