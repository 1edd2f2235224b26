namespace GaleFront.Game.UI.Framework.Items;

public sealed partial class ItemInfo
{
    public static ItemInfo Build()
    {
        var cell = Kit.Widget<ItemInfo>(cell =>
        [
            Kit.Icon("ui_clear").Fill(new Insets(16, 16, 16, 48)).Into(out cell.icon),
            Kit.Heading("", Theme.BodySize).Height(40).Along(Anchor.Bottom, 10, margin: 8).Into(out cell.amountText),
        ]);
        cell.interactBtn = Kit.Tappable(cell.On(PanelStyle.Raised).Size(176, 192).Pulsing(), cell.Interact);
        return cell;
    }
}
