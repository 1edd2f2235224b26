/*
 * Builds the reward cell, with the card frame held by the icon and the amount along the bottom.
 */
namespace GaleFront.Game.UI.Framework.Items;

public sealed partial class ItemInfo
{
    /// <summary>With the room that it keeps to its neighbours.</summary>
    public const float Width = 216;

    private const float IconSize = 136;
    /// <summary>
    /// The frame is 10 larger each way than the card: 124 by 146 around 114 by 136.
    /// </summary>
    private const float CardWidth = 114;

    public static ItemInfo Build()
    {
        var cell = Kit.Widget<ItemInfo>(cell =>
        [
            Kit.Icon("ui_clear", IconSize).At(Anchor.Top, 0, 4).Into(out cell.icon)
                .Holding(Kit.Image("ui_frame").Size(CardWidth + 10, IconSize + 10).Into(out cell.cardFrame)),
            Kit.Heading("", Theme.LeadSize).Height(44).Along(Anchor.Bottom, margin: 8).Into(out cell.amountText),
        ]);
        // Kept in a field because Init switches the button's raycasts.
        cell.interactBtn = Kit.Tappable(cell.Size(Width, 184).Pulsing(), cell.Interact);
        return cell;
    }
}
