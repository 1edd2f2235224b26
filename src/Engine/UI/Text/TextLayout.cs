/*
 * Keeps letters and line widths in font sizes, so one parse serves every size that is tried. Set
 * must come first: it parses the text and drops the cached results. Measure then answers for a
 * width without touching the arranged lines, while Arrange fills them, shrinking the font until
 * the text fits or the smallest size is reached. Lines, Size, Overflows and PageCount describe the
 * last Arrange, so read them after it.
 */
using System.Runtime.InteropServices;

namespace GaleFront.Engine.UI.Text;

/// <summary>Breaks a text into lines and pages and finds the size at which it fits. It only measures; nothing is painted.</summary>
internal sealed class TextLayout
{
    public const char Ellipsis = '…';

    private const float Slack = 0.01f;

    /// <summary>
    /// Scratch lines shared by all layouts; each use must finish with them before the next Break.
    /// </summary>
    private static readonly List<TextLine> Trial = [];

    private readonly List<Letter> letters = [];
    private readonly List<TextLine> lines = [];
    private string? text;
    private TextSettings settings;
    private Vector2? arrangedBox;
    private (float Width, Vector2 Size)? measured;

    public ReadOnlySpan<Letter> Letters => CollectionsMarshal.AsSpan(letters);

    public ReadOnlySpan<TextLine> Lines => CollectionsMarshal.AsSpan(lines);

    /// <summary>The width of the longest line at full size when nothing wraps.</summary>
    public float NaturalWidth { get; private set; }

    /// <summary>The font size that the last <see cref="Arrange"/> settled on.</summary>
    public float Size { get; private set; }

    /// <summary>
    /// Stays true after text has been paged or cut, because it is decided before either.
    /// </summary>
    public bool Overflows { get; private set; }

    /// <summary>
    /// Pages only rise from line to line, so the last line has the highest. Break always adds a
    /// line, even for empty text, but before the first Arrange there is none.
    /// </summary>
    public int PageCount => lines[^1].Page + 1;

    public TextLayout Set(string newText, in TextSettings newSettings)
    {
        if (newText != text || newSettings != settings)
        {
            (text, settings, arrangedBox, measured) = (newText, newSettings, null, null);
            RichText.Parse(text, settings, letters);
            Break(float.PositiveInfinity, Trial);
            NaturalWidth = Extent(Trial).X * settings.Size;
        }

        return this;
    }

    /// <summary>The room that the text takes at full size in a box of this width.</summary>
    public Vector2 Measure(float width)
    {
        if (measured?.Width != width)
        {
            Break(WrapWidth(width, settings.Size), Trial);
            measured = (width, Extent(Trial) * settings.Size);
        }

        return measured.Value.Size;
    }

    public TextLayout Arrange(Vector2 box)
    {
        if (arrangedBox == box)
        {
            return this;
        }

        arrangedBox = box;
        // A minimum of 0 turns shrinking off. With a size of 24 and a minimum of 20.5 the loop
        // tries 24, 23, 22, 21 and 20.5.
        float smallest = settings.MinSize > 0 ? MathF.Min(settings.MinSize, settings.Size) : settings.Size;
        for (Size = settings.Size; ; Size = MathF.Max(smallest, Size - 1))
        {
            bool splitWord = Break(WrapWidth(box.X, Size), lines);
            var extent = Extent(lines) * Size;

            // A lone line only needs room for its letters, not for the leading round them.
            float height = lines.Count == 1 ? extent.Y / settings.LineHeight : extent.Y;
            Overflows = extent.X > box.X + Slack || height > box.Y + Slack;
            // A split word also calls for a smaller size, even if the box holds everything; at the
            // smallest size the split stands.
            if (!(Overflows || splitWord) || Size <= smallest)
            {
                break;
            }
        }

        if (Overflows && settings.Overflow != TextOverflow.Spill)
        {
            Paginate(box.Y / Size);
            if (settings.Overflow == TextOverflow.Ellipsis)
            {
                Truncate(box.X / Size);
            }
        }

        return this;
    }

    /// <summary>
    /// Without wrapping the width is infinite, so only line breaks in the text end a line.
    /// </summary>
    private float WrapWidth(float width, float size) => settings.Wrap ? (width + Slack) / size : float.PositiveInfinity;

    private Vector2 Extent(List<TextLine> of)
    {
        var extent = Vector2.Zero;
        foreach (var line in of)
        {
            extent = new Vector2(MathF.Max(extent.X, line.Width), extent.Y + (line.Scale * settings.LineHeight));
        }

        return extent;
    }

    /// <summary>Returns whether a word was longer than a whole line and had to be split.</summary>
    private bool Break(float width, List<TextLine> into)
    {
        into.Clear();
        bool splitWord = false;
        int start = 0;
        int wordStart = 0;
        float pen = 0;
        for (int i = 0; i < letters.Count; i++)
        {
            char character = letters[i].Character;
            pen += letters[i].Advance;
            if (character == '\n')
            {
                into.Add(Line(start, i));
                (start, wordStart, pen) = (i + 1, i + 1, 0);
            }
            else if (character != ' ' && pen > width && i > start)
            {
                splitWord |= wordStart == start;
                int next = wordStart > start ? wordStart : i;
                // Goes back to the start of the moved word so that its advances are counted again.
                // With advances of 0.5 and a width of 2, "ab cd" overflows at "d", keeps "ab" and
                // resumes at "c".
                into.Add(Line(start, TrimEnd(start, next)));
                (start, wordStart, pen, i) = (next, next, 0, next - 1);
            }
            else if (character == ' ' || (character == '-' && i > wordStart))
            {
                wordStart = i + 1;
            }
        }

        into.Add(Line(start, letters.Count));
        return splitWord;
    }

    private int TrimEnd(int start, int end)
    {
        while (end > start && letters[end - 1].Character == ' ')
        {
            end--;
        }

        return end;
    }

    private TextLine Line(int start, int end)
    {
        float width = 0;
        // An empty line has no letters to take a scale from, and 1 keeps it at normal height.
        float scale = start == end ? 1 : 0;
        foreach (var letter in Letters[start..end])
        {
            width += letter.Advance;
            scale = MathF.Max(scale, letter.Scale);
        }

        return new TextLine(start, end, width, scale);
    }

    private void Paginate(float height)
    {
        int page = 0;
        float used = 0;
        for (int i = 0; i < lines.Count; i++)
        {
            float lineHeight = lines[i].Scale * settings.LineHeight;
            // The first line of a page stays there even if it is taller than the page, so no page
            // is empty.
            if (used > 0 && used + lineHeight > height + Slack)
            {
                (page, used) = (page + 1, 0);
            }

            used += lineHeight;
            lines[i] = lines[i] with { Page = page };
        }
    }

    private void Truncate(float width)
    {
        bool cut = lines.RemoveAll(static line => line.Page > 0) > 0;
        float dots = Font.Of(settings.Weight).Advance(Ellipsis);
        for (int i = 0; i < lines.Count; i++)
        {
            var line = lines[i];
            // When later pages were dropped, the last line left gets dots even if it fits.
            if (line.Width > width || (cut && i == lines.Count - 1))
            {
                // With a width of 5, dots of 1 and letters of 0.5, the line is cut to 8 letters.
                // It may end up empty, with only the dots.
                while (line.End > line.Start && line.Width + dots > width)
                {
                    line = Line(line.Start, TrimEnd(line.Start, line.End - 1));
                }

                lines[i] = line with { Width = line.Width + dots, Ellipsis = true };
            }
        }
    }
}
