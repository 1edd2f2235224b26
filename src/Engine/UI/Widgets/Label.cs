/*
 * Lays out tagged text in the node's rectangle and draws it glyph by glyph. Parsed hands the text
 * and settings to the one shared TextLayout, and Arranged then fits that layout to the node's
 * size. LineStart, DrawLines and DrawLetter read the layout directly, so Draw and CaretPosition go
 * through Arranged first. Advances, line widths and glyph bounds are in font sizes and are
 * multiplied by a size to become canvas units.
 */
namespace GaleFront.Engine.UI.Widgets;

/// <summary>Text, with the tags of <see cref="RichText"/>.</summary>
public sealed class Label : Graphic, IMeasurable
{
    /// <summary>
    /// In pixels. Letters that would be larger use a glyph of this size, stretched.
    /// </summary>
    private const int LargestGlyph = 320;

    private readonly TextLayout layout = new();
    private string text = "";

    [System.Diagnostics.CodeAnalysis.AllowNull]
    public string Text
    {
        get => text;
        set => SetLayoutValue(ref text, value ?? "");
    }

    public float FontSize { get; set => SetLayoutValue(ref field, value); } = 30;

    /// <summary>The text shrinks as far as this to fit; 0 keeps its size.</summary>
    public float MinFontSize { get; set; }

    public FontWeight Weight { get; set => SetLayoutValue(ref field, value); } = FontWeight.Bold;

    public bool Wrap { get; set => SetLayoutValue(ref field, value); }

    public bool AllCaps { get; set => SetLayoutValue(ref field, value); }

    /// <summary>Switch it off for what players have typed.</summary>
    public bool ReadsTags { get; set => SetLayoutValue(ref field, value); } = true;

    /// <summary>In font sizes.</summary>
    public float LineHeight { get; set => SetLayoutValue(ref field, value); } = 1.2f;

    public Anchor Alignment { get; set; } = Anchor.Center;

    public TextOverflow Overflow { get; set; }

    public TextMaterial Material { get; set; } = TextMaterial.Plain;

    public TextGradient? Gradient { get; set; }

    /// <summary>The page shown with <see cref="TextOverflow.Pages"/>, from 0.</summary>
    public int Page { get; set; }

    public int PageCount => Arranged.PageCount;

    /// <summary>The text does not fit even at its smallest size.</summary>
    public bool Overflows => Arranged.Overflows;

    /// <summary>The font size after shrinking.</summary>
    public float FittedFontSize => Arranged.Size;

    /// <summary>On one line, at full size.</summary>
    public float PreferredWidth => Parsed.NaturalWidth;

    /// <summary>At the present width and full size.</summary>
    public float PreferredHeight => Parsed.Measure(RectNode.Width).Y;

    private TextLayout Parsed => layout.Set(text, new TextSettings(FontSize, MinFontSize, Weight, Wrap, AllCaps, ReadsTags, LineHeight, Overflow));

    private TextLayout Arranged => Parsed.Arrange(RectNode.Size);

    /// <summary>
    /// The height depends on where lines wrap at the present width, so the width has to be settled
    /// before the vertical axis is asked for.
    /// </summary>
    public float Measure(Axis axis) => axis == Axis.Horizontal ? PreferredWidth : PreferredHeight;

    /// <summary>The middle of the gap before a letter, in the node's space.</summary>
    public Vector2 CaretPosition(int index)
    {
        // The last line that starts at or before the index wins. With lines starting at 0 and 6,
        // index 5 is on the first and index 6 at the start of the second.
        var lines = Arranged.Lines;
        var row = lines.Length - 1;
        while (row > 0 && lines[row].Start > index)
        {
            row--;
        }

        var pen = LineStart(row, page: 0);
        // An index past the last letter stops at the end of the text.
        foreach (var letter in layout.Letters[lines[row].Start..Math.Min(index, layout.Letters.Length)])
        {
            pen.X += letter.Advance * layout.Size;
        }

        // Raised from the baseline by half the height of a capital.
        return pen + new Vector2(0, layout.Size * Font.CapHeight / 2);
    }

    protected internal override void Draw(Painter painter)
    {
        if (text.Length == 0)
        {
            return;
        }

        // Reading Arranged here also brings the layout up to date for the passes below.
        var size = Arranged.Size;
        var outline = Material.OutlineWidth * size;
        // Later passes cover earlier ones: shadow, outline, then face. The shadow takes the
        // outline's width too, so that it matches the outlined shape.
        if (Material.ShadowDrop > 0)
        {
            DrawLines(painter, outline, Material.ShadowDrop * size, Material.Shadow);
        }

        if (outline > 0)
        {
            DrawLines(painter, outline, 0, Material.Outline);
        }

        DrawLines(painter, 0, 0, null);
    }

    /// <summary>The left end of a line's baseline.</summary>
    private Vector2 LineStart(int row, int page)
    {
        var lines = layout.Lines;
        var (above, total) = (0f, 0f);
        for (var i = 0; i < lines.Length; i++)
        {
            // Lines of other pages count as no height, so each page is aligned by itself.
            var height = lines[i].Page == page ? lines[i].Scale * LineHeight * layout.Size : 0;
            total += height;
            above += i < row ? height : 0;
        }

        var (rect, place, line) = (RectNode.Rect, Alignment.Point, lines[row]);
        var top = rect.YMax - (rect.Height - total) * (1 - place.Y) - above;
        // Capitals are centred in the line's height. At size 30 and line height 1.2 the line is 36
        // high; if capitals were 0.7 high, or 21, the baseline would lie 28.5 below the top,
        // leaving 7.5 above and below them.
        return new Vector2(rect.X + (rect.Width - line.Width * layout.Size) * place.X, top - line.Scale * layout.Size * (LineHeight + Font.CapHeight) / 2);
    }

    private void DrawLines(Painter painter, float outline, float drop, Color? flat)
    {
        // A page out of range shows the nearest one. PageCount must be at least 1, as Math.Clamp
        // throws when its upper bound is below its lower.
        var page = Math.Clamp(Page, 0, layout.PageCount - 1);
        for (var row = 0; row < layout.Lines.Length; row++)
        {
            var line = layout.Lines[row];
            if (line.Page != page)
            {
                continue;
            }

            var pen = LineStart(row, page);
            // The drop is taken from the snapped baseline, the one the face uses, so rounding the
            // baseline does not change the gap between text and shadow.
            pen.Y = painter.SnapY(painter.SnapY(pen.Y) - drop);
            foreach (var letter in layout.Letters[line.Start..line.End])
            {
                DrawLetter(painter, letter, pen, outline, flat);
                pen.X += letter.Advance * layout.Size;
            }

            if (line.Ellipsis)
            {
                // The pen is now behind the line's last letter. The null colour makes the ellipsis
                // take the label's own.
                DrawLetter(painter, new Letter(TextLayout.Ellipsis, Font.Of(Weight), 1, null), pen, outline, flat);
            }
        }
    }

    private void DrawLetter(Painter painter, in Letter letter, Vector2 pen, float outline, Color? flat)
    {
        var size = layout.Size * letter.Scale;
        var pixels = Math.Clamp(Maths.RoundToInt(size * painter.PixelsPerUnit), 1, LargestGlyph);
        // The outline is turned into glyph pixels: 3 units on a letter of size 30 drawn with 60
        // pixels gives 6. Even the thinnest outline gets one pixel.
        var glyph = letter.Font.GetGlyph(letter.Character, pixels, outline > 0 ? Math.Max(Maths.RoundToInt(outline / size * pixels), 1) : 0);
        if (glyph.Region.Texture is null)
        {
            return;
        }

        // Below the limit the quad follows the rounded pixel size, so that glyph and screen pixels
        // match: 30.3 units at 2 pixels a unit become 61 pixels, drawn 30.5 units large. At the
        // limit it takes the wanted size.
        var em = pixels < LargestGlyph ? pixels / painter.PixelsPerUnit : size;
        // A letter's own colour replaces the label's. The label's alpha is left out here because
        // the next line applies it to every pass, so shadow and outline fade with the face.
        var color = flat ?? (letter.Color ?? Color.WithAlpha(1)) * Material.Face;
        color = color.WithAlpha(color.A * Color.A);
        // The gradient runs from the baseline to the top of the capitals, and only the face gets
        // it.
        var (bottom, top) = flat is null && Gradient is { } gradient
            ? (color * Color.Lerp(gradient.Bottom, gradient.Top, glyph.Min.Y / Font.CapHeight), color * Color.Lerp(gradient.Bottom, gradient.Top, glyph.Max.Y / Font.CapHeight))
            : (color, color);
        painter.Quad(glyph.Region.Texture, Rect.Between(pen + glyph.Min * em, pen + glyph.Max * em), glyph.Region.Uv, bottom, top);
    }
}
