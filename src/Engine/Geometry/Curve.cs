namespace GaleFront.Engine.Geometry;

/// <summary>A value as a function of time, usually both from 0 to 1.</summary>
public sealed class Curve(Func<float, float> function)
{
    private const float Overshoot = 1.70158f;

    public static Curve Linear { get; } = new(t => t);

    public static Curve EaseIn { get; } = new(t => t * t);

    public static Curve EaseOut { get; } = new(t => 1 - (1 - t) * (1 - t) * (1 - t));

    public static Curve EaseInOut { get; } = new(t => t * t * (3 - 2 * t));

    /// <summary>Shoots a little past 1 and settles.</summary>
    public static Curve EaseOutBack { get; } = new(t => 1 + (t - 1) * (t - 1) * ((Overshoot + 1) * (t - 1) + Overshoot));

    /// <summary>From 0 up to 1 and back to 0.</summary>
    public static Curve Arc { get; } = new(t => 4 * t * (1 - t));

    /// <summary>Straight lines through the keys, which are in order of time; level before the first and after the last.</summary>
    public static Curve Through(params (float Time, float Value)[] keys) => new(t => Sample(keys, t, Linear));

    /// <summary>Like <see cref="Through"/>, but easing into and out of each key.</summary>
    public static Curve Smooth(params (float Time, float Value)[] keys) => new(t => Sample(keys, t, EaseInOut));

    public float Evaluate(float time) => function(time);

    private static float Sample((float Time, float Value)[] keys, float time, Curve blend)
    {
        if (time <= keys[0].Time)
        {
            return keys[0].Value;
        }

        for (var i = 1; i < keys.Length; i++)
        {
            if (time < keys[i].Time)
            {
                return float.Lerp(keys[i - 1].Value, keys[i].Value, blend.Evaluate(Maths.InverseLerp(keys[i - 1].Time, keys[i].Time, time)));
            }
        }

        return keys[^1].Value;
    }
}
