namespace GaleFront.Engine.Rendering;

/// <summary>Triangles that never change, clockwise when seen from outside. Share one among renderers: they are then drawn together.</summary>
public sealed class Mesh
{
    private static int lastId;

    private readonly MeshVertex[] vertices;
    private readonly int[] indices;
    private Silhouette? silhouette;

    public Mesh(MeshVertex[] vertices, int[] indices)
    {
        if (indices.Length % 3 != 0 || Array.Exists(indices, index => (uint)index >= (uint)vertices.Length))
        {
            throw new ArgumentException("A mesh needs three indices of existing vertices for each triangle.", nameof(indices));
        }

        this.vertices = vertices;
        this.indices = indices;
        Bounds = vertices.Aggregate(Box3.Empty, (box, vertex) => box.With(vertex.Position));
    }

    /// <summary>A white square of side 1 that lies on the ground, textured with north at the top and wholly tinted.</summary>
    public static Mesh Ground { get; } = new MeshBuilder { Tint = 1 }
        .Quad(new(-0.5f, 0, -0.5f), new(-0.5f, 0, 0.5f), new(0.5f, 0, 0.5f), new(0.5f, 0, -0.5f))
        .Build();

    public ReadOnlySpan<MeshVertex> Vertices => vertices;

    public ReadOnlySpan<int> Indices => indices;

    public int TriangleCount => indices.Length / 3;

    public Box3 Bounds { get; }

    public Silhouette Silhouette => silhouette ??= new Silhouette(this);

    internal InkHull InkHull => field ??= new InkHull(Silhouette);

    internal int Id { get; } = Interlocked.Increment(ref lastId);
}
