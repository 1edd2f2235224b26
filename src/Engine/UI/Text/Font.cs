/*
 * Loads each weight on first use and keeps it in a shared table. Characters are measured and
 * outlined at one large size, 256, and the results divided or scaled, so an advance serves every
 * font size. Advances stay cached, while glyphs are cached by size and outline until the atlas
 * changes its generation, which GetGlyph checks before its lookup.
 */
using SkiaSharp;

namespace GaleFront.Engine.UI.Text;

/// <summary>One weight of the typeface: measures characters, and paints them into the atlas when they are first drawn.</summary>
internal sealed class Font
{
    /// <summary>The height of a capital letter, as a share of the font size.</summary>
    public const float CapHeight = 0.711f;

    private const float OutlineSize = 256;

    private static readonly Font?[] Loaded = new Font?[Enum.GetValues<FontWeight>().Length];

    private readonly SKFont font;
    private readonly Dictionary<char, float> advances = [];
    private readonly Dictionary<long, Glyph> glyphs = [];
    private int generation;

    private Font(FontWeight weight)
    {
        // The weight's name picks the embedded resource, so a new FontWeight member needs a font
        // under the matching name.
        using var file = typeof(Font).Assembly.GetManifestResourceStream($"Roboto-{weight}.ttf")!;
        using var data = SKData.Create(file);
        font = new SKFont(SKTypeface.FromData(data), OutlineSize) { Hinting = SKFontHinting.None, LinearMetrics = true, Subpixel = true };
        Kerning = new Kerning(data);
    }

    public Kerning Kerning { get; }

    public static Font Of(FontWeight weight) => Loaded[(int)weight] ??= new Font(weight);

    /// <summary>How far the character moves the pen, as a share of the font size.</summary>
    public float Advance(char character)
    {
        if (!advances.TryGetValue(character, out float advance))
        {
            advances[character] = advance = font.MeasureText([character]) / OutlineSize;
        }

        return advance;
    }

    /// <summary>The character at a font size of <paramref name="pixels"/>, fattened by <paramref name="outline"/> pixels.</summary>
    public Glyph GetGlyph(char character, int pixels, int outline)
    {
        if (generation != Atlas.Generation)
        {
            generation = Atlas.Generation;
            glyphs.Clear();
        }

        // The character takes bits 0 to 15, the size 16 to 27 and the outline the rest, so sizes
        // must stay below 4096 to keep keys apart.
        long key = character | ((long)pixels << 16) | ((long)outline << 28);
        if (!glyphs.TryGetValue(key, out var glyph))
        {
            glyphs[key] = glyph = Paint(character, pixels, outline);
        }

        return glyph;
    }

    private Glyph Paint(char character, int pixels, int outline)
    {
        using var path = font.GetGlyphPath(font.GetGlyph(character));
        if (path is null || path.IsEmpty)
        {
            return default;
        }

        float scale = pixels / OutlineSize;
        var ink = path.Bounds;
        int margin = outline + 2;
        int left = (int)MathF.Floor(ink.Left * scale) - margin;
        int top = (int)MathF.Floor(ink.Top * scale) - margin;
        int width = (int)MathF.Ceiling(ink.Right * scale) + margin - left;
        int height = (int)MathF.Ceiling(ink.Bottom * scale) + margin - top;

        var region = Atlas.Paint(width, height, canvas =>
        {
            // Half of a stroke falls outside the path, and the canvas scales it, so 2 * outline /
            // scale adds exactly the outline's pixels.
            using var paint = new SKPaint
            {
                Color = SKColors.White,
                IsAntialias = true,
                Style = outline > 0 ? SKPaintStyle.StrokeAndFill : SKPaintStyle.Fill,
                StrokeWidth = 2 * outline / scale,
                StrokeJoin = SKStrokeJoin.Round,
            };
            canvas.Translate(-left, -top);
            canvas.Scale(scale);
            canvas.DrawPath(path, paint);
        });
        // Skia's y runs down and the glyph's runs up: a top of -40 with a height of 50 gives
        // corners at 40 and -10 pixels.
        return new Glyph(region, new Vector2(left, -top - height) / pixels, new Vector2(left + width, -top) / pixels);
    }
}
