namespace GaleFront.Engine.Rendering;

/// <summary>A mesh's bare shape with equal corners welded, for the shadow map: a third of the vertices of a flat-shaded mesh.</summary>
public sealed class Silhouette
{
    private readonly Vector3[] points;
    private readonly int[] indices;

    internal Silhouette(Mesh mesh)
    {
        var welded = new Dictionary<Vector3, int>();
        indices = new int[mesh.Indices.Length];
        for (var i = 0; i < indices.Length; i++)
        {
            var point = mesh.Vertices[mesh.Indices[i]].Position;
            welded.TryAdd(point, welded.Count);
            indices[i] = welded[point];
        }

        points = new Vector3[welded.Count];
        foreach (var (point, index) in welded)
        {
            points[index] = point;
        }
    }

    public ReadOnlySpan<Vector3> Points => points;

    public ReadOnlySpan<int> Indices => indices;
}
