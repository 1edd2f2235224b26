namespace GaleFront.Engine.Textures;

/// <summary>The pixels of a rectangle of a texture, counted from its top left. Whoever takes the patch disposes of them.</summary>
public readonly record struct TexturePatch(int X, int Y, Raster Raster);
