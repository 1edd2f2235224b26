/*
 * Holds the two ends of a tween over a value that subclasses read and write; Begin takes the
 * widget's current value as the start, so its caller supplies just the target.
 */
namespace GaleFront.Game.UI.Framework.Tweens;

/// <summary>A tween of one value of a widget.</summary>
public abstract class ValueTween<T> : Tween where T : struct
{
    public T from;
    public T to;

    /// <summary>The target's value now.</summary>
    public abstract T value { get; set; }

    public override void SetStartToCurrentValue() => from = value;

    public override void SetEndToCurrentValue() => to = value;

    protected static TTween Begin<TTween>(Node node, float duration, T target) where TTween : ValueTween<T>, new()
    {
        var tween = Begin<TTween>(node, duration);
        tween.SetStartToCurrentValue();
        tween.to = target;
        // Comes after both ends are set, since a tween without duration is finished here.
        if (duration <= 0)
        {
            tween.StopAtEnd();
        }

        return tween;
    }
}
