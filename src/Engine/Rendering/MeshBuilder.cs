namespace GaleFront.Engine.Rendering;

/// <summary>Gathers flat-shaded faces into a mesh. Corners go clockwise when seen from outside and take the pen's present values.</summary>
public sealed class MeshBuilder
{
    private readonly List<MeshVertex> vertices = [];
    private readonly List<int> indices = [];

    public Color Color { get; set; } = Color.White;

    /// <inheritdoc cref="MeshVertex.Tint"/>
    public float Tint { get; set; }

    /// <inheritdoc cref="MeshVertex.Glow"/>
    public float Glow { get; set; }

    /// <summary>Places everything that is added from now on. A mirror keeps the faces pointing outwards.</summary>
    public Matrix4x4 Transform { get; set; } = Matrix4x4.Identity;

    public bool IsEmpty => indices.Count == 0;

    public MeshBuilder Triangle(Vector3 a, Vector3 b, Vector3 c) => Polygon(a, b, c);

    /// <summary>A four-cornered face; a texture's bottom left falls on <paramref name="a"/> and its top left on <paramref name="b"/>.</summary>
    public MeshBuilder Quad(Vector3 a, Vector3 b, Vector3 c, Vector3 d) => Face([a, b, c, d], [new(0, 1), new(0, 0), new(1, 0), new(1, 1)]);

    /// <summary>A flat, convex face.</summary>
    public MeshBuilder Polygon(params ReadOnlySpan<Vector3> corners) => Face(corners, []);

    /// <summary>A convex face whose corners bring their own normals and colours, for gradients and smooth shading.</summary>
    public MeshBuilder Polygon(params ReadOnlySpan<MeshVertex> corners)
    {
        var first = AddVertices(corners, Transform);
        var mirrored = Transform.GetDeterminant() < 0;
        for (var i = 2; i < corners.Length; i++)
        {
            AddTriangle(first, first + i - 1, first + i, mirrored);
        }

        return this;
    }

    /// <summary>Copies a whole mesh with its own colours. Baking scenery that never moves into a few meshes saves draw calls.</summary>
    public MeshBuilder Append(Mesh mesh, in Matrix4x4 placement)
    {
        var matrix = placement * Transform;
        var first = AddVertices(mesh.Vertices, matrix);
        var mirrored = matrix.GetDeterminant() < 0;
        var source = mesh.Indices;
        for (var i = 0; i < source.Length; i += 3)
        {
            AddTriangle(first + source[i], first + source[i + 1], first + source[i + 2], mirrored);
        }

        return this;
    }

    /// <summary>Copies a mesh with each vertex changed, and without the vertices that are not kept or the triangles that use them.</summary>
    public MeshBuilder Append(Mesh mesh, Func<MeshVertex, MeshVertex> change, Func<MeshVertex, bool> keep)
    {
        const int Dropped = -1;
        var places = new int[mesh.Vertices.Length];
        for (var i = 0; i < places.Length; i++)
        {
            var vertex = change(mesh.Vertices[i]);
            places[i] = keep(vertex) ? vertices.Count : Dropped;
            if (places[i] != Dropped)
            {
                vertices.Add(vertex);
            }
        }

        var source = mesh.Indices;
        for (var i = 0; i < source.Length; i += 3)
        {
            if ((places[source[i]], places[source[i + 1]], places[source[i + 2]]) is (not Dropped and var a, not Dropped and var b, not Dropped and var c))
            {
                AddTriangle(a, b, c, mirrored: false);
            }
        }

        return this;
    }

    public Mesh Build() => new([.. vertices], [.. indices]);

    private MeshBuilder Face(ReadOnlySpan<Vector3> corners, ReadOnlySpan<Vector2> uvs)
    {
        var area = Vector3.Zero;
        for (var i = 2; i < corners.Length; i++)
        {
            area += Vector3.Cross(corners[i - 1] - corners[0], corners[i] - corners[0]);
        }

        if (area.LengthSquared() == 0)
        {
            return this;
        }

        Span<MeshVertex> face = stackalloc MeshVertex[corners.Length];
        for (var i = 0; i < face.Length; i++)
        {
            face[i] = new MeshVertex(corners[i], Vector3.Normalize(area), Color, Tint, Glow, uvs.IsEmpty ? default : uvs[i]);
        }

        return Polygon(face);
    }

    private int AddVertices(ReadOnlySpan<MeshVertex> source, in Matrix4x4 matrix)
    {
        var first = vertices.Count;
        var normals = Matrix4x4.Invert(matrix, out var inverse) ? Matrix4x4.Transpose(inverse) : Matrix4x4.Identity;
        foreach (ref readonly var vertex in source)
        {
            vertices.Add(vertex with
            {
                Position = Vector3.Transform(vertex.Position, matrix),
                Normal = Vector3.Normalize(Vector3.TransformNormal(vertex.Normal, normals)),
            });
        }

        return first;
    }

    private void AddTriangle(int a, int b, int c, bool mirrored) => indices.AddRange(a, mirrored ? c : b, mirrored ? b : c);
}
