/*
 * Lays out the upgrade celebration and creates the tweens and particles that its acts play. Card
 * builds the card with its light, flash and effects, Stats builds the level labels and the
 * scrolling list, and FitStats sizes that list once the number of rows is known. The tweens are
 * kept in fields because the window's logic starts, stops and chains them. A tap on the page goes
 * to Interaction, and the skip button goes to SkipAllAnimations.
 */
using GaleFront.Game.UI.Cards.Widgets;
using GaleFront.Game.UI.Framework.Effects;
using GaleFront.Game.UI.Framework.Tweens;

namespace GaleFront.Game.UI.Cards.Upgrade;

public sealed partial class WindowUpgradeCardResult
{
    private const float CardWidth = 420;
    /// <summary>
    /// Shared by the charging particles and the swelling level badge so that they run for the same
    /// time. The card's own tween takes 0.3 seconds longer.
    /// </summary>
    private const float ChargeTime = 0.8f;
    private const int MostRowsInView = 4;

    private CardItem cardItem = null!;
    private Image halo = null!;
    private Image rays = null!;
    private Node skipButton = null!;
    private ScrollView scrollRect = null!;
    private Node upgradeStatItemsHolder = null!;
    private Label previousLevelText = null!;
    private Label nextLevelText = null!;
    private UiParticles cardsSpendEffect = null!;
    private UiParticles levelChargeEffect = null!;
    private UiParticles levelChangeEffect = null!;
    private Tween pressTextTween = null!;
    private Tween cardHolderTween = null!;
    private Tween cardScaleTween = null!;
    private Tween changeLevelTween = null!;
    private Tween previousLevelTween = null!;
    private Tween nextLevelTween = null!;
    private Tween flashTween = null!;

    public static WindowUpgradeCardResult Build() => Kit.Page<WindowUpgradeCardResult>(window =>
    [
        window.Card(),
        Kit.Ribbon(Kit.Title(CardTexts.Upgraded), 900).At(Anchor.Center, 0, 440),
        window.Stats(),
        Kit.Heading(CardTexts.TapToContinue).At(Anchor.Center, 0, -456).Pulsing(1.04f).With(window.pressTextTween = FadeIn()),
        Kit.Button(CardTexts.Skip, ButtonStyle.Secondary, window.SkipAllAnimations).Size(280, Theme.SmallButtonHeight)
            .At(Anchor.BottomRight, Theme.Margin, Theme.Margin).Named("SkipButton").Into(out window.skipButton),
    ]).Set(window => window.OnTap(window.Interaction));

    private static TweenAlphaUI FadeIn(float delay = 0) => new() { from = 0, Delay = delay, Duration = 0.3f };

    private Box Card()
    {
        cardItem = CardItem.Build(CardWidth).Set(card => card.IsUsable = false)
            .With(cardScaleTween = new TweenScale(1, 1.1f) { Duration = ChargeTime + 0.3f, Curve = Curve.Smooth((0, 0), (0.7f, -0.7f), (0.8f, 1), (1, 0)) });
        // The fountain hangs on the progress bar, so moving its anchors between 0 and 1 carries it
        // along the bar while the copies drain.
        cardItem.Progress.Holding(Fireworks.Fountain().Tinted(Theme.Good).Into(out cardsSpendEffect));
        // The pivot goes to the centre so that the badge swells about its middle, and half its
        // size is taken off the position to go with the new pivot. The curve peaks at 0.85 of the
        // 0.8 seconds, so the badge is largest after 0.68 seconds and ends at its normal size.
        cardItem.LevelText.Node.Parent!.Require<Image>().Pivot(Anchor.Center).Set(badge => badge.RectNode.AnchoredPosition -= badge.RectNode.Size / 2)
            .Holding(Fireworks.Charge(220, ChargeTime).Into(out levelChargeEffect))
            .With(changeLevelTween = new TweenScale(1, 2.4f) { Duration = ChargeTime, Curve = Curve.Smooth((0, 0), (0.85f, 1), (1, 0)) });
        var flash = Kit.Glow(Theme.Gold, 1500).Set(glow => glow.Additive = true)
            .With(flashTween = new TweenAlphaUI { from = 0, to = 0.8f, Duration = 0.45f, Curve = Curve.Through((0, 0), (0.1f, 1), (1, 0)) });
        // The order matters: rays, halo and sparks come before the card, and the flash after it.
        // The tween slides the whole group 540 to the left, which clears the space where the stats
        // appear.
        return Kit.Box(
                Kit.Rays(Color.White, 1300).Into(out rays),
                Kit.Glow(Color.White, 1000).Into(out halo),
                Fireworks.Sparks(reach: 1.3f).Into(out levelChangeEffect),
                cardItem,
                flash)
            .With(cardHolderTween = new TweenPositionUI { from = new(0, -16), to = new(-540, -16), Duration = 0.45f, Curve = Curve.EaseInOut });
    }

    private LinearLayout Stats() => Kit.Column(
            Kit.Row(
                Kit.Heading("", Theme.SubtitleSize).Tinted(Theme.QuietText).Width(384).Into(out previousLevelText).With(previousLevelTween = FadeIn()),
                Kit.Space(56),
                Kit.Heading("", Theme.TitleSize).Tinted(Theme.Good).GrowWidth().Into(out nextLevelText).With(nextLevelTween = FadeIn(0.2f))).GrowWidth(),
            Kit.Scroll(Axis.Vertical, Kit.Column().Pad(8).Into(out upgradeStatItemsHolder)).Into(out scrollRect))
        .Width(980).At(Anchor.Center, 290, -8);

    private void FitStats()
    {
        // Call this after statsAmountToShow is set. Three rows get a list three rows high; six
        // rows get the height of four.
        scrollRect.Height((UpgradedStatItem.Height + Theme.Gap) * Math.Min(statsAmountToShow, MostRowsInView));
        // Scrolling and its hit area are switched on from the fifth row. With four or fewer the
        // list takes no touches of its own.
        scrollRect.Require<HitArea>().RaycastTarget = scrollRect.Vertical = statsAmountToShow > MostRowsInView;
    }
}
