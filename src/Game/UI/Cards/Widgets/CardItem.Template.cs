/*
 * Builds the node tree of a card and stores its parts in the fields that the card's methods drive.
 * The tree is laid out at 224 by 320 and then scaled as one piece to the asked width, so the sizes
 * and offsets below are unscaled. Build calls AskTab, Glow and Body, and Body calls Face; they
 * fill the fields through Into, so these are null until Build has run. The glow, the ask tab and
 * the card back start hidden.
 */
using GaleFront.Game.UI.Framework.Effects;
using GaleFront.Game.UI.Framework.Tweens;

namespace GaleFront.Game.UI.Cards.Widgets;

public sealed partial class CardItem
{
    public const float Width = 224;
    public const float FaceHeight = 272;

    /// <summary>With the copies bar under the face.</summary>
    public const float Height = 320;

    /// <summary>How far the open ask tab reaches below the card.</summary>
    public const float AskTabDrop = 96;

    /// <summary>
    /// ShowFace colours the art with it and also uses its red part, 0.55, as the shade of the
    /// frame, so a change of R alters both.
    /// </summary>
    private static readonly Color LockedTint = new(0.55f, 0.58f, 0.66f);

    private Node notViewedNotification = null!;
    private Node askTab = null!;
    private Image askTabEdge = null!;
    private Node cardBack = null!;
    private Button infoButton = null!;
    private Button equipButton = null!;
    private SlidingHighLight shineAnimation = null!;
    private TweenAlphaUI blinkTween = null!;
    private Node glow = null!;
    private UiParticles particlesForGlow = null!;
    private Image glowMask = null!;
    private UiParticles replacementParticles = null!;
    private Tween replaceRotationTween = null!;
    private Tween replaceScaleTween = null!;
    private Node heroLinkImg = null!;
    /// <summary>
    /// Holds the face, bar, link and badge, but not the glow, the ask tab or the card back. Those
    /// can show while it is hidden, and the replacement tweens don't move them.
    /// </summary>
    private Node cardHolder = null!;
    private FadeGroup face = null!;
    private Image frame = null!;
    private Label title = null!;
    private Node padlock = null!;
    private Node numbers = null!;
    private Label _levelText = null!;
    private Label _labelEnergy = null!;
    private ProgressBarForCardInDeck progressForCard = null!;

    /// <summary>A card of any width. Without room for the copies bar, its rectangle is that of the face.</summary>
    public static CardItem Build(float width = Width, bool roomForBar = true)
    {
        // For a width of 168 this is 0.75, and the root becomes 168 by 240 with the bar, or 168 by
        // 204 without.
        var scale = width / Width;
        var card = Kit.Widget<CardItem>(card =>
        [
            Kit.Box(
                    card.AskTab(),
                    OverFace(Kit.Image("card_slot")).Into(out card.cardBack).Hidden(),
                    card.Glow(),
                    OverFace(Kit.Box(Fireworks.Sparks(reach: 0.55f).Into(out card.replacementParticles))),
                    card.Body())
                .Size(Width, Height).At(Anchor.Top).Scaled(scale),
        ]);

        // A smaller card has no room for a readable name, and its other texts don't shrink with it.
        card.title.SetActive(scale >= 1);
        // The badge starts hidden, so its label would be missed without includeInactive.
        foreach (var label in card.Node.GetAllInChildren<Label>(includeInactive: true))
        {
            // Dividing by the scale cancels it: at 0.75 the floor is 1.33 times SmallestSize,
            // which is SmallestSize again once scaled. FontSize is then raised so that it doesn't
            // fall below its own minimum.
            label.MinFontSize = MathF.Max(label.MinFontSize, Theme.SmallestSize / scale);
            label.FontSize = MathF.Max(label.FontSize, label.MinFontSize);
        }

        return card.Size(width, (roomForBar ? Height : FaceHeight) * scale).Tagged("Card").With(new FadeGroup()).OnTap(card.ClickedOnCard);
    }

    /// <summary>
    /// Leaves 320 - 272 = 48 free at the bottom, where the bar of height 40 goes.
    /// </summary>
    private static T OverFace<T>(T widget) where T : Component => widget.Fill(new Insets(0, 0, 0, Height - FaceHeight));

    /// <summary>
    /// The rotation curve peaks at 1, dips to -0.5 and ends at 0, so with To at 6 the card swings
    /// to 6, back to -3 and comes to rest straight.
    /// </summary>
    private Box Body() => Kit.Box(
            OverFace(Face()),
            ProgressBarForCardInDeck.Build().Along(Anchor.Bottom, 2, 4).Into(out progressForCard),
            Kit.Icon("icon_link", 68).At(Anchor.Top, 0, -57).Into(out heroLinkImg).Hidden(),
            Kit.Row(Kit.Heading(CardTexts.New, Theme.SmallestSize)).Pad(new Insets(12, 0)).Height(40).On("ui_badge")
                .At(Anchor.Top, 0, -14).Into(out notViewedNotification).Pulsing().Hidden())
        .Fill().Into(out cardHolder)
        .With(replaceRotationTween = new TweenRotation { To = new(0, 0, 6), Duration = 0.45f, Curve = Curve.Smooth((0, 0), (0.25f, 1), (0.6f, -0.5f), (1, 0)) })
        .With(replaceScaleTween = new TweenScale(1, 1.14f) { Duration = 0.3f, Curve = Curve.Arc });

    /// <summary>
    /// The art is inset by 10, which leaves 204 by 252; the shine, at 200 by 248, is a little
    /// smaller than that. Level and cost share the numbers box, so one switch hides both.
    /// </summary>
    private FadeGroup Face() => Kit.Box(
            Kit.Image("card_body").Fill(),
            Kit.Icon((Sprite?)null).Into(out icon).Fill(10).Set(art => art.Fit = ImageFit.Cover).Holding(
                Kit.Image("ui_fade").Tinted(Theme.Ink.WithAlpha(0.85f)).Height(84).Along(Anchor.Bottom),
                SlidingHighLight.Build(Width - 24, FaceHeight - 24).Into(out shineAnimation).Hidden()),
            Kit.Image("card_frame").Fill().Into(out frame),
            Kit.Heading("", Theme.SmallSize).Height(60).Along(Anchor.Bottom, 22, 16).Aligned(Anchor.Bottom).Set(name => name.Wrap = true).Into(out title),
            Kit.Icon("icon_lock", 72).At(Anchor.TopRight, 14, 14).Into(out padlock).Hidden(),
            Kit.Box(
                    Kit.Icon("hud_cost", 72).At(Anchor.TopLeft, -10, -12).Holding(Kit.Heading().Fill().Into(out _labelEnergy)),
                    Kit.Icon("hud_rank", 60).At(Anchor.TopRight, 4, -4).Holding(Kit.Heading("", Theme.BodySize).Fill(new Insets(0, 0, 0, 12)).Into(out _levelText)))
                .Fill().Into(out numbers),
            Kit.Image("ui_plate").Fill(4).Hidden().As(blinkTween = new TweenAlphaUI { from = 0, to = 0.7f, Duration = 0.5f, Curve = Curve.Arc }))
        .As(face = new FadeGroup());

    private Box Glow() => OverFace(Kit.Box(
            Kit.Image("ui_halo").Fill(-4).Set(halo => halo.Additive = true).Into(out glowMask)
                .With(new TweenAlpha { From = 0.55f, Duration = 0.5f, Curve = Curve.EaseInOut, Style = PlayStyle.PingPong, Enabled = true }),
            Fireworks.Glitter(new Vector2(Width, FaceHeight) * 0.66f).Into(out particlesForGlow)))
        .Into(out glow).Hidden();

    /// <summary>
    /// The panel spans the whole card as well as the 96 below it, so Build lists it first, behind
    /// the body; placed after the body, it would cover the face.
    /// </summary>
    private Image AskTab() => Kit.Panel(
            PanelStyle.Raised,
            Kit.Image("ui_frame").Fill().Into(out askTabEdge),
            Kit.Row(
                    Kit.IconButton("icon_info", ButtonStyle.Blue, ClickedInfo, Theme.SmallButtonHeight).Named("InfoButton").Into(out infoButton),
                    Kit.Button(CardTexts.Equip, ButtonStyle.Primary, ClickedEquip).Height(Theme.SmallButtonHeight).GrowWidth()
                        .Pad(new Insets(12, 0, 12, 9)).Set(button => button.Caption.FontSize(Theme.BodySize)).Named("EquipButton").Into(out equipButton))
                .Gap(6).Along(Anchor.Bottom, 14, 12))
        .Fill(new Insets(-11, -11, -11, -AskTabDrop)).Into(out askTab).Appearing(0.94f).Hidden();
}
