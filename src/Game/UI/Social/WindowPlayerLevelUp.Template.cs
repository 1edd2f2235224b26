/*
 * Builds the level-up page and holds the tweens, particles and labels that the rest of the class
 * plays. Field initialisers make the tweens, and Build and Emblem then attach them to their nodes.
 * The order of play is not set here: OpenWindow resets the parts and starts the ribbon, and the
 * end of one tween leads to the next step.
 */
using GaleFront.Game.Data.Cards;
using GaleFront.Game.UI.Framework.Effects;
using GaleFront.Game.UI.Social.Leagues;

namespace GaleFront.Game.UI.Social;

public sealed partial class WindowPlayerLevelUp
{
    /// <summary>
    /// Shared by the emblem's scale tween and the shockwave, so that the fall and the wave keep the
    /// same time.
    /// </summary>
    private const float EmblemFallTime = 0.3f;

    private readonly Tween mainBackTween = new TweenScale(0, 1) { Duration = 0.35f, Curve = Curve.EaseOutBack };
    private readonly Tween eagleAlphaTween = new TweenAlpha { From = 0, Duration = 0.2f };
    private readonly Tween eagleScaleTween = new TweenScale(2.4f, 1) { Duration = EmblemFallTime, Curve = Curve.EaseIn };
    private readonly Tween levelScaleTween = new TweenScale(1, 1.7f) { Duration = 0.4f, Curve = Curve.Arc };
    /// <summary>
    /// Doubles as the handle to the close button it sits on: OpenWindow and ShowRows switch the
    /// button off and on through this tween.
    /// </summary>
    private readonly Tween closeButtonAlphaTween = new TweenAlpha { From = 0 };
    private UiParticles chargeLevelParticles = null!;
    private Node levelUpParticles = null!;
    private UiParticles eagleFallParticles = null!;
    private Label levelText = null!;
    private PlayerStatUpgradeItem baseHealthStatItem = null!;
    private PlayerStatUpgradeItem bigGunDamageStatItem = null!;

    public static WindowPlayerLevelUp Build() => Kit.Page<WindowPlayerLevelUp>(window =>
    [
        Kit.Box(Kit.Rays(Theme.Gold.WithAlpha(0.28f), 1500), Kit.Glow(Theme.Gold.WithAlpha(0.55f), 1000), Fireworks.Glitter(new(640, 260), 14).Tinted(Theme.Gold)).At(Anchor.Center, 0, 270),
        Kit.Ribbon(Kit.Title(LeagueTexts.LevelUp), 900).At(Anchor.Center, 0, 8).With(window.mainBackTween),
        window.Emblem().At(Anchor.Center, 0, 280),
        PlayerStatUpgradeItem.Build(Constants.PLAYER_BASE_SID, StatType.Health, "class_building").At(Anchor.Center, -306, -196).Into(out window.baseHealthStatItem),
        PlayerStatUpgradeItem.Build(Constants.BIG_GUN_SID, StatType.Damage, "hud_cannon").At(Anchor.Center, 306, -196).Into(out window.bigGunDamageStatItem),
        Kit.Button(LeagueTexts.LevelUpContinue, ButtonStyle.Primary, window.CloseWindow).Width(400).At(Anchor.Center, 0, -400).Named("CloseButton")
            .With(new FadeGroup()).With(window.closeButtonAlphaTween),
    ]);

    /// <summary>
    /// The level label is held by the emblem icon, so it falls along with it, while its own tween
    /// swells the number alone. The charge effect gets the same ChargeTime that TurnLevel waits
    /// for, so the burst comes as the charge ends.
    /// </summary>
    private Box Emblem() => Kit.Box(
        Fireworks.Shockwave(EmblemFallTime).Into(out eagleFallParticles),
        Kit.Icon("card_emblem").Size(950, 425).With(new FadeGroup()).With(eagleAlphaTween).With(eagleScaleTween)
            .Holding(Kit.Title().FontSize(Theme.GiantSize).At(Anchor.Center, 0, 28).Into(out levelText).With(levelScaleTween)),
        Fireworks.Charge(900, ChargeTime).Into(out chargeLevelParticles),
        Kit.Box(Fireworks.Sparks(), Fireworks.Confetti()).Into(out levelUpParticles));
}
