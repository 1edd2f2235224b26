namespace GaleFront.Game.Battle.Map.Grid;

/// <summary>Cell lookups that take any index, on the map or off it.</summary>
public static class MapExtensions
{
    public static ICell? CellAt(this IMap map, int index) => (uint)index < (uint)map.Cells.Length ? map.Cells[index] : null;

    public static IReadOnlyList<int> NeighboursOf(this IMap map, int index) => map.CellAt(index)?.GetNeighbors() ?? [];
}
