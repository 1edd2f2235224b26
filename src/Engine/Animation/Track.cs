namespace GaleFront.Engine.Animation;

/// <summary>The keys of one channel of one node. The curve shapes each stretch between two keys.</summary>
public sealed record Track(string Node, Channel Channel, Curve Curve, (float Time, Vector3 Value)[] Keys)
{
    public Vector3 Sample(float time)
    {
        if (time <= Keys[0].Time)
        {
            return Keys[0].Value;
        }

        for (var i = 1; i < Keys.Length; i++)
        {
            if (time < Keys[i].Time)
            {
                return Vector3.Lerp(Keys[i - 1].Value, Keys[i].Value, Curve.Evaluate(Maths.InverseLerp(Keys[i - 1].Time, Keys[i].Time, time)));
            }
        }

        return Keys[^1].Value;
    }
}
