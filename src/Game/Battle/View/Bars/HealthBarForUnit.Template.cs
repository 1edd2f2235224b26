namespace GaleFront.Game.Battle.View.Bars;

public sealed partial class HealthBarForUnit
{
    public static HealthBarForUnit Build()
    {
        var root = BarParts.Root("HealthBar");
        var holder = root.AddRect("Holder");

        var badge = holder.AddRect("Badge").Add<FadeGroup>();
        var levelBack = badge.Node.AddPicture("bar_level", new Vector2(32, 25), new Vector2(13, 0));
        var level = levelBack.Node.AddText(22, new Vector2(22, 28), new Vector2(1.5f, 0));
        level.MinFontSize = 17;
        var classBack = badge.Node.AddPicture("bar_badge", new Vector2(32), new Vector2(-12, 0));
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
