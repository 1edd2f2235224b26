/*
 * Interpolates the corner and the size of a Rect separately, then writes them to the widget's
 * anchored position and SizeDelta together; Begin reads its starting Rect from those same two
 * properties.
 */
namespace GaleFront.Game.UI.Framework.Tweens;

/// <summary>Moves and sizes a widget: x and y are its anchored position.</summary>
public sealed class TweenRectUI : ValueTween<Rect>
{
    public override Rect value
    {
        get => new(this.RectNode.AnchoredPosition, this.RectNode.SizeDelta);
        set => (this.RectNode.AnchoredPosition, this.RectNode.SizeDelta) = (value.Min, value.Size);
    }

    public static TweenRectUI Begin(Node node, float duration, Rect target) => Begin<TweenRectUI>(node, duration, target);

    protected override void OnUpdate(float factor, bool isFinished) =>
        value = new Rect(Vector2.Lerp(from.Min, to.Min, factor), Vector2.Lerp(from.Size, to.Size, factor));
}
