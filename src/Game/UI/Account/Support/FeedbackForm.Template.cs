/*
 * Builds the two pieces that feedback windows are assembled from: a frame with the speaker's
 * picture, and the form with its input, reward and send button. A derived window has to use both
 * in its layout, because OpenWindow in the other half writes to the picture and to the form's
 * parts.
 */
namespace GaleFront.Game.UI.Account.Support;

public abstract partial class FeedbackForm
{
    private const string Speaker = "uoker";

    // The server takes no more.
    private const int LongestFeedback = 1000;

    /// <summary>
    /// Built without a sprite; OpenWindow supplies it.
    /// </summary>
    private Image uokerIcon = null!;
    private KitButton sendButton = null!;
    private Label playerLabel = null!;
    private TextInput descriptionText = null!;
    /// <summary>
    /// Kept for its position on screen, where the gold effect starts.
    /// </summary>
    private RectNode goldIcon = null!;
    /// <summary>
    /// Wraps the caption and the chip, so both vanish together when no reward is due.
    /// </summary>
    private Node rewardHolder = null!;

    /// <summary>The sergeant on the left, and what he has to say on the right.</summary>
    protected LinearLayout WithSpeaker(params ReadOnlySpan<Component> panels) => Kit.Row(
        Kit.Box(Kit.Rays(Theme.Gold.WithAlpha(0.35f), 760), Kit.Glow(Theme.Gold.WithAlpha(0.4f), 520), Kit.Icon((Sprite?)null, 540).Into(out uokerIcon))
            .Size(460, 560).On(PanelStyle.Well).With(new ClipMask()),
        Kit.Box(panels).Height(560).GrowWidth()).Gap(Theme.Margin).GrowWidth();

    protected LinearLayout Form() => Kit.Column(
        Kit.Heading("", Theme.SubtitleSize).Verbatim().Tinted(Theme.Gold).Into(out playerLabel),
        Kit.Paragraph(AccountTexts.FeedbackQuestion).Aligned(Anchor.Left),
        Kit.Input("", LongestFeedback, multiline: true).Grow().Into(out descriptionText),
        Kit.Row(
            Kit.Row(
                Kit.Label(AccountTexts.FeedbackReward, Theme.CaptionSize),
                Kit.Chip(Kit.Icon("icon_gold", 52).Into(out goldIcon), Kit.Heading($"{ShownReward}").Tinted(Theme.Gold))).Into(out rewardHolder),
            Kit.Spacer(),
            Kit.Button(AccountTexts.LeaveFeedback, ButtonStyle.Good, OnClickSendButton).Width(400).Into(out sendButton)).GrowWidth())
        .Aligned(Anchor.Left).Fill();
}
