namespace GaleFront.Game.Battle.View.Scenery;

/// <summary>Gathers what never moves into one mesh for each square of the land: few draw calls, and the squares out of sight cost nothing.</summary>
internal sealed class MeshChunks(string name, Vector2 origin, Vector2 chunkSize)
{
    private readonly Dictionary<(int, int), MeshBuilder> builders = [];
    private Mesh[]? meshes;

    public MeshBuilder At(Vector2 point)
    {
        var square = (point - origin) / chunkSize;
        var key = (Maths.FloorToInt(square.X), Maths.FloorToInt(square.Y));
        return builders.TryGetValue(key, out var builder) ? builder : builders[key] = new MeshBuilder();
    }

    /// <summary>Makes the meshes, which every <see cref="Build"/> shares. It needs no nodes, and so may run on any thread.</summary>
    public Mesh[] Finish()
    {
        meshes ??= [.. builders.Values.Where(builder => !builder.IsEmpty).Select(builder => builder.Build())];
        builders.Clear();
        return meshes;
    }

    public Node Build(Material material, bool castsShadows)
    {
        var root = new Node(name);
        foreach (var mesh in Finish())
        {
            root.AddChild("Chunk").Add(new MeshRenderer { Mesh = mesh, Material = material, CastShadows = castsShadows, IsScenery = true });
        }

        return root;
    }
}
