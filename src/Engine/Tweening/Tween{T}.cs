namespace GaleFront.Engine.Tweening;

/// <summary>A tween of one value of its target.</summary>
public abstract class Tween<T> : Tween where T : struct
{
    public T From { get; set; }

    public T To { get; set; }

    /// <summary>The target's value now.</summary>
    public abstract T Value { get; set; }

    public override void SetStartToCurrentValue() => From = Value;

    public override void SetEndToCurrentValue() => To = Value;

    /// <summary>Sends the node from its present value to another; without a duration it is there at once.</summary>
    protected static TTween Begin<TTween>(Node node, float duration, T to) where TTween : Tween<T>, new()
    {
        var tween = Begin<TTween>(node, duration);
        (tween.From, tween.To) = (tween.Value, to);
        if (duration <= 0)
        {
            tween.StopAtEnd();
        }

        return tween;
    }
}
