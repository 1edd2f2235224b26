namespace GaleFront.Engine.Textures;

/// <summary>A part of a texture; the coordinates run as those of <see cref="Sprite.Uv"/>.</summary>
internal readonly record struct TextureRegion(Texture Texture, Rect Uv)
{
    /// <summary>Its <see cref="SolidCore"/>, where that is known.</summary>
    public Rect Solid { get; init; }
}
