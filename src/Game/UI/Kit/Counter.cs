using GaleFront.Game.Core.Formatting;

namespace GaleFront.Game.UI;

/// <summary>Runs the number in its node's label up or down to a new value.</summary>
public sealed class Counter : Tween
{
    private int from;
    private int shown;

    public Counter() => (Duration, Curve) = (0.6f, Curve.EaseOut);

    public Func<int, string> Format { get; set; } = IntegerCut.SeparateThousands;

    /// <summary>The value that it shows or is counting to. Setting it shows the value at once.</summary>
    public int Value
    {
        get;
        set
        {
            field = from = value;
            StopAtEnd();
        }
    }

    public void CountTo(int value)
    {
        var start = shown;
        Value = value;
        from = start;
        Restart();
    }

    protected override void OnUpdate(float factor, bool isFinished)
    {
        shown = (int)Math.Round(double.Lerp(from, Value, factor));
        Require<Label>().Text = Format(shown);
    }
}
