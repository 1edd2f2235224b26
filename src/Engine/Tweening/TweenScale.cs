/*
 * Each step overwrites the node's local scale with a blend of From and To.
 */
namespace GaleFront.Engine.Tweening;

/// <summary>Scales its node.</summary>
public sealed class TweenScale : Tween<Vector3>
{
    /// <summary>
    /// The generic Begin needs a constructor without parameters; an end left at the default zero
    /// would shrink the node to nothing.
    /// </summary>
    public TweenScale() => From = To = Vector3.One;

    public TweenScale(float from, float to) => (From, To) = (new Vector3(from), new Vector3(to));

    public override Vector3 Value
    {
        get => Node.LocalScale;
        set => Node.LocalScale = value;
    }

    public static TweenScale Begin(Node node, float duration, Vector3 to) => Begin<TweenScale>(node, duration, to);

    protected override void OnUpdate(float factor, bool isFinished) => Value = Vector3.Lerp(From, To, factor);
}
