using System.Globalization;
using GaleFront.Game.UI.Framework.Tweens;

namespace GaleFront.Game.Battle.Hud;

/// <summary>What the templates of the battle screen add to the kit.</summary>
internal static class HudKit
{
    private const float SlideTime = 0.35f;

    /// <summary>Keeps presses and drops on the widget from reaching the field.</summary>
    public static T CoveringField<T>(this T widget) where T : Component => widget.Blocking().Tagged(BattleCanvas.PointerOverUITag);

    /// <summary>Keeps a placed widget this far from its place until the tween plays forward.</summary>
    public static T SlidingIn<T>(this T widget, float x, float y, out Tween tween) where T : Component
    {
        var place = widget.RectNode.AnchoredPosition;
        var slide = new TweenPositionUI { from = place + new Vector2(x, y), to = place, Duration = SlideTime, Curve = Curve.EaseOut };
        return widget.Tweened(slide, out tween);
    }

    /// <summary>Swells and settles each time the tween is restarted.</summary>
    public static T Popping<T>(this T widget, float scale, out Tween tween) where T : Component =>
        widget.Tweened(new TweenScale(1f, scale) { Duration = 0.25f, Curve = Curve.Arc }, out tween);

    /// <summary>Unseen until the tween plays forward.</summary>
    public static T FadingIn<T>(this T widget, out Tween tween) where T : Component =>
        widget.Tweened(new TweenAlpha { From = 0f, Duration = 0.15f }, out tween);

    /// <summary>Gives the widget a tween, at rest at its beginning.</summary>
    public static T Tweened<T>(this T widget, Tween added, out Tween tween) where T : Component
    {
        (tween = widget.Node.Add(added)).StopAtBeginning();
        return widget;
    }

    public static string Digits(this int number) => number.ToString(CultureInfo.InvariantCulture);
}
