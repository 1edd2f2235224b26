/*
 * Returns the path itself as the text; GetTextByPath turns null into an empty string.
 */
namespace GaleFront.Game.StandIns;

public static class TextTranslate
{
    public static string GetTextByPath(string? path, string[]? p = null) => path ?? "";
    public static string Format(string path, params ReadOnlySpan<object?> values) => path;
}
