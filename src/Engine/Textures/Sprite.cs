namespace GaleFront.Engine.Textures;

/// <summary>A named part of a texture. A subclass may make its pixels only when the texture is first asked for.</summary>
public class Sprite(string name, Vector2 size, Texture? texture = null)
{
    public string Name { get; } = name;

    /// <summary>The natural size in canvas units.</summary>
    public Vector2 Size { get; } = size;

    /// <summary>The nine-slice borders in canvas units: left, bottom, right, top.</summary>
    public Vector4 Border { get; init; }

    /// <summary>A margin of the picture beyond <see cref="Size"/> on every side, for its shadow or glow.</summary>
    public float Bleed { get; init; }

    public virtual Texture Texture => texture ?? Texture.White;

    /// <summary>The texture coordinates of the bottom left corner, and the way to the top right one.</summary>
    public virtual Rect Uv { get; init; } = new(0, 1, 1, -1);

    /// <summary>The pixels to use in a canvas, where one of the picture's units covers so many pixels.</summary>
    internal virtual TextureRegion RegionAt(float pixelsPerUnit) => new(Texture, Uv);
}
