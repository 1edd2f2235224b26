namespace GaleFront.Engine.Tweening;

/// <summary>Turns its node. Each angle runs on its own, so 0 to 360 is a full turn.</summary>
public sealed class TweenRotation : Tween<Vector3>
{
    public override Vector3 Value
    {
        get => Node.LocalEulerAngles;
        set => Node.LocalEulerAngles = value;
    }

    public static TweenRotation Begin(Node node, float duration, Vector3 to) => Begin<TweenRotation>(node, duration, to);

    protected override void OnUpdate(float factor, bool isFinished) => Value = Vector3.Lerp(From, To, factor);
}
