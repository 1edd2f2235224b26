namespace GaleFront.Engine.Textures;

/// <summary>A part of a texture; the coordinates run as those of <see cref="Sprite.Uv"/>.</summary>
internal readonly record struct TextureRegion(Texture Texture, Rect Uv);
