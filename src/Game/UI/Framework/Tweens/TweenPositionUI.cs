/*
 * Moves a widget by writing an interpolated point to its anchored position, the same property that
 * Begin reads for the starting point through ValueTween.
 */
namespace GaleFront.Game.UI.Framework.Tweens;

/// <summary>Moves a widget's anchored position.</summary>
public sealed class TweenPositionUI : ValueTween<Vector2>
{
    public override Vector2 value
    {
        get => this.RectNode.AnchoredPosition;
        set => this.RectNode.AnchoredPosition = value;
    }

    public static TweenPositionUI Begin(Node node, float duration, Vector2 target) => Begin<TweenPositionUI>(node, duration, target);

    protected override void OnUpdate(float factor, bool isFinished) => value = Vector2.Lerp(from, to, factor);
}
