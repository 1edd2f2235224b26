/*
 * Draws rings round one centre, seven thin ones whose alpha climbs outwards and then a wide one in
 * full colour, each built by DrawRing from quads between neighbouring directions.
 */
using GaleFront.Engine.UI.Drawing;

namespace GaleFront.Game.Tutorial.Overlay;

/// <summary>Covers the screen with its colour, except for the circle inside its own rectangle.</summary>
public sealed class FocusShade : Graphic
{
    private const int Sectors = 48;
    private const int FeatherBands = 8;
    private const float FeatherWidth = 40;

    /// <summary>Further than any corner of any canvas.</summary>
    private const float Reach = 6000;

    /// <summary>
    /// The rings lie outside the rectangle, whose width only sets the size of the hole.
    /// </summary>
    protected override bool KeepsToRect => false;

    protected override void Draw(Painter painter)
    {
        const float band = FeatherWidth / FeatherBands;
        var radius = RectNode.Width / 2;
        // Each band is 40 / 8 = 5 units wide with i / 8 of the alpha, so a hole of radius 100
        // reaches full colour at 135.
        for (var i = 1; i < FeatherBands; i++, radius += band)
        {
            DrawRing(painter, radius, radius + band, Color.WithAlpha(Alpha * i / FeatherBands));
        }

        DrawRing(painter, radius, Reach, Color);
    }

    private static void DrawRing(Painter painter, float inner, float outer, Color color)
    {
        var texel = new Vector2(0.5f);
        for (var sector = 0; sector < Sectors; sector++)
        {
            // The last sector wraps to direction 0, so the ring closes on the points it began
            // with.
            var (from, to) = (Direction(sector), Direction((sector + 1) % Sectors));
            painter.Quad(Texture.White, [from * inner, from * outer, to * outer, to * inner], [texel, texel, texel, texel], color);
        }
    }

    private static Vector2 Direction(int sector)
    {
        var (sin, cos) = MathF.SinCos(sector * MathF.Tau / Sectors);
        return new Vector2(cos, sin);
    }
}
