using GaleFront.Game.Data.Cards;

namespace GaleFront.Game.Battle.Map;

/// <summary>The geometry of a map: where its cells lie and which of them touch.</summary>
public interface ICellStyle
{
    Vector3 MapToGlobal(int mapCoord);

    /// <summary>The cell under a world position, or -1.</summary>
    int GlobalToMap(Vector3 position);

    void DrawCellGizmo(int position, float scale, bool isSky, bool isLabel);

    void SetAllNeighbours(IPathfinder pathfinder, int currentCell, PathfinderUnitType unitType);

    List<int> GetMutualNeibhours(int currentCell, int finalpos, IMap? map);

    /// <summary>The neighbour in a direction, or -1 when it lies outside the playing area.</summary>
    int GetDirectionNeighbor(int pos, HexDirection dir);
}
