/*
 * Assembles the nodes of the tutorial overlay and keeps the references through which the rest of
 * the class shows, fades and moves them. Build makes the instance first, since the blocker and the
 * tap handlers call its methods, then sorts the parts into three layers that LateUpdate fades and
 * opens to taps separately. The question stays outside these layers, so hiding them leaves it
 * alone. The tap area, the buttons and the hint start hidden, until ShowMessage or ShowHint brings
 * them up.
 */
using GaleFront.Game.Battle.Hud;
using GaleFront.Game.UI.Framework.Tweens;
using GaleFront.Game.UI.Framework.Windows;

namespace GaleFront.Game.Tutorial.Overlay;

public sealed partial class TutorialMessage
{
    /// <summary>How far the speaker's head rises over the frame.</summary>
    private const float SpeakerOverhang = 110;

    private FadeGroup guideLayer = null!;
    private FadeGroup handLayer = null!;
    private FadeGroup messageLayer = null!;
    private Tween dimmerTween = null!;
    private Node messageInteraction = null!;
    private RectNode boxHolder = null!;
    private Node boxButtons = null!;
    private RectNode continueButton = null!;
    private MessageBox heroBox = null!;
    private MessageBox plainBox = null!;
    /// <summary>
    /// Runs from full to empty as CloseAfter counts real time: 1 second into 4 it stands at 0.75.
    /// It is hidden for a message that does not close by itself.
    /// </summary>
    private Image progressToCloseImg = null!;
    private Node hintObject = null!;
    /// <summary>
    /// ShowHint clears the finish callback before a restart, because HideHint leaves one there that
    /// would switch the hint off once it had faded in.
    /// </summary>
    private Tween hintTween = null!;
    private Label hintText = null!;
    /// <summary>
    /// Spawned under the target button's parent, which may lie outside this canvas, so
    /// WhenDestroyed has to remove it as well.
    /// </summary>
    private Node? buttonShine;

    public TutorialFocusManager FocusManager { get; } = TutorialFocusManager.Build();

    public HandPointer HandPointer { get; } = HandPointer.Build();

    public WorldHintManager WorldHintManager { get; } = WorldHintManager.Build();

    public HexPointManager HexPointManager { get; } = HexPointManager.Build();

    public TutorialQuestion Question { get; } = TutorialQuestion.Build();

    public TutorialInteractionZoneBlocker Blocker { get; private set; } = null!;

    /// <summary>The message's Continue button.</summary>
    public RectNode skipDialogueButton => continueButton;

    /// <summary>A canvas of its own over every window. From the back: what guides, the message, the hand, the question.</summary>
    public static TutorialMessage Build()
    {
        var overlay = new TutorialMessage();
        overlay.Blocker = TutorialInteractionZoneBlocker.Build(overlay.BlockedZoneClick);
        overlay.guideLayer = Layer("Guides", overlay.FocusManager, overlay.Blocker, overlay.WorldHintManager, overlay.HexPointManager, overlay.Hint());
        overlay.handLayer = Layer("Hand", overlay.HandPointer);
        // The tap area lies over the dimmer but behind the boxes: the buttons get their taps
        // first, and a tap elsewhere on the screen still reads the message.
        overlay.messageLayer = Layer(
            "Message",
            Kit.Image(Theme.Ink).Fill().Named("Dimmer").As(new TweenAlpha { From = 0, To = 0.4f, Duration = Theme.EaseTime }).Set(dimmer => dimmer.StopAtBeginning())
                .Into(out overlay.dimmerTween),
            Kit.Box().Fill().OnTap(overlay.Interaction).Tagged(BattleCanvas.PointerOverUITag).Into(out overlay.messageInteraction).Hidden(),
            overlay.Boxes());
        return Kit.Canvas(Canvases.TutorialOrder, overlay.guideLayer, overlay.messageLayer, overlay.handLayer, overlay.Question).As(overlay);
    }

    /// <summary>A plate for a card's name, to spawn under the card's widget.</summary>
    public static TutorialCardName cardNamePrefab() => TutorialCardName.Build().At(Anchor.Bottom);

    /// <summary>An arrow that bobs with its tip over its parent's middle.</summary>
    public static Image BobbingArrow() => Kit.Image("tutorial_arrow").Pivot(Anchor.Bottom)
        .With(new TweenPositionUI { to = new(0, 28), Duration = 0.45f, Curve = Curve.EaseOut, Style = PlayStyle.PingPong, Enabled = true });

    private static FadeGroup Layer(string name, params ReadOnlySpan<Component> children) => Kit.Box(children).Fill().Named(name).As(new FadeGroup());

    private static Box BuildButtonShine() => Kit.Box(Kit.Glow(Theme.Gold, 320), Kit.Rays(Theme.Gold, 360)).At(Anchor.Center).Named("ButtonShine");

    /// <summary>
    /// Both boxes share one row of buttons, as one box shows at a time. The row starts 104 below
    /// the box's top edge less its height and ends 24 above the bottom, which leaves its height of
    /// 80. PlaceBox reckons corners from the bottom left of the canvas, so the holder's anchor must
    /// stay there.
    /// </summary>
    private Box Boxes() => Kit.Box(
            heroBox = MessageBox.BuildHero(),
            plainBox = MessageBox.BuildPlain(),
            Kit.Row(
                    Kit.Tappable(Kit.Row(Kit.Label(TutorialTexts.Skip, Theme.CaptionSize).Tinted(Theme.QuietText)).Pad(new Insets(Theme.Gap, 0)), AskToSkip)
                        .Height(Theme.SmallButtonHeight).Named("SkipButton"),
                    Kit.Spacer(),
                    Kit.Icon("ui_ring", 48).Tinted(Theme.Gold).Set(ring => ring.FillMethod = FillMethod.Clockwise).Into(out progressToCloseImg),
                    Kit.Button(TutorialTexts.Continue, ButtonStyle.Primary, Interaction).Size(280, 76).Into(out continueButton))
                .Height(80).Fill(new Insets(MessageBox.TextLeft - Theme.Gap, MessageBox.Height - 104, 56, 24)).Into(out boxButtons).Appearing(fromScale: 1, delay: 0.2f).Hidden())
        .Size(MessageBox.Width, MessageBox.Height).At(Anchor.BottomLeft).Into(out boxHolder);

    private LinearLayout Hint() => Kit.Row(Kit.Paragraph("", Theme.LeadSize).Into(out hintText)).Pad(new Insets(48, 28)).Width(900).On("ui_toast")
        .At(Anchor.Top, 0, 200).Into(out hintObject).With(new FadeGroup()).With(hintTween = new TweenAlpha { From = 0, Duration = Theme.EaseTime }).Hidden();
}
