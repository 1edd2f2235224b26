/*
 * Builds the gauge and the target mark, and hands their tweens to the fields through which
 * BigGunChangeFraction drives them. The barrel and the breech sit in one carriage, so a single
 * scale mirrors both. The mark is made apart from the widget tree, as WhenCreated spawns it under
 * the battle's own node.
 */
namespace GaleFront.Game.Battle.Hud.Panels;

public sealed partial class BigGunReloadHolder
{
    /// <summary>
    /// Width of the fill at value 1; the empty length stays at its default of 0, so half a load is
    /// 172 wide.
    /// </summary>
    private const float BarLength = 344f;
    /// <summary>
    /// Serves both as the breech's place and as its slide: placed at -196 and shifted by +196, it
    /// rests at 0, the middle, until the tween plays.
    /// </summary>
    private const float BreechOffset = 196f;

    /// <summary>
    /// The shrinking and the fading of the mark, which are reset and played together.
    /// </summary>
    private readonly List<Tween> targetOnBaseTweens = [];
    private ProgressBarScaleWithColor bigGunReloadProgress = null!;
    private Tween canonImagePositionTween = null!;
    private Tween reloadBarScaleTween = null!;
    private SpriteRenderer targetOnBase = null!;

    // Mirrored, so that the barrel always points at the base under fire.
    private Node carriage = null!;

    /// <summary>The gauge is the gun itself. Unheld, its breech rests in the middle; with an owner it runs out a barrel that fills as it loads.</summary>
    public static BigGunReloadHolder Build() => Kit.Widget<BigGunReloadHolder>(holder =>
    {
        holder.BuildTargetMark();
        var fill = Kit.Image("ui_fill").Size(BarLength, 32).At(Anchor.Left, 32).Holding(Kit.Image("ui_fill").Tinted(Color.White.WithAlpha(0.25f)).Fill());
        var barrel = Kit.Image("hud_gun_barrel").Fill();
        // Held in a variable because it is used twice: the progress bar colours it along with the
        // barrel, though it sits outside the bar's box.
        var breech = Kit.Image("hud_gun_breech").Size(92, 92);
        return
        [
            Kit.Image("hud_gun_bed").Size(440, 44),
            Kit.Box(
                    Kit.Box(Kit.Image(Theme.Ink).Fill(new Insets(4, 12)), fill, barrel).Size(424, 68).At(Anchor.Right)
                        .Tweened(new TweenScale { From = new(0f, 1f, 1f), Curve = Curve.EaseOut }, out holder.reloadBarScaleTween)
                        .As(new ProgressBarScaleWithColor { barImageRect = fill.RectNode, barFullLength = BarLength, imagesToChangeColor = [fill, barrel, breech] })
                        .Into(out holder.bigGunReloadProgress),
                    breech.Holding(Kit.Icon("hud_cannon", 60).At(Anchor.Center, 0, 3)).At(Anchor.Center, -BreechOffset)
                        .SlidingIn(BreechOffset, 0, out holder.canonImagePositionTween))
                .Fill().Into(out holder.carriage),
        ];
    }).Size(480, 72).CoveringField();

    private void BuildTargetMark()
    {
        var mark = new SpriteRenderer { Sprite = Pictures.Get("hud_target"), Size = new(2f), OnTop = true };
        // The quarter turn round X lays the sprite flat in the XZ plane. The mark stays hidden
        // until a holder of the gun has a base to aim at.
        targetOnBase = new Node("TargetOnBase") { LocalEulerAngles = new(90f, 0f, 0f) }.Add(mark).Hidden()
            .Tweened(new TweenScale(3f, 1f) { Duration = 0.5f, Curve = Curve.EaseOut }, out var closeIn)
            .Tweened(new TweenAlpha { From = 0f, Duration = 0.5f }, out var fade);
        targetOnBaseTweens.AddRange(closeIn, fade);
    }
}
