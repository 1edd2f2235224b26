/*
 * Loads the ground or sky grid from the JSON that DataLoad has parsed and answers questions about
 * its cells. Load sets the size first, then creates a cell for each readable zone value, and only
 * then applies the terrain. Cells is indexed row by row and may hold null where no zone was read.
 * Neighbours are not wired here, and CaseSize has to be right before loading, since the height
 * probes depend on it.
 */
using Newtonsoft.Json.Linq;

namespace GaleFront.Game.Battle.Map.Grid;

/// <summary>The cells of a battle map, read from the grid section of its map file.</summary>
public sealed class HexMap : Component, IMap
{
    public const int OPEN = 0;
    public const int CLOSE = -1;
    public const int GroundLayer = 10;

    public static readonly LayerMask GroundMask = LayerMask.Of(GroundLayer);

    private const float HeightProbeStart = 30f;
    private const float HeightProbeLength = 50f;

    public ICell?[] Cells { get; set; } = [];

    public float CaseSize { get; set; } = 1f;

    public int Width { get; set; }

    public int Height { get; set; }

    public int GreaterDimension => Math.Max(Width, Height);

    public int Accuracy { get; set; } = 10;

    public ICell CreateCell(int x, int z, int index)
    {
        var cell = GetCell();
        cell.CreateCell(x, z, index);
        return cell;
    }

    public bool Load(bool isSky)
    {
        // A missing section or size returns before anything is changed, so cells loaded earlier
        // stay in place.
        if (DataLoad.Instance.Data?[isSky ? "SkyData" : "GeoData"] is not JObject section || section["Size"] is not JObject size)
        {
            return false;
        }

        Width = Math.Max(0, size["W"].ToMapInt());
        Height = Math.Max(0, size["H"].ToMapInt());
        // Has to come before both loops, because PerCell cuts its input to Cells.Length. Without a
        // width the array is empty, so the divisions by Width below are not reached.
        Cells = new ICell?[Width * Height];

        foreach (var (index, zone) in PerCell(section["Map"]))
        {
            var cell = Cells[index] = CreateCell(index % Width, index / Width, index);
            cell.Somevalue = zone;
            cell.CellHeight = GetHeight(index);
        }

        // A second pass, as terrain can only be set on a cell that exists. A HexCell given no
        // terrain stays Restricted, the enum's zero value.
        foreach (var (index, terrain) in PerCell(section["MapCellType"]))
        {
            if (Cells[index] is { } cell)
            {
                cell.CellType = (CellType)terrain;
            }
            else
            {
                Log.Error($"The map file gives a terrain to cell {index}, which has no zone");
            }
        }

        return true;
    }

    public string Save(bool isSky)
    {
        Log.Info("Map save");
        return "";
    }

    /// <summary>
    /// False for a null cell and for a zone of CLOSE; other zone values count as correct.
    /// </summary>
    public bool IsCorrectZone(int pos) => this.CellAt(pos) is { Somevalue: not CLOSE };

    public float GetHeight(int i)
    {
        // The ray starts at a height of 30 and reaches 50 down, so ground between 30 and -20 is
        // found. Where it hits nothing, the height is 0.
        var above = (HexCoordinates.FromIndex(i, Width).Centre * CaseSize) with { Y = HeightProbeStart };
        return Physics.Raycast(new Ray(above, -Vector3.UnitY), out var hit, HeightProbeLength, GroundMask) ? hit.Point.Y : 0f;
    }

    /// <summary>
    /// Without a pathfinder on hand, cells are hexagonal.
    /// </summary>
    private ICell GetCell() => Get<IPathfinder>()?.PathType is PathType.Hex or null ? new HexCell() : new QuadCell();

    /// <summary>The readable values of an array with one value to a cell. An unreadable one is logged and keeps its place.</summary>
    private IEnumerable<(int Index, int Value)> PerCell(JToken? values)
    {
        // An absent array yields nothing, and values beyond the last cell are dropped. The index
        // is taken before unreadable values are skipped, so later ones don't shift.
        foreach (var (index, token) in (values as JArray ?? []).Take(Cells.Length).Index())
        {
            if (token.IsInt(out var value))
            {
                yield return (index, value);
            }
            else
            {
                Log.Error(token.ToMapText());
            }
        }
    }
}
