/*
 * Builds the ticket window from a body and a stub that lie side by side, sparks that run along the
 * line between them, and the pass that appears in their place. The tweens are attached to their
 * nodes here and kept in fields, so that BuyTicketAnimation can play them and ResetAnimation can
 * rewind them. Body, Stub, Tear and Pass run within Build and fill the fields that OpenWindow
 * relies on.
 */
using GaleFront.Game.UI.Framework.Effects;
using GaleFront.Game.UI.Framework.Items;
using GaleFront.Game.UI.Framework.Tweens;

namespace GaleFront.Game.UI.Progress.Pass.Purchases;

public sealed partial class WindowBuyBattlePass
{
    private const float TicketHeight = 720;
    private const float BodyWidth = 1180;
    private const float StubWidth = 420;
    /// <summary>
    /// Shared by the slides and the turn of the stub, so they end together. It is shorter than the
    /// one-second wait after their start in BuyTicketAnimation, so the parts are at rest before the
    /// next step.
    /// </summary>
    private const float PartTime = 0.9f;

    /// <summary>
    /// ResetAnimation lists these tweens by hand. One that is added here but not there would keep
    /// its end state at the next opening.
    /// </summary>
    private Tween backAlphaTween = null!;
    private Tween leftPartAlphaTween = null!;
    private Tween rightPartAlphaTween = null!;
    private Tween vignetteTween = null!;
    private Tween swappedBPTween = null!;
    private Tween tearParticlesTween = null!;
    private Tween leftPartTween = null!;
    private Tween rightPartTween = null!;
    private Tween stubTurnTween = null!;
    private UiParticles tearParticles = null!;
    private UiParticles fireworkParticles = null!;
    private UiParticles scorchedParticles = null!;
    private Node interactionBlock = null!;
    /// <summary>
    /// Holds both parts of the ticket, the sparks and the pass, so the flight moves and shrinks
    /// them as one.
    /// </summary>
    private RectNode ticketHolder = null!;
    private Node content = null!;
    private Node BougthHolder = null!;
    private Node dismissButton = null!;
    private PriceButton BuyTicketButton = null!;
    private Label profitValueText = null!;
    private Label seasonText = null!;

    /// <summary>
    /// The tweens are assigned inside the With calls, which attaches and stores them in one step.
    /// The blocker stands last, to lie over the ticket once ShowBought turns it on.
    /// </summary>
    public static WindowBuyBattlePass Build() => Kit.Widget<WindowBuyBattlePass>(window =>
    [
        Kit.Box(Kit.Shade(), Kit.Shade()).Fill().With(new FadeGroup()).With(window.backAlphaTween = FadeOut()),
        Kit.Box(Kit.Rays(Theme.Gold.WithAlpha(0.55f), 2400)).Fill().With(new FadeGroup()).With(window.vignetteTween = new TweenAlpha { From = 0, Duration = TearTime }),
        Kit.Box(Kit.Box(window.Body(), window.Stub(), window.Tear(), window.Pass()).Size(BodyWidth + StubWidth, TicketHeight).Into(out window.ticketHolder))
            .Fill().Appearing(),
        Fireworks.Sparks().Into(out window.fireworkParticles),
        Kit.Box().Fill().Blocking().Into(out window.interactionBlock),
    ]);

    /// <summary>
    /// Makes a new tween for each call, because the backdrop, the body and the stub each fade on a
    /// node of their own.
    /// </summary>
    private static TweenAlpha FadeOut() => new() { To = 0, Duration = Theme.EaseTime };

    private static TweenPositionUI Slide(float x, float y) => new() { to = new Vector2(x, y), Duration = PartTime, Curve = Curve.EaseOut };

    private static Image Divider() => Kit.Image(Theme.Gold.WithAlpha(0.35f)).Size(3, 200);

    /// <summary>
    /// The entry is created first because the Into calls fill its fields while the column is being
    /// built. Icon and texts stay empty until InitIconText is called, as Initialization does.
    /// </summary>
    private static ItemIconText Entry()
    {
        var entry = new ItemIconText();
        return Kit.Column(
            Kit.Icon((Sprite?)null, 140).Into(out entry.rewardIcon),
            Kit.Heading().Into(out entry.rewardValueText),
            Kit.Paragraph("", Theme.SmallestSize).Height(60).Aligned(Anchor.Top).Into(out entry.rewardTitleText))
            .Gap(0).GrowWidth().As(entry);
    }

    /// <summary>
    /// The content row is left empty; Initialization fills it with entries and dividers for the
    /// season. When the ticket tears, the body slides left and later fades.
    /// </summary>
    private Image Body() => Kit.Image("pass_ticket_body").Size(BodyWidth, TicketHeight).At(Anchor.Left).Holding(
        Kit.Column(
            Kit.Row(
                Kit.Icon("icon_crown", 132),
                Kit.Column(
                    Kit.Title(PassTexts.Ticket).FontSize(Theme.DisplaySize).Set(title => title.Gradient = Theme.Brass),
                    Kit.Heading("", Theme.LeadSize).Into(out seasonText))
                    .Gap(0).Aligned(Anchor.Left))
                .Gap(24),
            Kit.Label(PassTexts.TicketContents, Theme.CaptionSize),
            Kit.Row().Gap(8).Pad(new Insets(Theme.Gap, 12, Theme.Gap, 0)).Height(272).GrowWidth().On("ui_plate", Theme.Ink.WithAlpha(0.45f)).Into(out content),
            Kit.Row(Kit.Icon("icon_cards", 56), Kit.Icon("icon_endless", 56), Kit.Label(PassTexts.TicketExtras, Theme.CaptionSize)).Gap(12))
            .Fill(new Insets(96, 56, 72, 56)))
        .With(new FadeGroup()).With(leftPartAlphaTween = FadeOut()).With(leftPartTween = Slide(-880, 0));

    /// <summary>
    /// The price button and the "bought" row have the same position, and ShowBought shows one of
    /// them at a time. When torn off, the stub slides right and down while it turns by 9 degrees.
    /// </summary>
    private Image Stub() => Kit.Image("pass_ticket_stub").Size(StubWidth, TicketHeight).At(Anchor.Right).Holding(
        Kit.Box(
            Kit.Icon("pass_rosette", 300).Spinning(60),
            Kit.Column(Kit.Heading("", Theme.DisplaySize).Into(out profitValueText), Kit.Heading(PassTexts.TicketProfit, Theme.SmallSize)).Gap(0).Width(200).Rotated(8))
            .Size(300, 300).At(Anchor.Top, -12, 110),
        Kit.PriceButton(ButtonStyle.Good).Size(290, 112).At(Anchor.Bottom, -12, 110).Named("BuyButton").Into(out BuyTicketButton),
        Kit.Row(Kit.Icon("icon_check", 64), Kit.Heading(PassTexts.TicketBought)).Gap(8).Size(310, 112).At(Anchor.Bottom, -12, 110).Into(out BougthHolder),
        Kit.CloseButton(CloseWindow).At(Anchor.TopRight, -20, -20).Into(out dismissButton))
        .With(new FadeGroup()).With(rightPartAlphaTween = FadeOut()).With(rightPartTween = Slide(330, -120))
        .With(stubTurnTween = new TweenRotation { To = new Vector3(0, 0, 9), Duration = PartTime, Curve = Curve.EaseOut });

    /// <summary>Sparks that run down the perforation.</summary>
    private UiParticles Tear()
    {
        // The seam between body and stub, measured from the middle of the ticket: the whole is
        // 1600 wide, so the body runs from -800 to 380, which is (1180 - 420) / 2.
        const float line = (BodyWidth - StubWidth) / 2;
        // Takes as long as the first wait in BuyTicketAnimation, so the sparks reach the lower
        // edge when the parts begin to slide.
        tearParticlesTween = new TweenPositionUI { from = new Vector2(line, TicketHeight / 2), to = new Vector2(line, -TicketHeight / 2), Duration = TearTime };
        return Fireworks.Fountain().Scaled(1.8f).With(tearParticlesTween).Into(out tearParticles);
    }

    /// <summary>What the ticket turns into.</summary>
    private Box Pass() => Kit.Box(
        Kit.Glow(Theme.Gold, 1700),
        Kit.Icon("pass_ticket", 1000).Rotated(8),
        Fireworks.Glitter(new Vector2(520, 280), perSecond: 60).Tinted(Theme.Gold).Into(out scorchedParticles))
        .With(swappedBPTween = new TweenScale(0, 1) { Delay = 0.1f, Duration = 0.5f, Curve = Curve.EaseOutBack });
}
