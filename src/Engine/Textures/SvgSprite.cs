using System.Globalization;
using System.Xml;
using SkiaSharp;
using Svg.Skia;

namespace GaleFront.Engine.Textures;

/// <summary>
/// A vector picture, painted only when it is drawn and at the size it is drawn. Its root element may carry <c>data-border</c> (nine-slice
/// borders: top, right, bottom, left, shortened as in CSS) and <c>data-bleed</c> (a margin for shadows, which hangs outside the image's rectangle).
/// </summary>
public sealed class SvgSprite(string name, Vector2 size, string source) : Sprite(name, size)
{
    private const float StepsPerDoubling = 6;
    private const float LargestSide = 2560;
    private const float LargestWorldSide = 512;

    /// <summary>What is drawn far larger than the screen is a glow or a burst of rays, and loses nothing by being stretched.</summary>
    private const float MostScreenfuls = 1.5f;

    /// <summary>In pixels. A larger picture would take much of a frame, and is painted on another thread.</summary>
    private const int LargestPaintedAtOnce = 200 * 200;

    /// <summary>A draft is this many steps coarser than its picture: a quarter as wide.</summary>
    private const int DraftSteps = 12;

    /// <summary>A picture that covers this share of the screen would be missed, and so gets its draft however late the frame is.</summary>
    private const float BackdropShare = 0.25f;

    private const string Sampler = """
        <svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 8 8">
          <defs>
            <linearGradient id="a" x2="0" y2="1"><stop offset="0" stop-color="#123"/><stop offset="1" stop-opacity=".5"/></linearGradient>
            <radialGradient id="b"><stop offset="0" stop-color="#123"/><stop offset="1"/></radialGradient>
            <filter id="c"><feGaussianBlur stdDeviation="1"/></filter>
            <clipPath id="d"><rect id="e" width="6" height="6" rx="1"/></clipPath>
          </defs>
          <g transform="translate(1 1) rotate(9) scale(2)" clip-path="url(#d)" opacity=".9">
            <path d="M0 0h4v4l1 1q1 1 2 0c1 1 2 2 3 0a1 1 0 0 1 1 1z" fill="url(#a)" stroke="#123" stroke-width="1" stroke-linejoin="round"/>
            <circle r="3" fill="url(#b)" filter="url(#c)"/><ellipse rx="1" ry="2"/><use href="#e"/>
          </g>
        </svg>
        """;

    private static Task warmUp = Task.CompletedTask;

    private readonly Dictionary<int, TextureRegion> regions = [];
    private readonly HashSet<int> ordered = [];
    private readonly Lazy<SKPicture> drawing = new(() => Parse(name, source));
    private TextureRegion? draft;
    private Texture? whole;
    private int generation;

    /// <summary>For the world, where the size on screen keeps changing and mipmaps do the rest. Any thread may ask for it.</summary>
    public override Texture Texture => whole ?? LazyInitializer.EnsureInitialized(ref whole, PaintWhole);

    private Vector2 FullSize => Size + new Vector2(2 * Bleed);

    /// <summary>The first picture takes half a second to load the painting code. This spends it on another thread, on a picture of no use.</summary>
    public static void WarmUp() => warmUp = Task.Run(() => Parse(nameof(Sampler), Sampler).Dispose());

    public static SvgSprite Read(string name, string source)
    {
        using var xml = XmlReader.Create(new StringReader(source));
        xml.MoveToContent();

        var size = (Numbers("width"), Numbers("height"), Numbers("viewBox")) switch
        {
            ([var width], [var height], _) => new Vector2(width, height),
            (_, _, [_, _, var width, var height]) => new Vector2(width, height),
            _ => throw new InvalidDataException($"The picture \"{name}\" has no size."),
        };
        var bleed = Numbers("data-bleed").FirstOrDefault();
        return new SvgSprite(name, size - new Vector2(2 * bleed), source)
        {
            Bleed = bleed,
            Border = Numbers("data-border") switch
            {
                [var all] => new Vector4(all),
                [var vertical, var horizontal] => new Vector4(horizontal, vertical, horizontal, vertical),
                [var top, var right, var bottom, var left] => new Vector4(left, bottom, right, top),
                _ => Vector4.Zero,
            },
        };

        float[] Numbers(string attribute) =>
        [
            .. (xml.GetAttribute(attribute) ?? "").Split([' ', ','], StringSplitOptions.RemoveEmptyEntries)
                .Select(number => float.Parse(number, CultureInfo.InvariantCulture)),
        ];
    }

    public Raster Rasterise(int width, int height) => Raster.Paint(width, height, Brush(width, height));

    internal override TextureRegion RegionAt(float pixelsPerUnit)
    {
        ForgetVoidRegions();
        var finest = MathF.Min(LargestSide / MathF.Max(FullSize.X, FullSize.Y), MathF.Sqrt(MostScreenfuls * Screen.Width * Screen.Height / (FullSize.X * FullSize.Y)));
        var wanted = MathF.Max(MathF.Min(pixelsPerUnit, finest), 1 / 32f);
        var step = Maths.CeilToInt(MathF.Log2(wanted) * StepsPerDoubling - 0.05f);
        return regions.TryGetValue(step, out var region) ? region : PaintOrOrder(step);
    }

    /// <summary>Keeps the drawing alone: the document that it was read from is many times its size.</summary>
    private static SKPicture Parse(string name, string source) =>
        SKSvg.CreateFromSvg(source).Picture ?? throw new InvalidDataException($"The picture \"{name}\" cannot be read.");

    private static float ScaleOf(int step) => MathF.Pow(2, step / StepsPerDoubling);

    private TextureRegion PaintOrOrder(int step)
    {
        var (width, height) = PixelsAt(ScaleOf(step));
        if (!ordered.Contains(step))
        {
            // Panels and buttons, which are sliced, must not come later than the words on them.
            var isQuick = width * height <= LargestPaintedAtOnce && (PaintBudget.HasTime || Border != Vector4.Zero);
            if (isQuick || !PaintBudget.IsLimited)
            {
                return regions[step] = Atlas.Paint(width, height, Brush(width, height));
            }

            ordered.Add(step);
            Atlas.Order(width, height, Brush(width, height), region => Receive(step, region));
        }

        PaintBudget.FellShort = true;
        var wouldBeMissed = Border != Vector4.Zero || width * height >= BackdropShare * Screen.Width * Screen.Height;
        return regions.Count > 0 ? regions[regions.Keys.Max()] : Draft(step, wouldBeMissed);
    }

    private void Receive(int step, TextureRegion? region)
    {
        ForgetVoidRegions();
        ordered.Remove(step);
        regions[step] = region ?? TextureRegion.Nothing;
        draft?.Texture.Dispose();
    }

    private void ForgetVoidRegions()
    {
        if (generation != Atlas.Generation)
        {
            generation = Atlas.Generation;
            regions.Clear();
        }
    }

    private TextureRegion Draft(int step, bool wouldBeMissed)
    {
        if (draft is not { Texture.IsDisposed: false })
        {
            var (width, height) = PixelsAt(ScaleOf(step - DraftSteps));
            draft = wouldBeMissed || (drawing.IsValueCreated && PaintBudget.HasTime) ? Atlas.PaintLoose(width, height, Brush(width, height)) : null;
        }

        return draft ?? TextureRegion.Nothing;
    }

    private Texture PaintWhole()
    {
        var (width, height) = PixelsAt(Math.Clamp(LargestWorldSide / MathF.Max(FullSize.X, FullSize.Y), 1, 2));
        return Texture.HandedOver(Rasterise(width, height));
    }

    private (int Width, int Height) PixelsAt(float scale) =>
        (Math.Max(Maths.RoundToInt(FullSize.X * scale), 1), Math.Max(Maths.RoundToInt(FullSize.Y * scale), 1));

    private Action<SKCanvas> Brush(int width, int height) => canvas =>
    {
        warmUp.Wait();
        var picture = drawing.Value;
        canvas.Scale(width / picture.CullRect.Width, height / picture.CullRect.Height);
        canvas.DrawPicture(picture);
    };
}
