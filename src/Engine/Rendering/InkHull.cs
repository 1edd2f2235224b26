namespace GaleFront.Engine.Rendering;

/// <summary>
/// A mesh made ready for outlining: its separate solids from the largest to the smallest, so that rivets and buttons are left out by
/// stopping early, and for each corner the way in which it swells.
/// </summary>
internal sealed class InkHull
{
    public InkHull(Silhouette shape)
    {
        var (source, outwards) = (shape.Points.ToArray(), OutwardsOf(shape));
        var solidOf = SolidsOf(shape);
        var solids = shape.Indices.ToArray().GroupBy(index => solidOf[index])
            .Select(corners => (Corners: corners, Size: corners.Aggregate(Box3.Empty, (box, index) => box.With(source[index])).Size.Length()))
            .OrderByDescending(solid => solid.Size);

        var places = new OrderedDictionary<int, int>();
        List<int> indices = [];
        List<Solid> ends = [];
        foreach (var (corners, size) in solids)
        {
            foreach (var index in corners)
            {
                places.TryAdd(index, places.Count);
                indices.Add(places[index]);
            }

            ends.Add(new Solid(size, places.Count, indices.Count));
        }

        Corners = [.. places.Keys.Select(index => (source[index], outwards[index]))];
        Indices = [.. indices];
        Solids = [.. ends];
    }

    public (Vector3 Point, Vector3 Outwards)[] Corners { get; }

    public int[] Indices { get; }

    private Solid[] Solids { get; }

    /// <summary>How many of the corners and indices belong to solids of at least this size.</summary>
    public (int Corners, int Indices) DownTo(float size)
    {
        var kept = 0;
        while (kept < Solids.Length && Solids[kept].Size >= size)
        {
            kept++;
        }

        return kept == 0 ? default : (Solids[kept - 1].CornersEnd, Solids[kept - 1].IndicesEnd);
    }

    /// <summary>For each point, the one that stands for all that it is joined to.</summary>
    private static int[] SolidsOf(Silhouette shape)
    {
        var joinedTo = Enumerable.Range(0, shape.Points.Length).ToArray();
        for (var i = 0; i < shape.Indices.Length; i++)
        {
            joinedTo[Root(shape.Indices[i])] = Root(shape.Indices[i - i % 3]);
        }

        return Array.ConvertAll(joinedTo, Root);

        int Root(int point)
        {
            while (joinedTo[point] != point)
            {
                point = joinedTo[point];
            }

            return point;
        }
    }

    // Each face counts by its angle at the corner, so that how it was cut into triangles does not matter.
    private static Vector3[] OutwardsOf(Silhouette shape)
    {
        var points = shape.Points;
        var indices = shape.Indices;
        var outwards = new Vector3[points.Length];
        for (var i = 0; i < indices.Length; i++)
        {
            var first = i - i % 3;
            var toNext = (points[indices[first + (i + 1) % 3]] - points[indices[i]]).Normalized();
            var toLast = (points[indices[first + (i + 2) % 3]] - points[indices[i]]).Normalized();
            outwards[indices[i]] += Vector3.Cross(toNext, toLast).Normalized() * MathF.Acos(Math.Clamp(Vector3.Dot(toNext, toLast), -1, 1));
        }

        return outwards;
    }

    private readonly record struct Solid(float Size, int CornersEnd, int IndicesEnd);
}
