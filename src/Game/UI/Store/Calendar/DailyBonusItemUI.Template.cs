/*
 * Lays out one calendar card: two halos, the panel, the day heading, the reward with its tick,
 * amount and name, the action area and the gift sign. The parts are stored in fields, which the
 * rest of the class fills, recolours and switches. The take button and the countdown share one
 * place in the action area, and InitTakeBtn decides which of them is seen.
 */
using GaleFront.Game.UI.Framework.Tweens;
using GaleFront.Game.UI.Store.Tabs;

namespace GaleFront.Game.UI.Store.Calendar;

public sealed partial class DailyBonusItemUI
{
    /// <summary>
    /// Public because DailyBonusTab.RepositionItems needs it to bring the first and last card to
    /// the middle.
    /// </summary>
    public const float Width = 280;

    private const float initialHeight = 484;
    private const float focusHeightIncrease = 100;

    private Node activateOnSelected = null!;
    private TweenAlphaUI selectedGlowTween = null!;
    private TweenAlphaUI todayGlowTween = null!;
    private TweenRectUI rectTween = null!;
    private Image panel = null!;
    private Image heading = null!;
    private Label dayText = null!;
    private RewardCard picture = null!;
    private FadeGroup goods = null!;
    private Label amountAddedText = null!;
    private Image amountTextBackImg = null!;
    private Label nameText = null!;
    private CheckMark checkMark = null!;
    private Node notificatorImg = null!;
    private KitButton takeBtn = null!;
    private Node takenHolder = null!;
    private Countdown takenBtnText = null!;

    /// <summary>
    /// The size tween works on the inner box, which grows from 484 to 484 + 100 = 584, while the
    /// widget around it is set to a fixed 280 by 484.
    /// </summary>
    public static DailyBonusItemUI Build() => Kit.Widget<DailyBonusItemUI>(card =>
    [
        Kit.Box(
                Halo(Theme.Text).As(card.selectedGlowTween = new TweenAlphaUI { from = 0, to = 0.6f }),
                Halo(Theme.Gold).As(card.todayGlowTween = new TweenAlphaUI { from = 0 }),
                Kit.Panel(PanelStyle.Raised).Fill().Into(out card.panel),
                Kit.Image("store_heading").Height(76).Along(Anchor.Top, 5, 5).Into(out card.heading)
                    .Holding(Kit.Heading().Fill(new Insets(12, 0, 12, 8)).Into(out card.dayText)),
                card.Reward(),
                card.Action(),
                StoreKit.Sign().Into(out card.notificatorImg))
            .Size(Width, initialHeight)
            .With(card.rectTween = new TweenRectUI
            {
                from = new Rect(Vector2.Zero, new Vector2(Width, initialHeight)),
                to = new Rect(Vector2.Zero, new Vector2(Width, initialHeight + focusHeightIncrease)),
                Duration = Theme.EaseTime,
                Curve = Curve.EaseOut,
            }),
    ]).Size(Width, initialHeight);

    /// <summary>
    /// Starts fully transparent, so the halo stays unseen until ShowFocus plays its alpha tween
    /// forward.
    /// </summary>
    private static Image Halo(Color color) => Kit.Image("ui_halo").Fill(-2).Tinted(color.WithAlpha(0));

    /// <summary>
    /// The fade group sits on the picture alone. The tick is a sibling of it, so it keeps its full
    /// strength over the dimmed picture of a taken day.
    /// </summary>
    private LinearLayout Reward() => Kit.Column(
            Kit.Box(
                    Kit.Tappable(RewardCard.Build(212).Into(out picture).With(goods = new FadeGroup()), OpenItemInfo),
                    CheckMark.Build(168).Into(out checkMark))
                .Size(212, 212 * RewardCard.Shape),
            Kit.Image("ui_plate").Tinted(Theme.Shade).Size(212, 60).Into(out amountTextBackImg).Holding(Kit.Heading("", Theme.SubtitleSize).Into(out amountAddedText)),
            Kit.Label("", Theme.SmallSize).Size(Width - 24, 32).Into(out nameText))
        .Gap(8).At(Anchor.Top, 0, 100);

    /// <summary>
    /// The whole area starts hidden, and ShowFocus switches it on only for the card in focus.
    /// </summary>
    private Box Action() => Kit.Box(
            Kit.Button(StoreTexts.Take, ButtonStyle.Primary, TakeReward).Fill().Named("TakeButton").Into(out takeBtn),
            Kit.Row(Kit.Icon("icon_clock", 44), Kit.Countdown(Theme.BodySize).Into(out takenBtnText)).Gap(8).Pad(8).Fill().On(PanelStyle.Well).Into(out takenHolder))
        .Height(88).Along(Anchor.Bottom, 18, 18).Appearing().Hidden().Into(out activateOnSelected);
}
