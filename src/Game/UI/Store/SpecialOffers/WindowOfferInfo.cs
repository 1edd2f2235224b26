/*
 * Shows the contents of one special offer as a scrolling grid of three cells to a row. Open passes
 * the offer through the window's parameters under a key, and OpenWindow reads it back, merges its
 * two reward lists, and sizes the dividers, the holder and the view from the number of rows. Cells
 * and dividers stay in lists and are reused from one opening to the next.
 */
using GaleFront.Game.Data.Store;
using GaleFront.Game.UI.Framework.Windows;
using GaleFront.Game.UI.Progress.Chests.Hints;

namespace GaleFront.Game.UI.Store.SpecialOffers;

/// <summary>All that a special offer holds, in rows with a divider under each full one.</summary>
public sealed class WindowOfferInfo : Window
{
    private const string OfferKey = "offerItem";
    private const int itemsInRow = 3;
    private const float CardWidth = 196;
    private const float MostRowsShown = 2.1f;

    private static readonly Vector2 CellSize = new(340, 340);

    private readonly List<OfferObjectExtended> offerObjects = [];
    private readonly List<Image> dividers = [];
    private WindowChestInfo chestInfo = null!;
    private Label titleText = null!;
    private ScrollView view = null!;
    private RectNode offersHolder = null!;

    public static WindowOfferInfo Build() => Kit.Dialog<WindowOfferInfo>(DialogSize.Medium, window =>
    [
        Kit.Header(Kit.Title().Into(out window.titleText), window.CloseWindow),
        Kit.Scroll(Axis.Vertical, Kit.Box().Into(out window.offersHolder)).On(PanelStyle.Well).Into(out window.view),
    ]).Set(window => window.Holding(window.chestInfo = WindowChestInfo.Build()));

    public static void Open(StoreSpecialOfferData offer) => ManagerUtility.WindowManager.OpenWindow<WindowOfferInfo>(new() { [OfferKey] = offer });

    public override void OpenWindow(int id, Dictionary<string, object>? contentParams, Action? OnClose)
    {
        base.OpenWindow(id, contentParams, OnClose);
        var data = contentParams.Read<StoreSpecialOfferData>(OfferKey);
        // Bonuses come before the ordinary rewards, and a missing offer or list counts as empty.
        List<RewardData> rewards = [.. data?.Bonus ?? [], .. data?.Reward ?? []];
        chestInfo.CloseWindow();
        titleText.Saying(data?.title ?? "");
        ShowCells(rewards);

        // Rounds up: 7 rewards give (7 + 2) / 3 = 3 rows, and none give 0.
        var rows = (rewards.Count + itemsInRow - 1) / itemsInRow;
        // The count is read when a divider is built, so the first one lands at 340, under the
        // first row.
        dividers.ShowFirst(rows - 1, () => Kit.Divider().Along(Anchor.Top, (dividers.Count + 1) * CellSize.Y, Theme.Margin), offersHolder);
        offersHolder.Height = rows * CellSize.Y;
        // Three rows would need 1020, but the view stops at 2.1 * 340 = 714 and the rest is
        // scrolled to.
        view.Height(MathF.Min(rows, MostRowsShown) * CellSize.Y).VerticalPosition = 1;
    }

    private void ShowCells(List<RewardData> rewards)
    {
        offerObjects.ShowFirst(rewards.Count, () => OfferObjectExtended.Build(CardWidth, titled: true), offersHolder);
        foreach (var (index, reward) in rewards.Index())
        {
            var (row, column) = Math.DivRem(index, itemsInRow);
            // A short last row is centred. With 5 rewards the second row holds 2, placed at -170
            // and 170, while a full row sits at -340, 0 and 340.
            var inRow = Math.Min(itemsInRow, rewards.Count - row * itemsInRow);
            offerObjects[index].At(Anchor.Top, (column - (inRow - 1) / 2f) * CellSize.X, row * CellSize.Y + Theme.Margin).Init(reward, null);
        }
    }
}
