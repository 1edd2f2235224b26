/*
 * Builds flat meshes for ground marks and wraps them in nodes. Band and Slash add shapes to a mesh
 * builder, and Mark puts the finished mesh on a new node with the shared paint. The fixed marks
 * reuse one static mesh each, while Ring builds its own for the radius it is given.
 */
namespace GaleFront.Game.Battle.Core.Registry;

/// <summary>The flat marks that guide an order on the ground.</summary>
public static class OrderMarks
{
    private const int HexSides = 6;
    private const int RoundSides = 32;

    /// <summary>
    /// Static fields are initialised in textual order, so this and Paint must stay above the meshes
    /// and marks that use them.
    /// </summary>
    private static readonly Color Danger = Color.Hex("#F0524A");
    private static readonly Material Paint = new() { Name = "Order mark", Blend = BlendMode.Alpha, Lit = false, Hazy = false, DoubleSided = true };

    private static readonly Mesh HitMesh = new MeshBuilder()
        .Band(HexSides, 0f, 0.8f, 0.05f, Danger.WithAlpha(0.35f)).Band(HexSides, 0.8f, 0.94f, 0.05f, Danger).Build();

    private static readonly Mesh PossiblePointMesh = new MeshBuilder().Band(HexSides, 0.84f, 0.92f, 0.03f, Color.White.WithAlpha(0.3f)).Build();

    /// <summary>
    /// Slash sets no colour and takes the one Band left on the builder, so it has to come second.
    /// Its half length of 0.55 ends inside the ring, which runs from 0.52 to 0.7.
    /// </summary>
    private static readonly Mesh RestrictedMesh = new MeshBuilder().Band(RoundSides, 0.52f, 0.7f, 0.12f, Danger).Slash(0.55f, 0.09f, 0.12f).Build();

    public static Node Hit() => Mark("HitMark", HitMesh).Node;

    public static Node PossiblePoint() => Mark("PossiblePoint", PossiblePointMesh).Node;

    public static Node RestrictedArea() => Mark("RestrictedAreaSign", RestrictedMesh).Node;

    /// <summary>A ring round a dot, in its renderer's tint colour.</summary>
    public static MeshRenderer Ring(string name, float radius) => Mark(name, new MeshBuilder { Tint = 1 }
        .Band(RoundSides, radius * 0.8f, radius, 0.1f, Color.White).Band(RoundSides, 0f, radius * 0.25f, 0.1f, Color.White).Build());

    private static MeshRenderer Mark(string name, Mesh mesh) =>
        new Node(name).Add(new MeshRenderer { Mesh = mesh, Material = Paint, CastShadows = false });

    /// <summary>
    /// Lays one quad for each side between two radii. An inner radius of 0 brings the two inner
    /// corners together at the centre, which gives a filled disc.
    /// </summary>
    private static MeshBuilder Band(this MeshBuilder mesh, int sides, float inner, float outer, float height, Color colour)
    {
        mesh.Color = colour;
        for (var side = 0; side < sides; side++)
        {
            mesh.Polygon(Corner(side, outer), Corner(side + 1, outer), Corner(side + 1, inner), Corner(side, inner));
        }

        return mesh;

        Vector3 Corner(int index, float radius)
        {
            // Index 0 points along +Z and the angle turns towards +X. With 6 sides, index 1 is at
            // 60 degrees, and index 6 comes back to the first corner and closes the band.
            var (sin, cos) = MathF.SinCos(MathF.Tau * index / sides);
            return new Vector3(sin * radius, height, cos * radius);
        }
    }

    private static MeshBuilder Slash(this MeshBuilder mesh, float halfLength, float halfWidth, float height)
    {
        var middle = Vector3.UnitY * height;
        // Normalising the diagonal keeps halfLength a true length; without it the bar would be
        // about 1.41 times too long.
        var along = Vector3.Normalize(new Vector3(1, 0, 1)) * halfLength;
        var across = Vector3.Normalize(new Vector3(1, 0, -1)) * halfWidth;
        return mesh.Polygon(middle - along - across, middle + along - across, middle + along + across, middle - along + across);
    }
}
