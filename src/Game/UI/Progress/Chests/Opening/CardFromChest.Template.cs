/*
 * Builds the tree of the revealed reward: light and fireworks behind, the card in the middle, and
 * the name and stock beside it. While building, the helpers gather tweens into the flight and
 * fading lists and tintable graphics into lights, so the other half of the class can restart or
 * recolour each group with one loop. The card and material variants are both built once, and Load
 * switches between them.
 */
using GaleFront.Game.UI.Cards.Widgets;
using GaleFront.Game.UI.Framework.Bars;
using GaleFront.Game.UI.Framework.Effects;
using GaleFront.Game.UI.Framework.Tweens;
using GaleFront.Game.UI.Progress.Chests.Hints;

namespace GaleFront.Game.UI.Progress.Chests.Opening;

public sealed partial class CardFromChest
{
    private const float CardWidth = 380;
    private const float InfoWidth = 620;
    /// <summary>
    /// Seconds of the card's path, from which the other delays are derived. At 0.45 the spin ends
    /// after 0.405, the rays start to grow at 0.315, and the text begins to appear at 0.45.
    /// </summary>
    private const float FlightTime = 0.45f;

    private static readonly Vector2 ChestMouth = new(0, -250);
    /// <summary>
    /// Shared by the card and the aura, so that the light and the burst stay centred on the landed
    /// card.
    /// </summary>
    private static readonly Vector2 CardPlace = new(-330, 150);
    private static readonly Vector2 InfoPlace = new(250, 150);

    /// <summary>
    /// Restarted together by FlyOut. A tween joins by being wrapped in InFlight, and one left out
    /// would not replay for the next reward.
    /// </summary>
    private readonly List<Tween> flight = [];
    private readonly List<Tween> fading = [];
    /// <summary>
    /// Recoloured by Light for each reward. A graphic joins by being wrapped in Lit.
    /// </summary>
    private readonly List<Graphic> lights = [];
    private bool playProgress;
    /// <summary>
    /// Set by LoadCard before the copies are shown, as ShowCopies uses it to decide about the
    /// arrow.
    /// </summary>
    private bool canLevelUp;
    /// <summary>
    /// Contains grandBurst as well, so Land reaches the particles of both through this one node.
    /// </summary>
    private Node bursts = null!;
    private Node grandBurst = null!;
    private Label nameText = null!;
    private Label rarityText = null!;
    private Image resourceImg = null!;
    private Node amountCardsAddedHolder = null!;
    private Label amountCardsAddedText = null!;
    private Node cardInfoHolder = null!;
    private Label cardLevelText = null!;
    private ProgressBarDefault progressBar = null!;
    private Label progressText = null!;
    private Node upgradeArrow = null!;
    private Node materialInfoHolder = null!;
    private Label yourMaterialText = null!;
    private Image yourMaterialIcon = null!;
    private Label materialAmountText = null!;
    /// <summary>
    /// Kept out of the flight list because it beats once per counting step, not once per reward.
    /// </summary>
    private Tween countPulse = null!;

    /// <summary>
    /// Created with the component, before Build lays out the tree, so Card can place it and measure
    /// its height. Its own progress is hidden because the panel beside it shows the copies.
    /// </summary>
    public CardItem CardItem { get; } = CardItem.Build(CardWidth, roomForBar: false).Set(card => card.Progress.Hidden());

    public MaterialCardItem MaterialCardItem { get; } = MaterialCardItem.Build(CardWidth);

    /// <param name="playProgress">Off, the final numbers show at once.</param>
    public static CardFromChest Build(bool playProgress)
    {
        var reward = Kit.Widget<CardFromChest>(reward => [reward.Aura(), reward.Card(), reward.Info()]);
        reward.playProgress = playProgress;
        // Fading out and growing by 15 percent run together when FadeAway restarts this list.
        reward.fading.Add(reward.Node.Add(new TweenAlpha { To = 0 }));
        reward.fading.Add(reward.Node.Add(new TweenScale(1, 1.15f) { Curve = Curve.EaseOut }));
        return reward.With(new FadeGroup { TakesPointer = false }).Hidden();
    }

    /// <summary>
    /// Returns the graphic it was given, so that it can be wrapped in place inside the layout.
    /// </summary>
    private T Lit<T>(T graphic) where T : Graphic => graphic.Set(_ => lights.Add(graphic));

    private Tween InFlight(Tween tween) => tween.Set(flight.Add);

    /// <summary>
    /// The rays, glow and scattered particles take the reward's colour. The shockwave and sparks
    /// are not in lights, and they show only when Light turns grandBurst on.
    /// </summary>
    private Box Aura() => Kit.Box(
            Kit.Box(Lit(Kit.Rays(Color.White, 900)), Lit(Kit.Glow(Color.White, 900)))
                .With(InFlight(new TweenScale(0, 1) { Delay = FlightTime * 0.7f, Duration = 0.4f, Curve = Curve.EaseOutBack })),
            Kit.Box(Lit(Fireworks.Scatter(1000, 40)), Kit.Box(Fireworks.Shockwave(), Fireworks.Sparks()).Into(out grandBurst)).Into(out bursts))
        .At(Anchor.Center, CardPlace.X, CardPlace.Y);

    /// <summary>
    /// Three tweens move, enlarge and spin the card at once, and the end of the spin calls Land. A
    /// white plate covers the card in flight and clears between about 0.25 and 0.6 seconds. The
    /// plate is transparent at rest, so the card can be seen even when no flight is played.
    /// </summary>
    private Box Card() => Kit.Box(
            CardItem,
            MaterialCardItem,
            Kit.Image("ui_plate").Size(CardWidth, CardItem.RectNode.Height).Tinted(Color.White.WithAlpha(0))
                .With(InFlight(new TweenAlpha { From = 1, To = 0, Delay = FlightTime * 0.55f, Duration = 0.35f })),
            Kit.Row(Kit.Heading("", Theme.TitleSize).Into(out amountCardsAddedText)).Pad(new Insets(28, 0)).Height(72).On("ui_pill", Theme.Ink)
                .At(Anchor.Center, 0, -CardItem.RectNode.Height / 2 - 8).Into(out amountCardsAddedHolder))
        .At(Anchor.Center, CardPlace.X, CardPlace.Y)
        .With(InFlight(new TweenPositionUI { from = ChestMouth, to = CardPlace, Duration = FlightTime, Curve = Curve.EaseOut }))
        .With(InFlight(new TweenScale(0.1f, 1) { Duration = FlightTime + 0.1f, Curve = Curve.EaseOutBack }))
        .With(InFlight(new TweenRotation { From = new(0, 360, -30), Duration = FlightTime * 0.9f, OnFinished = Land }));

    /// <summary>
    /// Fades in while sliding 80 units to the right, from x 170 to x 250, after waiting for the
    /// card's flight to end. The panel holds both the copies and the material rows, of which Load
    /// shows one.
    /// </summary>
    private LinearLayout Info() => Kit.Column(
            Kit.Heading("", Theme.DisplaySize).Aligned(Anchor.Left).GrowWidth().Into(out nameText),
            Kit.Row(Kit.Icon((Sprite?)null, 56).Into(out resourceImg), Kit.Heading().Into(out rarityText)).Gap(8),
            Kit.Column(CopiesOwned(), AmountOwned()).Pad(24).GrowWidth().On("ui_panel").With(countPulse = new TweenScale(1, 1.03f) { Duration = 0.12f, Curve = Curve.Arc }))
        .Aligned(Anchor.Left).Width(InfoWidth).At(Anchor.Center, InfoPlace.X, InfoPlace.Y)
        .With(new FadeGroup()).With(InFlight(new TweenAlpha { From = 0, Delay = FlightTime }))
        .With(InFlight(new TweenPositionUI { from = InfoPlace - new Vector2(80, 0), to = InfoPlace, Delay = FlightTime, Curve = Curve.EaseOut }));

    /// <summary>
    /// The fill is created first because the progress bar needs a reference to it, besides its
    /// place inside the track.
    /// </summary>
    private LinearLayout CopiesOwned()
    {
        var fill = Kit.Image("ui_fill").Fill(4);
        var bar = Kit.Image("ui_track").Height(56).GrowWidth().With(progressBar = new ProgressBarDefault { progressBarImage = fill }).Holding(
            fill,
            Kit.Heading().Fill().Into(out progressText),
            Kit.Icon("icon_upgrade", 72).At(Anchor.Left, -8, 4).Pivot(Anchor.Left).Pulsing(1.15f).Into(out upgradeArrow));
        return Kit.Column(Kit.Row(Kit.Heading().Into(out cardLevelText), Kit.Note(ChestTexts.Copies).Aligned(Anchor.Right).GrowWidth()).GrowWidth(), bar)
            .Gap(12).GrowWidth().Into(out cardInfoHolder);
    }

    /// <summary>
    /// The counterpart of CopiesOwned for materials, which have a plain total and no level to fill.
    /// </summary>
    private LinearLayout AmountOwned() => Kit.Row(
            Kit.Label("", Theme.LeadSize).Aligned(Anchor.Left).GrowWidth().Into(out yourMaterialText),
            Kit.Icon((Sprite?)null, 72).Into(out yourMaterialIcon),
            Kit.Heading("", Theme.TitleSize).Into(out materialAmountText))
        .GrowWidth().Into(out materialInfoHolder);
}
