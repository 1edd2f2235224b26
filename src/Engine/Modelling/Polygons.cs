/*
 * Prepares the side outlines that Shapes extrudes: Anticlockwise settles the direction first,
 * because Inset and Triangulate both take the left of each side as the inside.
 */
namespace GaleFront.Engine.Modelling;

/// <summary>Work on flat outlines that may be concave but do not cross themselves.</summary>
internal static class Polygons
{
    public static Vector2[] Anticlockwise(Vector2[] outline) =>
        outline.Select((corner, i) => Vector2.Cross(corner, outline[(i + 1) % outline.Length])).Sum() >= 0 ? outline : [.. Enumerable.Reverse(outline)];

    /// <summary>Moves each side of an anticlockwise outline inwards.</summary>
    public static Vector2[] Inset(Vector2[] outline, float distance) =>
    [
        .. outline.Select((corner, i) =>
        {
            var before = Inwards(corner - outline[(i + outline.Length - 1) % outline.Length]);
            var after = Inwards(outline[(i + 1) % outline.Length] - corner);
            // At a square corner the divisor is 1 and the corner moves the full distance along
            // both normals; the floor of 0.3 keeps sharp spikes from shooting far.
            return corner + (before + after) * (distance / MathF.Max(0.3f, 1 + Vector2.Dot(before, after)));
        }),
    ];

    /// <summary>Cuts an anticlockwise outline into triangles, one protruding corner at a time.</summary>
    public static IEnumerable<Vector2[]> Triangulate(Vector2[] outline)
    {
        var left = outline.ToList();
        while (left.Count >= 3)
        {
            // Without an ear the default 0 is cut, so the loop still ends: n corners give n - 2
            // triangles.
            var ear = Enumerable.Range(0, left.Count).FirstOrDefault(i => IsEar(Corner(i)));
            yield return Corner(ear);
            left.RemoveAt(ear);
        }

        Vector2[] Corner(int i) => [left[(i + left.Count - 1) % left.Count], left[i], left[(i + 1) % left.Count]];

        // Except compares by value, so other corners at the same place as one of the triangle's do
        // not block it.
        bool IsEar(Vector2[] t) => Side(t[0], t[1], t[2]) > 0
            && !left.Except(t).Any(p => Side(t[0], t[1], p) >= 0 && Side(t[1], t[2], p) >= 0 && Side(t[2], t[0], p) >= 0);
    }

    private static float Side(Vector2 from, Vector2 to, Vector2 point) => Vector2.Cross(to - from, point - from);

    private static Vector2 Inwards(Vector2 along) => new Vector2(-along.Y, along.X).Normalized();
}
