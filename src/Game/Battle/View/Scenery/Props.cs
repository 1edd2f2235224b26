namespace GaleFront.Game.Battle.View.Scenery;

/// <summary>Turns models into scenery.</summary>
internal static class Props
{
    // The cameras of the battle and of the league map always look down and roughly north.
    private static readonly Vector3 ToViewer = Vector3.Normalize(new Vector3(0, 0.75f, -0.66f));

    /// <summary>Copies a prop's faces, leaving out those that neither the camera nor the sun can ever see.</summary>
    public static void Bake(this MeshBuilder chunk, Mesh source, Vector3 position, Quaternion rotation, float size, Color tint) => chunk.Append(
        source,
        vertex => vertex with
        {
            Position = position + rotation.Apply(vertex.Position) * size,
            Normal = rotation.Apply(vertex.Normal),
            Color = vertex.Color * Color.Lerp(Color.White, tint, vertex.Tint),
            Tint = 0,
        },
        keep: vertex => Vector3.Dot(vertex.Normal, ToViewer) > -0.58f || Vector3.Dot(vertex.Normal, SceneryPlan.SunDirection) < 0);
}
