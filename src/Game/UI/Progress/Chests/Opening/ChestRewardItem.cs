/*
 * Lays out a chest's icon beside a grid, five cells wide, and fills the grid with a cell for each
 * reward. Build makes the empty row, and Init then supplies the chest and its items.
 */
using GaleFront.Game.UI.Framework.Items;

namespace GaleFront.Game.UI.Progress.Chests.Opening;

/// <summary>One row of the summary: a chest and all that it gave.</summary>
public sealed class ChestRewardItem : ImageItemUI
{
    public const float Width = 1496;

    /// <summary>
    /// Used for both the grid's cell height and the cells themselves, which must agree: 370 becomes
    /// 296.
    /// </summary>
    private const float CellScale = 0.8f;

    private Node cardsHolder = null!;

    public static ChestRewardItem Build()
    {
        var row = new ChestRewardItem();
        return Kit.Row(
                Kit.Box(Kit.Glow(Theme.Gold.WithAlpha(0.5f), 260), Kit.Icon((Sprite?)null, 184).Into(out row.icon)).Size(208, 208),
                Kit.Grid(5, CardForFinalOpenChest.Width, CardForFinalOpenChest.Height * CellScale).Gap(6).Aligned(Anchor.TopLeft).Into(out row.cardsHolder))
            .Aligned(Anchor.Left).Pad(new Insets(24, 8)).GrowWidth().On(PanelStyle.Raised).As(row);
    }

    public void Init(int sid, Dictionary<int, int> items, Action<int> OnCardClickSid)
    {
        this.sid = sid;
        LoadIcon();
        // Cells pop up one after another, 0.05 seconds apart: the first after 0.15, the third
        // after 0.25. They are added to what the grid holds, so a row is meant to be filled once.
        foreach (var (index, (itemSid, amount)) in items.Index())
        {
            CardForFinalOpenChest.Build(CellScale, delay: 0.15f + index * 0.05f).Spawn(cardsHolder).Init(itemSid, amount, OnCardClickSid);
        }
    }
}
