namespace GaleFront.Engine.Tweening;

/// <summary>Fades the first of these on its node: a <see cref="FadeGroup"/>, a <see cref="Graphic"/>, a <see cref="SpriteRenderer"/>.</summary>
public sealed class TweenAlpha : Tween<float>
{
    private IFadeable? target;

    public TweenAlpha() => From = To = 1;

    public override float Value
    {
        get => Target.Alpha;
        set => Target.Alpha = value;
    }

    /// <summary>A node with nothing to fade gets a group, and so fades with all below it.</summary>
    private IFadeable Target => target ??= Get<FadeGroup>() ?? Get<IFadeable>() ?? Node.Add<FadeGroup>();

    public static TweenAlpha Begin(Node node, float duration, float to) => Begin<TweenAlpha>(node, duration, to);

    protected override void OnUpdate(float factor, bool isFinished) => Value = Maths.Lerp(From, To, factor);
}
