namespace GaleFront.Engine.Rendering;

/// <summary>How a surface is drawn. Share materials, and keep what differs between objects on their renderers.</summary>
public sealed class Material : ShaderValues
{
    private static int lastId;

    /// <summary>Opaque, lit and shadowed, in the mesh's own colours.</summary>
    public static Material Default { get; } = new() { Name = "Default" };

    public string Name { get; init; } = "";

    public BlendMode Blend { get; set; }

    /// <summary>False shows the colours as they are, without sun or shadow.</summary>
    public bool Lit { get; set; } = true;

    public bool ReceiveShadows { get; set; } = true;

    public bool Hazy { get; set; } = true;

    public bool DoubleSided { get; set; }

    /// <summary>Multiplies the vertex colours.</summary>
    public Texture? Texture { get; set; }

    /// <summary>Switch it off for a texture that is laid on once: it is then sharper, and quicker to draw.</summary>
    public bool TextureRepeats { get; set; } = true;

    public Vector2 TextureScale { get; set; } = Vector2.One;

    public Vector2 TextureOffset { get; set; }

    /// <summary>How far the texture slides for each unit of "_TimeProgress".</summary>
    public Vector2 Drift { get; set; } = Vector2.UnitX;

    public Color Color
    {
        get => Main ?? Color.White;
        set => SetColor(MainColor, value);
    }

    internal int Id { get; } = Interlocked.Increment(ref lastId);

    public Material Copy()
    {
        var copy = new Material
        {
            Name = Name,
            Blend = Blend,
            Lit = Lit,
            ReceiveShadows = ReceiveShadows,
            Hazy = Hazy,
            DoubleSided = DoubleSided,
            Texture = Texture,
            TextureRepeats = TextureRepeats,
            TextureScale = TextureScale,
            TextureOffset = TextureOffset,
            Drift = Drift,
        };
        copy.CopyFrom(this);
        return copy;
    }
}
