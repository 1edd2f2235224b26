/*
 * Builds the node tree of a unit's bar and the tweens that open it. The strip and the badge hang
 * from one holder: the strip scales out from zero width, while the class icon and the level slide
 * apart to its two ends. Init later fills in what depends on the unit, such as sprites, colours
 * and the level's width.
 */
using GaleFront.Game.Battle.View.Marks;

namespace GaleFront.Game.Battle.View.Bars;

public sealed partial class HealthBarForUnit
{
    /// <summary>
    /// Shared by the strip's scale and both slides, so the icon and the level move in step with the
    /// opening strip.
    /// </summary>
    private const float SlideTime = 0.15f;
    private const float PipSize = 26, PlateHeight = 27;

    // The plate is no wider than its number: with the strip open, the whole bar is as wide as a cell from afar.
    private const float OneDigitPlate = 16, TwoDigitPlate = 28;

    public static HealthBarForUnit Build()
    {
        var root = BarParts.Root("HealthBar");
        var holder = root.AddRect("Holder");

        // The scale tween and the separate lines both go on this node, so the lines stretch and
        // shrink with the strip.
        var strip = holder.AddStripFrame().Node;
        // Its fill is kept at or above the health's, so it has to lie beneath for the difference
        // to show as a trail.
        var ghost = strip.AddPicture(null, BarParts.StripSize);
        var health = strip.AddPicture(null, BarParts.StripSize);

        var badge = holder.AddRect("Badge").Add<FadeGroup>();
        var levelBack = badge.Node.AddPicture("bar_level", new Vector2(OneDigitPlate, PlateHeight));
        // Held by its left edge, the plate grows only to the right when a second digit widens it
        // from 16 to 28.
        levelBack.RectNode.Pivot = new Vector2(0, 0.5f);

        // A pennant with a chevron, as on a card: a bare number beside a soldier would read as a head count.
        levelBack.Node.AddPicture("bar_rank", new Vector2(14, 9), new Vector2(0, -8));
        var level = levelBack.Node.AddText(Theme.SmallestSize, new Vector2(36), new Vector2(0, 4));
        (level.Weight, level.Material, level.Color) = (FontWeight.Medium, TextMaterial.Plain, Theme.QuietText);

        var classBack = badge.Node.AddPicture("bar_badge", new Vector2(PipSize));
        var classIcon = classBack.Node.AddPicture(null, new Vector2(PipSize - 5));

        // The strip's right end. The icon opens to 11 units left of the other end, so its back, 26
        // wide, still overlaps the strip by 2.
        var stripEnd = BarParts.StripPlace.X + BarParts.StripSize.X / 2;
        return root.Add(new HealthBarForUnit
        {
            rectTransform = root,
            holder = holder,
            itemHalfSize = new Vector2(60),
            separateLinesHolder = strip,
            healthScaleTween = strip.Add(new TweenScale { From = new Vector3(0, 1, 1), Duration = SlideTime, Curve = Curve.EaseOut }),
            badgeAlphaTween = badge.Fade(0, 1, 0.2f),
            classIconPositionTween = Slide(classBack, -8, stripEnd - BarParts.StripSize.X - PipSize / 2 + 2),
            levelBackPositionTween = Slide(levelBack, 4, stripEnd + 1),
            levelText = level,
            unitClassIcon = classIcon,
            unitClassBack = classBack,
            levelBack = levelBack,
            healthImage = health,
            ghostHealthImage = ghost,
        });
    }

    private static TweenPosition Slide(Image part, float shut, float open) =>
        part.Node.Add(new TweenPosition { From = Vector3.UnitX * shut, To = Vector3.UnitX * open, Duration = SlideTime, Curve = Curve.EaseOut });

    /// <summary>
    /// PlaceSeparateLines calls this only when it runs short of lines, and positions the line
    /// itself.
    /// </summary>
    private static Node AddSeparateLine(Node strip)
    {
        var line = strip.AddPicture(null, BarParts.StripSize with { X = 1.5f });
        line.Color = Color.Black.WithAlpha(0.22f);
        return line.Node;
    }
}
