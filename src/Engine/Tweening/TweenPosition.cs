/*
 * Each step writes a blend of From and To into the node's local position.
 */
namespace GaleFront.Engine.Tweening;

/// <summary>Moves its node, in its parent's space.</summary>
public sealed class TweenPosition : Tween<Vector3>
{
    public override Vector3 Value
    {
        get => Node.LocalPosition;
        set => Node.LocalPosition = value;
    }

    public static TweenPosition Begin(Node node, float duration, Vector3 to) => Begin<TweenPosition>(node, duration, to);

    /// <summary>
    /// Lerp does not clamp, so a curve value of 1.1 lands a tenth beyond To.
    /// </summary>
    protected override void OnUpdate(float factor, bool isFinished) => Value = Vector3.Lerp(From, To, factor);
}
