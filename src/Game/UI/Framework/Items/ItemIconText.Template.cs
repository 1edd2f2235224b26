/*
 * Builds three looks of one widget, whose fields are filled while its parts are made. Only the row
 * has a title, a divider and a description button. The tile and the inline form leave the title
 * and divider null, so code that fills the widget has to allow for that.
 */
namespace GaleFront.Game.UI.Framework.Items;

public partial class ItemIconText
{
    /// <summary>A line of a list, with a button for the item's description.</summary>
    public static ItemIconText BuildRow() => Kit.Widget<ItemIconText>(row =>
    [
        Kit.Row(
            Kit.Icon("ui_clear", 80).Into(out row.rewardIcon),
            Kit.Label().Aligned(Anchor.Left).GrowWidth().Into(out row.rewardTitleText),
            Kit.Heading("", Theme.BodySize).Into(out row.rewardValueText),
            Kit.Tappable(Kit.Box(Kit.Icon("icon_info", 48)).Size(72, 72), row.ShowDescription).Named("InfoButton")).Fill(),
        Kit.Divider().Along(Anchor.Bottom).Into(out row.divider),
    ]).Size(640, 104).GrowWidth();

    /// <summary>An icon over its amount.</summary>
    public static ItemIconText BuildTile(float size = 152) => Kit.Widget<ItemIconText>(tile =>
    [
        Kit.Icon("ui_clear").Fill(new Insets(16, 12, 16, 48)).Into(out tile.rewardIcon),
        Kit.Heading("", Theme.BodySize).Height(40).Along(Anchor.Bottom, 8, margin: 8).Into(out tile.rewardValueText),
    ]).On("ui_well").Size(size, size + 16);

    /// <summary>An icon beside its amount.</summary>
    public static ItemIconText BuildInline(float iconSize = 56)
    {
        // Has to exist before the row, since the out arguments write the icon and the label into
        // its fields while the row is being built.
        var item = new ItemIconText();
        return Kit.Row(Kit.Icon("ui_clear", iconSize).Into(out item.rewardIcon), Kit.Heading("", Theme.BodySize).Into(out item.rewardValueText)).Gap(8).As(item);
    }
}
