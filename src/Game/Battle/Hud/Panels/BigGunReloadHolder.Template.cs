namespace GaleFront.Game.Battle.Hud.Panels;

public sealed partial class BigGunReloadHolder
{
    private const float BarLength = 120f;

    private readonly List<Tween> targetOnBaseTweens = [];
    private ProgressBarScaleWithColor bigGunReloadProgress = null!;
    private Tween canonImagePositionTween = null!;
    private Tween reloadBarScaleTween = null!;
    private SpriteRenderer targetOnBase = null!;

    /// <summary>While nobody holds the gun it stands alone in the middle; with an owner it makes room for the bar.</summary>
    public static BigGunReloadHolder Build() => Kit.Widget<BigGunReloadHolder>(holder =>
    {
        holder.BuildTargetMark();
        var fill = Kit.Image("ui_fill").Size(BarLength, 14).At(Anchor.Left, 4);
        return
        [
            Kit.Image("ui_track").Size(BarLength + 8f, 22).At(Anchor.Right, 14, -4).Holding(fill)
                .Tweened(new TweenScale { From = new(0f, 1f, 1f), Curve = Curve.EaseOut }, out holder.reloadBarScaleTween)
                .As(new ProgressBarScaleWithColor { barImageRect = fill.RectNode, barFullLength = BarLength, imagesToChangeColor = [fill] })
                .Into(out holder.bigGunReloadProgress),
            Kit.Icon("hud_cannon", 46).At(Anchor.Center, -66, -6).SlidingIn(66, 0, out holder.canonImagePositionTween),
        ];
    }).Size(200, 50).On(PanelStyle.Plain).CoveringField();

    private void BuildTargetMark()
    {
        var mark = new SpriteRenderer { Sprite = Pictures.Get("hud_target"), Size = new(3.2f), OnTop = true };
        targetOnBase = new Node("TargetOnBase") { LocalEulerAngles = new(90f, 0f, 0f) }.Add(mark).Hidden()
            .Tweened(new TweenScale(2f, 1f) { Duration = 0.5f, Curve = Curve.EaseOut }, out var closeIn)
            .Tweened(new TweenAlpha { From = 0f, To = 0.9f, Duration = 0.5f }, out var fade);
        targetOnBaseTweens.AddRange(closeIn, fade);
    }
}
