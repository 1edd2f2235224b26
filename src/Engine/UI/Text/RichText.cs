/*
 * Turns a marked-up string into letters that each carry their font, scale and colour. Parse walks
 * the text once, and Apply changes the current style when it meets a tag. A second pass adds
 * kerning, which needs the following letter. The style lives in static fields that Parse resets,
 * so two calls must not overlap.
 */
using System.Globalization;

namespace GaleFront.Engine.UI.Text;

/// <summary>Reads the tags <c>color</c>, <c>b</c>, <c>size</c> and <c>br</c>. Anything else in angle brackets is ordinary text.</summary>
internal static class RichText
{
    private static readonly Stack<Color> Colors = [];
    private static readonly Stack<float> Scales = [];
    private static bool bold;

    public static void Parse(string text, in TextSettings settings, List<Letter> letters)
    {
        letters.Clear();
        Colors.Clear();
        Scales.Clear();
        bold = false;
        for (int i = 0; i < text.Length; i++)
        {
            char character = text[i];
            // A tag that Apply refuses falls through, and its bracket is added like other
            // characters.
            if (character == '<' && settings.Tags && text.IndexOf('>', i) is > 0 and var end)
            {
                var tag = text.AsSpan(i + 1, end - i - 1);
                if (tag is "br")
                {
                    (character, i) = ('\n', end);
                }
                else if (Apply(tag, settings.Size))
                {
                    i = end;
                    continue;
                }
            }

            // Dropping the carriage return makes "\r\n" a single line break.
            if (character != '\r')
            {
                letters.Add(new Letter(
                    character == '\t' ? ' ' : settings.AllCaps ? char.ToUpperInvariant(character) : character,
                    Font.Of(bold ? FontWeight.Black : settings.Weight),
                    Scales.TryPeek(out float scale) ? scale : 1,
                    Colors.TryPeek(out var color) ? color : null));
            }
        }

        // The last letter has no neighbour and keeps a kerning of 0.
        for (int i = 0; i < letters.Count - 1; i++)
        {
            letters[i] = letters[i] with { Kerning = letters[i].Font.Kerning.Between(letters[i].Character, letters[i + 1].Character) };
        }
    }

    private static bool Apply(ReadOnlySpan<char> tag, float fontSize)
    {
        switch (tag)
        {
            case "b" or "/b":
                bold = tag is "b";
                return true;
            // Closing more often than opening does no harm, since TryPop ignores an empty stack.
            case "/color" or ['/', 'c', 'o', 'l', 'o', 'r', '=', ..]:
                Colors.TryPop(out _);
                return true;
            case "/size":
                Scales.TryPop(out _);
                return true;
            case ['c', 'o', 'l', 'o', 'r', '=', .. var value] when ParseColor(value.Trim('"')) is { } color:
                Colors.Push(color);
                return true;
            // At a font size of 24, "36" gives 1.5 and "50%" gives 0.5. A nested size replaces the
            // outer one until it is closed. Signs and empty values fail to parse, so the tag stays
            // visible as text.
            case ['s', 'i', 'z', 'e', '=', .. var value]
                when float.TryParse(value.TrimEnd('%'), NumberStyles.AllowDecimalPoint, CultureInfo.InvariantCulture, out float size):
                Scales.Push(Math.Clamp(size / (value[^1] == '%' ? 100 : fontSize), 0.1f, 4));
                return true;
            default:
                return false;
        }
    }

    /// <summary>
    /// Six digits get full opacity by shifting in FF; eight bring their own alpha. Names match in
    /// lower case only.
    /// </summary>
    private static Color? ParseColor(ReadOnlySpan<char> value) => value switch
    {
        ['#', .. var digits] when digits.Length is 6 or 8 && uint.TryParse(digits, NumberStyles.AllowHexSpecifier, null, out uint number) =>
            FromRgba(digits.Length == 6 ? (number << 8) | 0xFF : number),
        "white" => Color.White,
        "black" => Color.Black,
        "red" => FromRgba(0xF0524AFF),
        "green" => FromRgba(0x6FD25BFF),
        "blue" => FromRgba(0x3FA7F5FF),
        "yellow" => FromRgba(0xFFE05AFF),
        "orange" => FromRgba(0xFFB52EFF),
        _ => null,
    };

    private static Color FromRgba(uint rgba) =>
        new((rgba >> 24) / 255f, (byte)(rgba >> 16) / 255f, (byte)(rgba >> 8) / 255f, (byte)rgba / 255f);
}
