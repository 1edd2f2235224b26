/*
 * Answers zero for an item count, by sid or by material, and carries the stock update callback.
 */
namespace GaleFront.Game.StandIns;

public sealed class StockManager
{
    public const int EXP = 1;
    public static Action<Dictionary<int, int>>? OnStockUpdateInfo;
    public int GetItemCount(int sid) => 0;
    public int GetItemCount(MaterialType type) => 0;
}
