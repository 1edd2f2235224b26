using HarfBuzzSharp;
using SkiaSharp;

namespace GaleFront.Engine.UI.Text;

/// <summary>How much nearer or further than usual a typeface sets each pair of characters.</summary>
internal sealed class Kerning
{
    // Letters are painted one by one, so "fi" must not be measured as a single shape.
    private static readonly Feature[] NoLigatures = [Feature.Parse("-liga")];

    private readonly HarfBuzzSharp.Font shaper;
    private readonly float unitsPerEm;
    private readonly Dictionary<(char, char), float> pairs = [];

    public Kerning(SKData fontFile)
    {
        using var blob = new Blob(fontFile.Data, (int)fontFile.Size, MemoryMode.Duplicate);
        using var face = new Face(blob, 0);
        (shaper, unitsPerEm) = (new HarfBuzzSharp.Font(face), face.UnitsPerEm);
    }

    /// <summary>As a share of the font size; negative draws the two together. Digits keep their places, so that a counter does not wobble.</summary>
    public float Between(char left, char right)
    {
        if (char.IsAsciiDigit(left) || char.IsAsciiDigit(right) || char.IsWhiteSpace(left) || char.IsWhiteSpace(right))
        {
            return 0;
        }

        return pairs.TryGetValue((left, right), out var shift) ? shift : pairs[(left, right)] = Shape(left, right);
    }

    private float Shape(char left, char right)
    {
        using var buffer = new HarfBuzzSharp.Buffer();
        buffer.AddUtf16([left, right]);
        buffer.GuessSegmentProperties();
        shaper.Shape(buffer, NoLigatures);
        return buffer.Length == 2
            ? (buffer.GetGlyphPositionSpan()[0].XAdvance - shaper.GetHorizontalGlyphAdvance(buffer.GetGlyphInfoSpan()[0].Codepoint)) / unitsPerEm
            : 0;
    }
}
