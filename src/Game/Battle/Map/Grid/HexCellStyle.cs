/*
 * Translates between cell indices, rows and columns, hex coordinates and world positions for one
 * map. Indices run row by row, and both Step and GetCell go through IndexOf, which turns a place
 * outside the grid into -1. SetAllNeighbours uses Step to wire a cell's ring, so the map must have
 * its size and cells first.
 */
using GaleFront.Game.Data.Cards;

namespace GaleFront.Game.Battle.Map.Grid;

/// <summary>The geometry of a hex map: rows run east, row numbers grow north, and odd rows lie half a cell further east.</summary>
public sealed class HexCellStyle(IMap map) : ICellStyle
{
    /// <summary>
    /// Clockwise from the west. GridCell walks its ring by position, so changing this order changes
    /// what its clockwise and fanned-out lists mean.
    /// </summary>
    private static readonly HexDirection[] WiringOrder =
        [HexDirection.W, HexDirection.NW, HexDirection.NE, HexDirection.E, HexDirection.SE, HexDirection.SW];

    /// <summary>Whether the cell lies in an even row.</summary>
    public static bool GetRow(int pos, int width) => (int)Math.Floor((double)pos / width) % 2 == 0;

    public static string GetCellTypeLabel(CellType cellType) => cellType switch
    {
        CellType.Restricted => "R",
        CellType.Debree => "D",
        CellType.Free => "F",
        _ => "",
    };

    public static Color GetCellTypeColor(CellType cellType) => cellType switch
    {
        CellType.Restricted => Color.Red,
        CellType.Debree => Color.Yellow,
        CellType.Free => Color.Green,
        _ => Color.White,
    };

    /// <summary>
    /// The width test avoids a division by zero in FromIndex on a map that has no size yet.
    /// </summary>
    public Vector3 MapToGlobal(int mapCoord) =>
        map.Width > 0 ? HexCoordinates.FromIndex(mapCoord, map.Width).Centre * map.CaseSize : Vector3.Zero;

    /// <summary>
    /// Dividing by CaseSize brings the position to the cell size of 1 that FromPosition works in.
    /// The result is -1 where no cell is found.
    /// </summary>
    public int GlobalToMap(Vector3 position) => GetCell(HexCoordinates.FromPosition(position / map.CaseSize))?.Cellindex ?? -1;

    public ICell? GetCell(HexCoordinates coordinates) => map.CellAt(IndexOf(coordinates.Column, coordinates.Z));

    public void DrawCellGizmo(int position, float scale, bool isSky, bool isLabel)
    {
    }

    public void SetAllNeighbours(IPathfinder pathfinder, int currentCell, PathfinderUnitType unitType)
    {
        if (map.CellAt(currentCell) is not { } cell)
        {
            return;
        }

        foreach (var direction in WiringOrder)
        {
            // Steps off the grid are skipped, so a border cell gets a shorter ring, still in
            // clockwise order. Zones are not looked at here, unlike in GetDirectionNeighbor.
            if (Step(currentCell, direction) is >= 0 and var neighbour)
            {
                cell.SetNeighbor(neighbour);
            }
        }
    }

    public List<int> GetMutualNeibhours(int currentCell, int finalpos, IMap? otherMap)
    {
        var grid = otherMap ?? map;
        return [.. grid.NeighboursOf(currentCell).Intersect(grid.NeighboursOf(finalpos))];
    }

    public int GetDirectionNeighbor(int pos, HexDirection dir)
    {
        // The range is tested before Step, which divides by Width. The zone test then turns a
        // closed neighbour into -1 as well.
        var neighbour = pos >= 0 && pos < map.Cells.Length ? Step(pos, dir) : -1;
        return map.IsCorrectZone(neighbour) ? neighbour : -1;
    }

    private int Step(int pos, HexDirection direction)
    {
        var (row, column) = Math.DivRem(pos, map.Width);
        // The column of the north-east and south-east neighbours, one further in odd rows because
        // of their shift. With a width of 5, cell 2 in row 0 has 7 to its north-east, while cell 7
        // in row 1 has 13.
        var eastern = GetRow(pos, map.Width) ? column : column + 1;
        return direction switch
        {
            HexDirection.C => pos,
            HexDirection.W => IndexOf(column - 1, row),
            HexDirection.E => IndexOf(column + 1, row),
            HexDirection.NW => IndexOf(eastern - 1, row + 1),
            HexDirection.NE => IndexOf(eastern, row + 1),
            HexDirection.SW => IndexOf(eastern - 1, row - 1),
            HexDirection.SE => IndexOf(eastern, row - 1),
            _ => -1,
        };
    }

    /// <summary>
    /// The column needs its own test: with a width of 5, column -1 of row 1 would otherwise come
    /// out as 4, the last cell of row 0.
    /// </summary>
    private int IndexOf(int column, int row) =>
        column >= 0 && column < map.Width && row >= 0 && row < map.Height ? row * map.Width + column : -1;
}
