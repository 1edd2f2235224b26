namespace GaleFront.Game.Battle.View.Scenery;

/// <summary>Gathers what never moves into one mesh for each square of the land: few draw calls, and the squares out of sight cost nothing.</summary>
internal sealed class MeshChunks(string name, Vector2 origin, Vector2 chunkSize)
{
    private readonly Dictionary<(int, int), MeshBuilder> builders = [];

    public MeshBuilder At(Vector2 point)
    {
        var square = (point - origin) / chunkSize;
        var key = (Maths.FloorToInt(square.X), Maths.FloorToInt(square.Y));
        return builders.TryGetValue(key, out var builder) ? builder : builders[key] = new MeshBuilder();
    }

    public Node Build(Material material, bool castsShadows)
    {
        var root = new Node(name);
        foreach (var builder in builders.Values.Where(builder => !builder.IsEmpty))
            root.AddChild("Chunk").Add(new MeshRenderer { Mesh = builder.Build(), Material = material, CastShadows = castsShadows, IsScenery = true });
        return root;
    }
}
