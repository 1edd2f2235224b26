namespace GaleFront.Engine.Modelling;

/// <summary>The surface of a shape: its colour, how far it takes its renderer's tint, and how far it shines by itself.</summary>
internal sealed record Paint(Color Color, float Tint = 0, float Glow = 0)
{
    public void Draw(MeshBuilder builder, IEnumerable<Vector3[]> faces, Matrix4x4 placement)
    {
        (builder.Color, builder.Tint, builder.Glow, builder.Transform) = (Color, Tint, Glow, placement);
        foreach (var face in faces)
        {
            builder.Polygon(face);
        }
    }
}
