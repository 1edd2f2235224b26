using SkiaSharp;

namespace GaleFront.Engine.Textures;

/// <summary>Paints a texture that covers a rectangle of the ground. Points and widths are in world units, with north at the top.</summary>
public sealed class Painting : IDisposable
{
    private readonly Rect area;
    private readonly Raster raster;
    private readonly SKCanvas canvas;

    public Painting(Rect area, float pixelsPerUnit, Color background)
    {
        this.area = area;
        var size = area.Size * pixelsPerUnit;
        raster = new Raster(Maths.CeilToInt(size.X), Maths.CeilToInt(size.Y));
        canvas = new SKCanvas(raster.Bitmap);
        canvas.Clear(ToSkia(background));
        canvas.Scale(raster.Width / area.Width, -raster.Height / area.Height);
        canvas.Translate(-area.X, -area.YMax);
    }

    /// <summary>Where a point of the ground lies on the texture.</summary>
    public static Vector2 UvOf(Rect area, Vector2 point) => new Vector2(point.X - area.X, area.YMax - point.Y) / area.Size;

    /// <summary>Fills polygons as one shape, so that their overlaps and seams don't show.</summary>
    /// <param name="grow">How far to paint beyond the outlines, which rounds their corners.</param>
    public void Fill(IEnumerable<Vector2[]> polygons, Color color, float grow = 0, float blur = 0) =>
        Draw(polygons, closed: true, color, grow > 0 ? SKPaintStyle.StrokeAndFill : SKPaintStyle.Fill, grow * 2, blur);

    public void Outline(IEnumerable<Vector2[]> polygons, Color color, float width) => Draw(polygons, closed: true, color, SKPaintStyle.Stroke, width, 0);

    public void Line(Vector2[] points, Color color, float width, float blur = 0) => Draw([points], closed: false, color, SKPaintStyle.Stroke, width, blur);

    public void Disc(Vector2 centre, float radius, Color color)
    {
        using var paint = new SKPaint { Color = ToSkia(color), IsAntialias = true };
        canvas.DrawCircle(centre.X, centre.Y, radius, paint);
    }

    /// <summary>A disc that fades to nothing at its rim.</summary>
    public void Smudge(Vector2 centre, float radius, Color color)
    {
        SKColor[] fade = [ToSkia(color), ToSkia(color.WithAlpha(color.A * 0.7f)), ToSkia(color.WithAlpha(color.A * 0.15f)), ToSkia(color.WithAlpha(0))];
        using var shader = SKShader.CreateRadialGradient(new SKPoint(centre.X, centre.Y), radius, fade, [0, 0.4f, 0.8f, 1], SKShaderTileMode.Clamp);
        using var paint = new SKPaint { Shader = shader };
        canvas.DrawCircle(centre.X, centre.Y, radius, paint);
    }

    /// <summary>Paints only inside some polygons.</summary>
    public void Within(IEnumerable<Vector2[]> polygons, Action paint)
    {
        using var path = PathOf(polygons, closed: true);
        canvas.Save();
        canvas.ClipPath(path, antialias: true);
        paint();
        canvas.Restore();
    }

    /// <summary>Ends the painting: the texture takes its pixels.</summary>
    public Texture ToTexture() => Texture.HandedOver(raster);

    public void Dispose() => canvas.Dispose();

    private static SKColor ToSkia(Color color) => (SKColor)new SKColorF(color.R, color.G, color.B, color.A);

    private static SKPath PathOf(IEnumerable<Vector2[]> figures, bool closed)
    {
        using var path = new SKPathBuilder();
        foreach (var figure in figures)
        {
            path.AddPoly(Array.ConvertAll(figure, point => new SKPoint(point.X, point.Y)), closed);
        }

        return path.Detach();
    }

    private void Draw(IEnumerable<Vector2[]> figures, bool closed, Color color, SKPaintStyle style, float width, float blur)
    {
        using var path = PathOf(figures, closed);
        using var softness = blur > 0 ? SKMaskFilter.CreateBlur(SKBlurStyle.Normal, blur) : null;
        using var paint = new SKPaint
        {
            Color = ToSkia(color),
            IsAntialias = true,
            Style = style,
            StrokeWidth = width,
            StrokeCap = SKStrokeCap.Round,
            StrokeJoin = SKStrokeJoin.Round,
            MaskFilter = softness,
        };
        canvas.DrawPath(path, paint);
    }
}
