/*
 * Builds the two kinds of message box on one common frame. BuildHero and BuildPlain each hand a
 * label to Framed, which puts it in a scroll view, sets the shared fields and returns the box
 * hidden. Show later restarts the tweens in messageTweens together, and a Hide that is not instant
 * plays them backwards.
 */
using GaleFront.Game.UI.Framework.Tweens;

namespace GaleFront.Game.Tutorial.Overlay;

public sealed partial class MessageBox
{
    public const float Width = 1480;
    public const float Height = 320;

    /// <summary>Where a hero's words begin, clear of the figure.</summary>
    public const float TextLeft = 488;

    private const float TextMargin = 56;
    private const float TextHeight = 176;
    private const float EntranceTime = 0.3f;

    private ScrollView messageScrollRect = null!;
    private Label messageText = null!;
    /// <summary>
    /// Set only by BuildHero. In the plain box this and the name label stay null, and SetSpeaker
    /// changes nothing.
    /// </summary>
    private Image? heroImage;
    private Label? heroNameText;
    private Tween fade = null!;
    private Tween[] messageTweens = [];

    /// <summary>The speaker stands behind the left end of the frame, with a name plate on its top edge.</summary>
    public static MessageBox BuildHero()
    {
        var box = new MessageBox();
        // Used twice: on the portrait, which it moves, and through Framed in messageTweens, so
        // that Show and Hide run it with the others.
        var rise = new TweenPositionUI { from = new(0, -300), to = new(0, -164), Duration = 0.4f, Curve = Curve.EaseOutBack };
        // The label is as high as the scroll view's window, so a long text is split into pages for
        // TurnPage instead of scrolling.
        var text = Paragraph().Height(TextHeight).Set(label => (label.Overflow, label.MinFontSize) = (TextOverflow.Pages, Theme.BodySize));
        return box.Framed(text, TextLeft, rise).Holding(
            Kit.Box(
                    Kit.Glow(Theme.Gold.WithAlpha(0.4f), 460).At(Anchor.Bottom, 0, -60),
                    Kit.Icon((Sprite?)null).Size(480, 600).At(Anchor.Bottom).With(rise).Into(out box.heroImage))
                .Size(520, 480).At(Anchor.BottomLeft, -40, 12).With(new ClipMask()),
            Kit.Row(Kit.Heading("", Theme.LeadSize).Set(name => name.Gradient = Theme.Brass).Into(out box.heroNameText))
                .Pad(new Insets(36, 0)).Height(64).On("ui_panel_accent").At(Anchor.TopLeft, TextLeft, -28)).Named("HeroMessage");
    }

    public static MessageBox BuildPlain() => new MessageBox().Framed(Paragraph(), TextMargin).Named("PlainMessage");

    private static Label Paragraph() => Kit.Paragraph("", Theme.LeadSize).Aligned(Anchor.Left).Set(label => label.LineHeight = 1.25f);

    private MessageBox Framed(Label text, float textLeft, params Tween[] entrances)
    {
        var growth = new TweenScale(0.9f, 1) { Duration = EntranceTime, Curve = Curve.EaseOutBack };
        fade = new TweenAlpha { From = 0, Duration = Theme.EaseTime };
        messageTweens = [fade, growth, .. entrances];
        messageText = text;
        // The last inset is 320 - 44 - 176 = 100, which leaves a window of TextHeight in a box of
        // Height.
        messageScrollRect = Kit.Scroll(Axis.Vertical, text).Fill(new Insets(textLeft, 44, TextMargin, Height - 44 - TextHeight));
        return Kit.Widget(this, Kit.Image("ui_dialog").Fill(), messageScrollRect).Fill().With(new FadeGroup { TakesPointer = false }).With(fade).With(growth).Hidden();
    }
}
