using SkiaSharp;

namespace GaleFront.Engine.Textures;

/// <summary>Textures from picture files, and one texture from many.</summary>
public static class Bitmaps
{
    /// <summary>Null when the bytes are no picture.</summary>
    public static Texture? Decode(byte[] file)
    {
        using var codec = SKCodec.Create(new MemoryStream(file));
        using var bitmap = codec is null ? null : SKBitmap.Decode(codec, Format(codec.Info.Width, codec.Info.Height));
        return bitmap is null ? null : new Texture(bitmap.Width, bitmap.Height, bitmap.Bytes);
    }

    /// <summary>A PNG file of a texture that has its pixels at hand, without their alpha.</summary>
    public static byte[] EncodePng(Texture texture)
    {
        using var image = SKImage.FromPixelCopy(Format(texture.Width, texture.Height).WithAlphaType(SKAlphaType.Opaque), texture.Pixels);
        using var pixels = image.PeekPixels();
        using var png = pixels.Encode(new SKPngEncoderOptions(SKPngEncoderFilterFlags.Sub, zLibLevel: 3))!;
        return png.ToArray();
    }

    /// <summary>Lays the textures out on a square grid, shrinking those that outgrow their cell. The places are as <see cref="Sprite.Uv"/> takes them.</summary>
    public static (Texture Atlas, Rect[] Places) Pack(IReadOnlyList<Texture> textures, int size, int padding)
    {
        var columns = Math.Max(1, (int)Math.Ceiling(Math.Sqrt(textures.Count)));
        var cell = size / columns;
        var places = new Rect[textures.Count];
        using var atlas = new SKBitmap(Format(size, size));
        using var canvas = new SKCanvas(atlas);
        canvas.Clear();
        foreach (var (i, texture) in textures.Index())
        {
            var scale = Math.Min(1, (float)(cell - padding) / Math.Max(texture.Width, texture.Height));
            var place = SKRect.Create(i % columns * cell, i / columns * cell, texture.Width * scale, texture.Height * scale);
            using var image = SKImage.FromPixelCopy(Format(texture.Width, texture.Height), texture.Pixels);
            canvas.DrawImage(image, place, new SKSamplingOptions(SKFilterMode.Linear));
            places[i] = new Rect(place.Left / size, place.Bottom / size, place.Width / size, -place.Height / size);
        }

        return (new Texture(size, size, atlas.Bytes), places);
    }

    private static SKImageInfo Format(int width, int height) => new(width, height, SKColorType.Rgba8888, SKAlphaType.Premul);
}
