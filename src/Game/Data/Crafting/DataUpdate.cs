/*
 * Reads a technology's place in the tree and its levels. Enable is worked out before the levels,
 * and Devel is filled only when it is true, so an incomplete record keeps an empty Devel. Missing
 * numbers fall back to defaults, -1 for the branch and the parent, instead of stopping the load.
 */
using Newtonsoft.Json.Linq;

namespace GaleFront.Game.Data.Crafting;

/// <summary>A technology of the upgrade tree.</summary>
public sealed class DataUpdate : StorageObject
{
    public int Branch { get; private set; } = -1;
    public (int x, int y) Pos { get; private set; }
    public int Parrent { get; private set; } = -1;
    public Dictionary<int, DataUpdateDevel> Devel { get; } = [];

    /// <summary>False when the record lacks its branch, its place or its levels.</summary>
    public bool Enable { get; private set; }

    public override void DataParce(JToken item)
    {
        Branch = item["branch"].IntOr(Branch);
        Parrent = First(item, "parent", Parrent);
        var area = item.Optional("area");
        // The single & runs both checks, so that x and y are both assigned; && could skip the
        // second.
        var isPlaced = (area?.Optional("w")).IsInt(out var x) & (area?.Optional("h")).IsInt(out var y);
        Pos = isPlaced ? (x, y) : Pos;
        Enable = item["branch"].IsInt(out _) && isPlaced && item.HasKey("devel");
        foreach (var (key, level) in (Enable ? item.Optional("devel") : null).Entries())
        {
            // A level whose key is no number is skipped; a number that comes again replaces the
            // earlier level.
            if (GameJson.TryInt(key, out var number))
            {
                Devel[number] = new DataUpdateDevel(
                    Price: level.Optional("open").OnlyCounts(),
                    Level: level["level"].IntOr(0),
                    Time: level["time"].IntOr(0),
                    TargetSid: First(level, "unit", 0),
                    BonusSid: First(level, "params", 0),
                    BonusValue: level["val"].IntOr(0));
            }
        }
    }

    /// <summary>
    /// Takes the first element of a list, such as "parent" or "unit", and ignores the rest.
    /// </summary>
    private static int First(JToken record, string key, int fallback) => record.Optional(key).Elements().FirstOrDefault().IntOr(fallback);
}

/// <summary>One level of a technology: what it costs and which stat of which unit it raises.</summary>
public sealed record DataUpdateDevel(Dictionary<int, int> Price, int Level, int Time, int TargetSid, int BonusSid, int BonusValue);
