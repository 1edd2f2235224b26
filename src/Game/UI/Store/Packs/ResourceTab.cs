/*
 * Fills a grid of three columns with the packs of one currency, sized so that they cover the whole
 * holder. The tab type passed by a subclass selects the packs from the store's offers, and its
 * gradient colours their titles. Reload makes the items and initialises them, and RepositionItems
 * computes the cell size.
 */
using GaleFront.Game.Data.Store;
using GaleFront.Game.UI.Store.Tabs;

namespace GaleFront.Game.UI.Store.Packs;

/// <summary>A grid of the packs of one currency.</summary>
public abstract class ResourceTab(StoreTabType storeTabType, TextGradient titleTextGrad) : StoreTab(storeTabType)
{
    private const int Columns = 3;

    private readonly List<MaterialItem> resourceItems = [];
    private GridLayout gridLayoutGroup = null!;

    /// <summary>The gold tab has none until the billing service has priced them.</summary>
    private List<StoreItemData> itemDatas => DataUtility.Store.offers.GetValueOrDefault(StoreTabType, []);

    public override void RepositionItems()
    {
        // Rows are rounded up: 7 packs give (7 + 2) / 3 = 3 rows, and 6 give 2. No packs would
        // give 0 rows, so Math.Max keeps the division below valid.
        var cells = new Vector2(Columns, Math.Max(1, (itemDatas.Count + Columns - 1) / Columns));
        // The gaps are taken off first: a width of 920 with a spacing of 10 leaves (920 - 20) / 3
        // = 300 for each cell.
        gridLayoutGroup.CellSize = (BuyItemsHolder.Size - (cells - Vector2.One) * gridLayoutGroup.Spacing) / cells;
    }

    protected static T Build<T>(string title, string note) where T : ResourceTab, new() => Kit.Widget<T>(tab =>
        [StoreKit.Stall(title, note, Kit.Grid(Columns, 0, 0).Into(out tab.gridLayoutGroup).Into(out tab.BuyItemsHolder))]);

    protected override void Reload()
    {
        InitItems(itemDatas.Count, resourceItems, MaterialItem.Build);
        foreach (var (data, item) in itemDatas.Zip(resourceItems))
        {
            item.Init(data, OnNotEnoughGold);
            item.ChangeTitleGradient(titleTextGrad);
        }
    }
}

/// <summary>Gold for real money.</summary>
public sealed class GoldTab() : ResourceTab(StoreTabType.Gold, Theme.Brass)
{
    public static GoldTab Build() => Build<GoldTab>(StoreTexts.GoldTitle, StoreTexts.GoldNote);
}

/// <summary>Orens for gold.</summary>
public sealed class OrenTab() : ResourceTab(StoreTabType.Oren, new TextGradient(Color.White, Theme.Orens))
{
    public static OrenTab Build() => Build<OrenTab>(StoreTexts.OrensTitle, StoreTexts.OrensNote);
}
