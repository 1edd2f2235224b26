namespace GaleFront.Engine.Rendering;

/// <summary>An unlit picture in the world, centred on its node: a ring on the ground, a marker, a flare.</summary>
public sealed class SpriteRenderer : Renderer, IFadeable
{
    public Sprite? Sprite { get; set; }

    public Color Color { get; set; } = Color.White;

    public float Alpha
    {
        get => Color.A;
        set => Color = Color.WithAlpha(value);
    }

    /// <summary>Width and height in the node's units. A negative one flips the picture.</summary>
    public Vector2 Size { get; set; } = Vector2.One;

    public SpriteFacing Facing { get; set; }

    /// <summary>Shows the sprite even where something stands in front of it.</summary>
    public bool OnTop { get; set; }

    protected internal override void Submit(CameraPass pass)
    {
        if (Sprite is null || Color.A <= 0)
        {
            return;
        }

        var world = Node.LocalToWorld;
        var (x, y, z) = (world.X.AsVector3(), world.Y.AsVector3(), world.Z.AsVector3());
        var (right, up) = Facing switch
        {
            SpriteFacing.Billboard => (pass.Right * x.Length(), pass.Up * y.Length()),
            SpriteFacing.Ground => (x, z),
            _ => (x, y),
        };
        right *= Size.X / 2;
        up *= Size.Y / 2;
        if (pass.Sees(world.Translation, right.Length() + up.Length()))
        {
            var style = (Facing == SpriteFacing.Billboard ? QuadStyle.None : QuadStyle.Flat) | (OnTop ? QuadStyle.OnTop : QuadStyle.None);
            pass.Quads.Begin(this, Sprite.Texture, Material.Blend, style);
            pass.Quads.Add(world.Translation, right, up, Color, Sprite.Uv);
        }
    }
}
