namespace GaleFront.Engine.Textures;

/// <summary>The pixels of a rectangle of a texture, counted from its top left.</summary>
public readonly record struct TexturePatch(int X, int Y, int Width, int Height, byte[] Pixels);
