/*
 * Derives repeatable noise from coordinates alone, with no stored state: Hash scrambles two
 * integers, and Perlin blends four slopes that Slope draws from Hash at the corners of the
 * surrounding cell.
 */
namespace GaleFront.Engine.Geometry;

/// <summary>Smooth noise that is the same for the same coordinates.</summary>
public static class Noise
{
    /// <summary>About 0 to 1, with features about one unit wide.</summary>
    public static float Perlin(float x, float y)
    {
        var (column, row) = (Maths.FloorToInt(x), Maths.FloorToInt(y));
        var (dx, dy) = (x - column, y - row);
        var below = float.Lerp(Slope(column, row, dx, dy), Slope(column + 1, row, dx - 1, dy), Fade(dx));
        var above = float.Lerp(Slope(column, row + 1, dx, dy - 1), Slope(column + 1, row + 1, dx - 1, dy - 1), Fade(dx));
        // Unit slopes blend to at most about 0.707 either way; the factor turns that into 0.5.
        return 0.5f + float.Lerp(below, above, Fade(dy)) * 0.707f;
    }

    /// <summary>From 0 up to 1, unrelated between neighbours.</summary>
    public static float Hash(int x, int y)
    {
        var bits = (uint)x * 0x9E3779B1 ^ (uint)y * 0x85EBCA77;
        bits = (bits ^ bits >> 15) * 0x2C1B3C6D + 0x1B873593;
        bits = (bits ^ bits >> 12) * 0x297A2D39;
        // Only 24 bits are kept, which a float holds exactly, so the result cannot round up to 1.
        return ((bits ^ bits >> 15) >> 8) / (float)(1 << 24);
    }

    private static float Fade(float t) => t * t * t * (t * (t * 6 - 15) + 10);

    private static float Slope(int column, int row, float dx, float dy)
    {
        var (sin, cos) = MathF.SinCos(Hash(column, row) * MathF.Tau);
        return cos * dx + sin * dy;
    }
}
