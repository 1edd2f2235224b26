namespace GaleFront.Engine.Textures;

/// <summary>A part of a texture; the coordinates run as those of <see cref="Sprite.Uv"/>.</summary>
internal readonly record struct TextureRegion(Texture Texture, Rect Uv)
{
    /// <summary>Stands in for a picture that is not ready.</summary>
    public static TextureRegion Nothing { get; } = Whole(Texture.Clear);

    /// <summary>Its <see cref="SolidCore"/>, where that is known.</summary>
    public Rect Solid { get; init; }

    public static TextureRegion Whole(Texture texture) => new(texture, new Rect(0, 1, 1, -1));
}
