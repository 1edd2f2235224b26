using SkiaSharp;

namespace GaleFront.Engine.Textures;

/// <summary>
/// Pixels on their way to the graphics card: premultiplied RGBA, top row first. They lie outside the managed heap, where each large array
/// would bring a full collection nearer.
/// </summary>
public sealed class Raster(int width, int height) : IDisposable
{
    public int Width => width;

    public int Height => height;

    public Span<byte> Pixels => Bitmap.GetPixelSpan();

    internal SKBitmap Bitmap { get; } = new(width, height, SKColorType.Rgba8888, SKAlphaType.Premul);

    public void Dispose() => Bitmap.Dispose();

    /// <summary>Any thread may paint one.</summary>
    internal static Raster Paint(int width, int height, Action<SKCanvas> paint)
    {
        var raster = new Raster(width, height);
        using var canvas = new SKCanvas(raster.Bitmap);
        canvas.Clear(SKColors.Transparent);
        paint(canvas);
        return raster;
    }
}
