using GaleFront.Game.Battle.View.Marks;

namespace GaleFront.Game.Battle.View.Bars;

public sealed partial class HealthBarForUnit
{
    // The plate is no wider than its number: in a crowd it lies over other squads.
    private const float OneDigitPlate = 26, TwoDigitPlate = 40;

    public static HealthBarForUnit Build()
    {
        var root = BarParts.Root("HealthBar");
        var holder = root.AddRect("Holder");

        var badge = holder.AddRect("Badge").Add<FadeGroup>();
        var levelBack = badge.Node.AddPicture("bar_level", new Vector2(OneDigitPlate, 26), new Vector2(-1, 0));
        levelBack.RectNode.Pivot = new Vector2(0, 0.5f);
        var level = levelBack.Node.AddText(Theme.SmallestSize / FarScale, new Vector2(36), new Vector2(0.5f, 0));
        var classBack = badge.Node.AddPicture("bar_badge", new Vector2(32), new Vector2(-11, 0));
        var classIcon = classBack.Node.AddPicture(null, new Vector2(24));
        (classIcon.Grey, classIcon.Highlight) = (1, 0.5f);

        var strip = holder.AddStripFrame().Node;
        var ghost = strip.AddPicture(null, BarParts.StripSize);
        var health = strip.AddPicture(null, BarParts.StripSize);

        return root.Add(new HealthBarForUnit
        {
            rectTransform = root,
            holder = holder,
            itemHalfSize = new Vector2(60),
            separateLinesHolder = strip,
            healthScaleTween = strip.Add(new TweenScale { From = new Vector3(0, 1, 1), Duration = 0.15f, Curve = Curve.EaseOut }),
            badgeAlphaTween = badge.Fade(0, 1, 0.2f),
            badgePositionTween = badge.Node.Add(new TweenPosition { From = new(0, 11, 0), To = new(0, 21, 0), Duration = 0.15f }),
            levelText = level,
            unitClassIcon = classIcon,
            unitClassBack = classBack,
            levelBack = levelBack,
            healthImage = health,
            ghostHealthImage = ghost,
        });
    }

    private static Node AddSeparateLine(Node strip)
    {
        var line = strip.AddPicture(null, BarParts.StripSize with { X = 1.5f });
        line.Color = Color.Black.WithAlpha(0.45f);
        return line.Node;
    }
}
