/*
 * Builds the speech bubble: a node of no size that follows the target, in it a holder that can be
 * flipped or lowered, and in that the bubble's body and its arrow, of which the body alone slides
 * sideways.
 */
using GaleFront.Game.Battle.Hud;

namespace GaleFront.Game.Tutorial.Overlay;

public sealed partial class WorldHintManager
{
    private const float BubbleWidth = 560;
    private const float ArrowLength = 26;
    private const float textPadding = 24;

    private Node generalHolder = null!;
    private RectNode hintBackRect = null!;
    private Label hintText = null!;
    /// <summary>
    /// Show fades the back in before the text, and Hide takes them out the other way round, waiting
    /// out each tween's duration.
    /// </summary>
    private Tween textAlphaTween = null!;
    private Tween backAlphaTween = null!;

    /// <summary>Fills its parent, which must be as large as the canvas. The tracked point is the tip of the arrow.</summary>
    public static WorldHintManager Build() => Kit.Widget<WorldHintManager>(hint =>
    [
        Kit.Box(
                Kit.Box(
                    Kit.Column(Kit.Paragraph("", Theme.LeadSize).Into(out hint.hintText).FadingIn(out hint.textAlphaTween))
                        .Pad(textPadding).Width(BubbleWidth).On("hint_bubble").At(Anchor.Bottom, 0, ArrowLength).Into(out hint.hintBackRect),
                    Kit.Image("hint_arrow").Size(52, 32).At(Anchor.Bottom)).Fill().Into(out hint.holder))
            .Size(0, 0).At(Anchor.BottomLeft).FadingIn(out hint.backAlphaTween).Into(out hint.rectTransform).Into(out hint.generalHolder).Hidden(),
    ]).Fill();
}
