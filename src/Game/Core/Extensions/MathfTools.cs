namespace GaleFront.Game.Core.Extensions;

/// <summary>The centre of a set of points; the origin when there are none.</summary>
public static class MathfTools
{
    public static Vector3 AverageVectors(IReadOnlyCollection<Vector3> vectors) => vectors.Aggregate(Vector3.Zero, Vector3.Add) / Math.Max(vectors.Count, 1);

    public static Vector2 AverageVectors(IReadOnlyCollection<Vector2> vectors) => vectors.Aggregate(Vector2.Zero, Vector2.Add) / Math.Max(vectors.Count, 1);
}
