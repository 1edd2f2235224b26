namespace GaleFront.Engine.Textures;

/// <summary>A named part of a texture. A subclass may make its pixels only when the texture is first asked for.</summary>
public class Sprite(string name, Vector2 size, Texture? texture = null)
{
    public string Name { get; } = name;

    /// <summary>The natural size in canvas units.</summary>
    public Vector2 Size { get; } = size;

    /// <summary>The nine-slice borders in canvas units: left, bottom, right, top.</summary>
    public Vector4 Border { get; init; }

    public virtual Texture Texture => texture ?? Texture.White;

    /// <summary>The texture coordinates of the bottom left corner, and the way to the top right one.</summary>
    public virtual Rect Uv { get; init; } = new(0, 1, 1, -1);
}
