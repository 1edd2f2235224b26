using GaleFront.Game.UI.Framework.Tweens;

namespace GaleFront.Game.Tutorial.Overlay;

public sealed partial class HandPointer
{
    private const float PressTime = 0.36f;

    /// <summary>The picture points up; these turn it about its fingertip, by pose.</summary>
    private static readonly float[] handPoseRotations = [148, 32, 84];
    private static readonly Vector2[] handPosePositions = [default, default, new(96, 0)];

    /// <summary>Where the fingertip is in the picture, from its bottom left.</summary>
    private static readonly Vector2 Fingertip = new(0.41f, 0.96f);

    private Node spriteObject = null!;
    private RectNode handRect = null!;
    private DragTween dragTween = null!;
    private Tween alphaTween = null!;
    private Tween clickAlphaTween = null!;
    private Tween cardAlphaTween = null!;
    private Tween pressRotationTween = null!;
    private Tween pressLiftTween = null!;

    /// <summary>A hidden hand. It finds its target from under any parent, and never takes the pointer.</summary>
    public static HandPointer Build() => Kit.Widget<HandPointer>(hand =>
    [
        Kit.Box(
                Kit.Icon("tutorial_ripple", 190).With(hand.clickAlphaTween = new RippleTween { Duration = 0.6f, Curve = Curve.EaseOut }),
                Kit.Image("tutorial_card").Rotated(8).With(hand.cardAlphaTween = new TweenAlpha { From = 0, To = 0.92f, Duration = Theme.EaseTime }),
                Kit.Box(hand.Glove()).Size(0, 0).Into(out hand.handRect))
            .Size(0, 0).Into(out hand.spriteObject).Hidden()
            .With(new FadeGroup()).With(hand.alphaTween = new TweenAlpha { From = 0, Duration = Theme.EaseTime }),
    ]).Size(0, 0).Set(hand => hand.dragTween = hand.Node.Add(new DragTween { Curve = Curve.EaseInOut }));

    private Image Glove() => Kit.Image("tutorial_hand").Set(glove => glove.RectNode.Pivot = Fingertip)
        .With(pressRotationTween = new TweenRotation { From = new(0, 0, 9), Duration = PressTime, Curve = Curve.EaseIn })
        .With(pressLiftTween = new TweenPositionUI { from = new(4, -40), Duration = PressTime, Curve = Curve.EaseIn });
}
