/*
 * Moves and stretches a centred fill so that its left end stays put while its right end follows
 * Value. Build supplies half the length as maxX, and WhenCreated records the full scale that the
 * setter multiplies.
 */
namespace GaleFront.Game.UI.Progress.Chests.Opening;

/// <summary>A bar that grows from its left end, with a spark that blinks at its tip whenever it moves.</summary>
public sealed class ProgressBarForCardInChest : Component
{
    private TweenScale blinkTweenScale = null!;
    private Node bar = null!;
    private float maxX;
    private Vector3 defaultSize;

    public float Value
    {
        set
        {
            var share = Maths.Clamp01(value);
            // With length 200, maxX is 100: at a share of 0.5 the centre goes to -50 and the
            // half-wide fill spans -100 to 0, so the spark belongs at 0.
            bar.LocalPosition = new(share * maxX - maxX, 0, 0);
            bar.LocalScale = defaultSize with { X = share * defaultSize.X };
            blinkTweenScale.Node.LocalPosition = new(2 * share * maxX - maxX, 0, 0);
            blinkTweenScale.Restart();
        }
    }

    public static ProgressBarForCardInChest Build(float length) => Kit.Widget<ProgressBarForCardInChest>(widget =>
    [
        Kit.Image("ui_track").Fill(-4),
        Kit.Image("ui_fill").Tinted(Theme.Rare).Size(length, 32).Into(out widget.bar),
        Kit.Icon("ui_spark", 72).As(widget.blinkTweenScale = new TweenScale(0, 1) { Curve = Curve.Arc }),
    ]).Size(length, 32).Set(widget => widget.maxX = length / 2);

    protected override void WhenCreated() => defaultSize = bar.LocalScale;
}
