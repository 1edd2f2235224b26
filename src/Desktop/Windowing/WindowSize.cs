/*
 * A window's width and height, with their limits and a command line option that reads them from
 * text.
 */
using System.CommandLine;

namespace GaleFront.Desktop.Windowing;

/// <summary>The size of a window, written as "1280x720".</summary>
public readonly record struct WindowSize(int Width, int Height)
{
    private const int LongestSide = 8192;

    public static WindowSize Default { get; } = new(1280, 720);

    public static WindowSize Smallest { get; } = new(320, 180);

    public static Option<WindowSize?> Option() => new("--size")
    {
        Description = "The size of the window.",
        HelpName = "WxH",
        CustomParser = argument =>
        {
            var text = argument.Tokens[0].Value;
            if (Parse(text) is { } size)
            {
                return size;
            }

            // Null alone would look like a size left out, which GameWindow.Open answers with one
            // of its own; the error tells the two apart.
            argument.AddError($"\"{text}\" is not a size from {Smallest} to {new WindowSize(LongestSide, LongestSide)}.");
            return null;
        },
    };

    public override string ToString() => $"{Width}x{Height}";

    /// <summary>
    /// Exactly two whole numbers must remain after the split, so "1280x720" passes and "1280x720x1"
    /// gives null. The bounds are inclusive: "320x180" and "8192x8192" both pass, "320x179" does
    /// not.
    /// </summary>
    private static WindowSize? Parse(string text) =>
        text.Split('x', 'X') is [var left, var right] && int.TryParse(left, out var width) && int.TryParse(right, out var height)
        && width >= Smallest.Width && height >= Smallest.Height && Math.Max(width, height) <= LongestSide
            ? new WindowSize(width, height)
            : null;
}
