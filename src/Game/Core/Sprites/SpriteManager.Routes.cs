/*
 * Paints the textures for the route's lines in code, dark ahead, blue behind and gold for the
 * current stretch. Each material is made on first use and then kept, so all users of a property
 * share one object.
 */
namespace GaleFront.Game.Core.Sprites;

// The lines of the league map's route.
public sealed partial class SpriteManager
{
    private static readonly Color RouteAhead = Color.Hex("#4C5870"), RouteBehind = Color.Hex("#52B4FF");

    public Material divisionsDashedDarkLineMaterial => field ??= RouteLine(RouteAhead, dashed: true);
    public Material divisionsDashedBlueLineMaterial => field ??= RouteLine(RouteBehind, dashed: true);
    public Material divisionsSolidDarkLineMaterial => field ??= RouteLine(RouteAhead, dashed: false);
    public Material divisionsSolidBlueLineMaterial => field ??= RouteLine(RouteBehind, dashed: false);
    public Material divisionsSolidCurrentLineMaterial => field ??= RouteLine(Theme.Gold, dashed: false);

    /// <summary>A round cord with an inked edge, lit from above.</summary>
    private static Material RouteLine(Color color, bool dashed) => new()
    {
        Blend = BlendMode.Alpha,
        Texture = BuiltInTextures.Paint(dashed ? 16 : 1, 32, uv =>
        {
            // Runs from 0 along the middle of the line to 1 at either edge.
            var fromMiddle = MathF.Abs(uv.Y - 0.5f) * 2;
            var cord = Color.Lerp(Color.Lerp(color, Color.White, 0.3f), color, fromMiddle / 0.4f);
            // A dash fills the first 60% of each repeat. Across the line, alpha falls from 1 at
            // 0.7 to 0 at the edge, so 0.85 gives a half.
            var alpha = dashed && uv.X > 0.6f ? 0 : Maths.InverseLerp(1, 0.7f, fromMiddle);
            return Color.Lerp(cord, Theme.Panel, Maths.InverseLerp(0.42f, 0.68f, fromMiddle)).WithAlpha(alpha);
        }),
    };
}
