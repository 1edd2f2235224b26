namespace GaleFront.Engine.Rendering;

/// <summary>The few plain textures that are made by code.</summary>
public static class BuiltInTextures
{
    /// <summary>A white band with smooth long edges.</summary>
    public static Texture Band { get; } = Paint(1, 16, uv => Color.White.WithAlpha(Maths.Clamp01((0.5f - MathF.Abs(uv.Y - 0.5f)) * 8 - 0.25f)));

    /// <summary>Makes a texture from the colour at each texel's centre, where (0, 0) is the top left and (1, 1) the bottom right.</summary>
    public static Texture Paint(int width, int height, Func<Vector2, Color> colorAt)
    {
        var pixels = new byte[width * height * 4];
        for (var i = 0; i < width * height; i++)
        {
            var color = colorAt(new Vector2((i % width + 0.5f) / width, (i / width + 0.5f) / height));
            BitConverter.TryWriteBytes(pixels.AsSpan(i * 4), color.Shade(color.A).Pack());
        }

        return new Texture(width, height, pixels);
    }
}
