/*
 * Builds the node tree of the top panel and keeps hold of the widgets and tweens that the rest of
 * the class drives. Build fills the private fields through out arguments while the tree is put
 * together, so it has to run before Init, SetTime or SetPanelVisible uses them.
 */
using GaleFront.Game.Core.Sound;

namespace GaleFront.Game.Battle.Hud.Panels;

public sealed partial class TopPanel
{
    private const float BarHeight = 128f;

    /// <summary>
    /// The peak lies at RepeatedFlashFactor: 0.2 of a 0.6 second tween, so the flash is brightest
    /// after 0.12 seconds and fades over the other 0.48. DamageEnable jumps to this same point.
    /// </summary>
    private static readonly Curve Flash = Curve.Through((0f, 0f), (RepeatedFlashFactor, 1f), (1f, 0f));

    private BigGunReloadHolder bigGunReloadHolder = null!;
    private Label TimerLabel = null!;
    private BattlePlayerView PlayerLeft = null!;
    private BattlePlayerView PlayerRight = null!;
    private Tween visibilityTween = null!;
    private Tween DamageIndicatorTween = null!;

    public static TopPanel Build() => Kit.Widget<TopPanel>(panel =>
    [
        Kit.Image("hud_vignette").Tinted(Theme.Bad).Fill().Named("DamageFlash")
            .Tweened(new TweenAlpha { From = 0f, To = 0.7f, Duration = 0.6f, Curve = Flash }, out panel.DamageIndicatorTween),
        Kit.Box(
                BattlePlayerView.Build(Anchor.Left).At(Anchor.TopLeft, Theme.Margin, 12).Into(out panel.PlayerLeft),
                BattlePlayerView.Build(Anchor.Right).At(Anchor.TopRight, Theme.Margin, 12).Into(out panel.PlayerRight),
                Kit.Image("hud_clock").Size(184, 52).At(Anchor.Top).CoveringField()
                    .Holding(Kit.Heading("05:00", Theme.LeadSize).Fill(new Insets(0, 0, 0, 6)).Into(out panel.TimerLabel)),
                BigGunReloadHolder.Build().At(Anchor.Top, 0, 56).Into(out panel.bigGunReloadHolder))
            .Height(BarHeight).Along(Anchor.Top).SlidingIn(0, 1.5f * BarHeight, out panel.visibilityTween),
    ]).Fill().With(new EventSounds(new EventSounds.Entry(nameof(SfxEventType.BigGunLost), SoundNames.BigGunLost, nameof(SfxActionType.Stop))));
}
