/*
 * Turns a keyword and its numbers into a Shape, a function that makes the faces once the modifiers
 * are known. The shapes build a list of rings, which Stack or Walls joins with quads, Stack also
 * closing the ends. Rings of one shape need equal corner counts, because corners are joined by
 * index, and the order of the rings decides which way the faces turn. Face drops corners that
 * coincide, so tips need no special case.
 */
namespace GaleFront.Engine.Modelling;

/// <summary>The solids that models are made of, as flat faces around the origin. Most are rings of corners stacked along y.</summary>
internal static class Shapes
{
    public delegate IEnumerable<Vector3[]> Shape(Modifiers modifiers);

    /// <summary>Reads a shape's own numbers; null if the keyword names no shape.</summary>
    public static Shape? Read(string keyword, Outline.Reader words) => keyword switch
    {
        "box" => Box(words.Vector3()),
        "cylinder" => Cylinder(words.Number(), words.Number()),
        "cone" => Cone(words.Number(), words.Number()),
        "sphere" => Arc(words.Number(), fromLatitude: -90),
        "dome" => Arc(words.Number(), fromLatitude: 0),
        "torus" => Torus(words.Number(), words.Number()),
        "lathe" => Lathe(Points(words, atLeast: 2)),
        "extrude" => Extrusion(words.Number(), Points(words, atLeast: 3)),
        "beam" => Beam(words.Number(), words.Vector3(), words.Vector3()),
        _ => null,
    };

    private static Vector2[] Points(Outline.Reader words, int atLeast)
    {
        List<Vector2> points = [];
        // Points may be parted by bars or simply follow one another; until there are enough,
        // another is read whatever comes next.
        while (words.Take("|") || words.HasNumber || points.Count < atLeast)
        {
            points.Add(words.Vector2());
        }

        return [.. points];
    }

    private static Shape Box(Vector3 size) => modifiers =>
    {
        var half = size / 2;
        // Capped at 95 % of the smallest half size, so x, y and z stay above zero: a box of 2, 1,
        // 1 allows at most 0.475.
        var bevel = MathF.Min(modifiers.Bevel, 0.95f * MathF.Min(half.X, MathF.Min(half.Y, half.Z)));
        var (x, y, z) = (half.X - bevel, half.Y - bevel, half.Z - bevel);
        // The outermost rings have no reach, so with a bevel their eight corners coincide in
        // pairs; they keep eight so that Walls can match them, and Face then drops the doubles.
        Vector3[][] rings = bevel > 0 ? [Ring(-half.Y, 0), Ring(-y, bevel), Ring(y, bevel), Ring(half.Y, 0)] : [Ring(-y, 0), Ring(y, 0)];
        return Stack(Tapered(rings, size.Y, modifiers));

        Vector3[] Ring(float height, float reach) => bevel > 0
            ?
            [
                new(x, height, z + reach), new(x + reach, height, z), new(x + reach, height, -z), new(x, height, -z - reach),
                new(-x, height, -z - reach), new(-x - reach, height, -z), new(-x - reach, height, z), new(-x, height, z + reach),
            ]
            : [new(x, height, z), new(x, height, -z), new(-x, height, -z), new(-x, height, z)];
    };

    private static Shape Cylinder(float radius, float height) => modifiers =>
    {
        var (y, bevel) = (height / 2, MathF.Min(modifiers.Bevel, 0.95f * MathF.Min(radius, height / 2)));
        Vector2[] profile = bevel > 0
            ? [new(radius - bevel, -y), new(radius, bevel - y), new(radius, y - bevel), new(radius - bevel, y)]
            : [new(radius, -y), new(radius, y)];
        return Stack(Tapered(Revolve(profile, modifiers.Sides), height, modifiers));
    };

    private static Shape Cone(float radius, float height) => modifiers =>
        Stack(Tapered(Revolve([new(radius, -height / 2), new(0, height / 2)], modifiers.Sides), height, modifiers));

    private static Shape Arc(float radius, float fromLatitude) => modifiers =>
    {
        // Bands are about as tall as the sides are wide: 8 sides give a sphere 4 bands and a dome
        // 2.
        var bands = Math.Max(2, Maths.CeilToInt(modifiers.Sides * (90 - fromLatitude) / 360));
        var latitudes = Enumerable.Range(0, bands + 1).Select(band => float.Lerp(fromLatitude, 90, (float)band / bands));
        return Stack(Revolve([.. latitudes.Select(latitude => OnCircle(latitude / 360) * radius)], modifiers.Sides));
    };

    private static Shape Torus(float radius, float thickness) => modifiers =>
    {
        const int Bands = 6;
        // Band 6 lands on band 0 and closes the tube, so Walls is enough and no ends are needed.
        var profile = Enumerable.Range(0, Bands + 1).Select(band => new Vector2(radius, 0) + OnCircle((float)band / Bands) * thickness);
        return Walls(Revolve([.. profile], modifiers.Sides));
    };

    private static Shape Lathe(Vector2[] profile) => modifiers => Stack(Revolve(profile, modifiers.Sides));

    private static Shape Beam(float radius, Vector3 from, Vector3 to) => modifiers =>
    {
        // The right-hand turn acts first: it tips the cylinder from y to +z, which Look then
        // points along the beam. Taper and lean are applied before that, so the top is the end at
        // "to".
        var turn = Rotations.Look(to - from) * Rotations.Euler(90, 0, 0);
        return Cylinder(radius, Vector3.Distance(from, to))(modifiers)
            .Select(face => Array.ConvertAll(face, corner => turn.Apply(corner) + (from + to) / 2));
    };

    /// <summary>An outline seen from the side, as (z, y), drawn out along x.</summary>
    private static Shape Extrusion(float width, Vector2[] points) => modifiers =>
    {
        var outline = Polygons.Anticlockwise(points);
        var (x, bevel) = (width / 2, MathF.Min(modifiers.Bevel, width * 0.45f));
        var cap = Polygons.Inset(outline, bevel);
        Vector3[][] rings = bevel > 0
            ? [Ring(cap, x), Ring(outline, x - bevel), Ring(outline, bevel - x), Ring(cap, -x)]
            : [Ring(outline, x), Ring(outline, -x)];
        // The outline may be concave, so the ends are cut into triangles; one end is reversed so
        // that the two face opposite ways.
        var ends = Polygons.Triangulate(cap).SelectMany(triangle => new[] { Ring(triangle, -x), Ring([.. Enumerable.Reverse(triangle)], x) });
        return Walls(rings).Concat(ends);

        static Vector3[] Ring(Vector2[] corners, float side) => Array.ConvertAll(corners, corner => new Vector3(side, corner.Y, corner.X));
    };

    /// <summary>
    /// CosPi and SinPi are exact at quarter turns, so the corners at a sphere's pole truly
    /// coincide.
    /// </summary>
    private static Vector2 OnCircle(float turns) => new(float.CosPi(turns * 2), float.SinPi(turns * 2));

    /// <summary>Each (radius, y) becomes a ring, with a flat side towards +z.</summary>
    private static Vector3[][] Revolve(Vector2[] profile, int sides) => Array.ConvertAll(profile, point =>
        Enumerable.Range(0, sides).Select(side => OnCircle((side + 0.5f) / sides) * point.X).Select(p => new Vector3(p.Y, point.Y, p.X)).ToArray());

    private static Vector3[][] Tapered(Vector3[][] rings, float height, Modifiers modifiers) => Array.ConvertAll(rings, ring =>
        Array.ConvertAll(ring, corner =>
        {
            // Runs from 0 at the bottom to 1 at the top, so a taper of 0.5 makes the middle three
            // quarters as wide.
            var rise = corner.Y / height + 0.5f;
            var flat = corner.XZ() * Vector2.Lerp(Vector2.One, modifiers.Taper, rise) + modifiers.Lean * rise;
            return new Vector3(flat.X, corner.Y, flat.Y);
        }));

    /// <summary>
    /// The first ring is reversed to face away from the last. Ends that shrink to a point, as on a
    /// cone, have too few corners and are left out.
    /// </summary>
    private static IEnumerable<Vector3[]> Stack(Vector3[][] rings) =>
        Walls(rings).Concat(new[] { Face(Enumerable.Reverse(rings[0])), Face(rings[^1]) }.Where(face => face.Length >= 3));

    /// <summary>
    /// Each pair of rings gives one quad per corner, a triangle where two of its corners coincide,
    /// and nothing where a side lies wholly on the axis.
    /// </summary>
    private static IEnumerable<Vector3[]> Walls(Vector3[][] rings) =>
        from pair in rings.Zip(rings.Skip(1))
        from i in Enumerable.Range(0, pair.First.Length)
        let next = (i + 1) % pair.First.Length
        let face = Face([pair.First[i], pair.First[next], pair.Second[next], pair.Second[i]])
        where face.Length >= 3
        select face;

    /// <summary>Corners that coincide, as at a cone's tip, count once.</summary>
    private static Vector3[] Face(IEnumerable<Vector3> corners) => [.. corners.Distinct()];
}
