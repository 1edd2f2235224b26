/*
 * Describes one item in a bubble, either a card or a material. The bubble holds a widget for each
 * kind, and Show turns on the one that fits the sid. ChestHint reads the sid and the point from
 * the window's parameters, calls Show and closes the window on a press outside the bubble.
 */
using GaleFront.Game.UI.Cards.Widgets;
using GaleFront.Game.UI.Progress.Chests.Opening;

namespace GaleFront.Game.UI.Progress.Chests.Hints;

/// <summary>One card or material that a chest may hold, with its description.</summary>
public sealed class WindowChestContentHint : ChestHint
{
    private const float CardWidth = 160;

    private Label titleText = null!;
    private Label descriptionText = null!;
    private CardItem cardItem = null!;
    private MaterialCardItem materialCardItem = null!;

    public static WindowChestContentHint Build() => Kit.Widget<WindowChestContentHint>(hint =>
    [
        hint.hintHolder = Bubble.Build(800, Kit.Row(
                hint.cardItem = CardItem.Build(CardWidth, roomForBar: false),
                hint.materialCardItem = MaterialCardItem.Build(CardWidth),
                Kit.Column(Kit.Heading().Into(out hint.titleText), Kit.Paragraph("", Theme.CaptionSize).Aligned(Anchor.Left).Into(out hint.descriptionText)).Gap(8).Aligned(Anchor.Left).GrowWidth())
            .Gap(24).GrowWidth()),
    ]);

    protected override void Show(int sid, Vector2? point)
    {
        var isMaterial = MaterialCardItem.IsMaterial(sid);
        cardItem.SetActive(!isMaterial);
        materialCardItem.SetActive(isMaterial);
        if (isMaterial)
        {
            materialCardItem.Init(sid, -1, null);
        }
        else
        {
            cardItem.Initialize(sid, showRarityGlow: true, checkLock: true);
        }

        (titleText.Text, descriptionText.Text) = (TextTranslate.GetTitleForSid(sid), TextTranslate.GetDescriptionForSid(sid));
        if (point != null)
        {
            // Comes after the texts, since PointAt measures the bubble. For a bubble 200 high, a
            // point at height 300 has the needed 264 under it, so the bubble goes below; at 250 it
            // goes above.
            hintHolder.PointAt(point.Value, verticalOffset, preferBelow: true);
        }
    }
}
