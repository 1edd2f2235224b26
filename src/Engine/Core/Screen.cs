/*
 * Holds the size and density of the drawing surface, which Resize replaces together before it
 * raises Resized, so handlers read the new values.
 */
namespace GaleFront.Engine.Core;

/// <summary>The drawing surface, in pixels with y up from the bottom left.</summary>
public static class Screen
{
    private const float DefaultDpi = 96;

    public static event Action? Resized;

    public static int Width { get; private set; } = 1920;

    public static int Height { get; private set; } = 1080;

    /// <summary>Never 0.</summary>
    public static float Dpi { get; private set; } = DefaultDpi;

    public static Vector2 Size => new(Width, Height);

    public static float Aspect => (float)Width / Height;

    /// <summary>
    /// Each side is at least 1, so Aspect never divides by zero: 0 by 0 becomes 1 by 1.
    /// </summary>
    public static void Resize(int width, int height, float dpi = DefaultDpi)
    {
        (Width, Height, Dpi) = (Math.Max(width, 1), Math.Max(height, 1), dpi > 0 ? dpi : DefaultDpi);
        Log.Guard(Resized);
    }
}
