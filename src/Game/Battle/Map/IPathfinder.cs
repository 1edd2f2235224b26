using GaleFront.Game.Battle.Core;
using GaleFront.Game.Battle.Units;
using GaleFront.Game.Data.Cards;

namespace GaleFront.Game.Battle.Map;

/// <summary>The one door to the battle map: cells and positions, occupation, cell effects and paths.</summary>
public interface IPathfinder
{
    /// <summary>A unit has entered the cell.</summary>
    event Action<int>? OnCellOccupation;

    event Action<int>? OnUnitLeaveCell;

    /// <summary>The cell has a first full occupant, or a full occupant left it to another.</summary>
    event Action<int>? OnCellFullOccupation;

    /// <summary>The last occupant has left the cell.</summary>
    event Action<int>? OnCellFullClear;

    IMap Map { get; set; }

    PathType PathType { get; set; }

    ICellStyle MapStyle { get; set; }

    PathFinderType PathfinderType { get; }

    bool debugPathfinder { get; set; }

    bool IsDrawGrid { get; set; }

    void AddCellEffect(int targetCell, ICellEffect cellEffect);

    void RemoveCellEffect<T>(int targetCell, T cellEffectToRemove) where T : ICellEffect;

    /// <summary>A new list of cell centres without the start; empty when there is no path. Towards an enemy it ends in range.</summary>
    List<Vector3> GetPath(int startPoint, int finalPoint, IUnit? unit);

    /// <summary>A new list of cells without the start; empty when there is no path.</summary>
    List<int> GetPathMap(int startPoint, int finalPoint, IUnit? unit);

    /// <summary>The nearest cell to stand on, trying <paramref name="startCell"/> (or -1) first; 0 when there is none.</summary>
    int GetNearestFreePosition(int pos, int startCell, IUnit? unit);

    int GetNearestFreePosition(int pos, Vector3 directionToStartFrom, IUnit? unit);

    bool IsPositionFreeFully(int pos, PathfinderUnitType unitType);

    bool IsPositionFree(int pos, IUnit unit);

    bool IsCorrectZone(int pos, PathfinderUnitType unitType);

    bool IsPositionEnemy(int pos, FractionType fraction, PathfinderUnitType pathfinderUnitType);

    IReadOnlyList<int> GetCellNeighbors(int pos);

    Vector3 GoToNext(int currentPos, int finalPos, PathfinderUnitType unitType);

    List<int> GetMutualNeighbours(int currentCell, int finalCell, PathfinderUnitType unitType);

    IReadOnlyList<int> GetNeighbour(int pos, PathfinderUnitType unitType);

    void Init();

    void SetCellType(int position, CellType type);

    CellType GetCellType(int position);

    Vector3 MapToGlobalPosition(int pos);

    /// <summary>Uploads the grid to the room of an online battle.</summary>
    void SendPathes();

    IUnit? GetUnitInPosition(int cellIndex, CellOccupationType occupation);

    /// <summary>The cell's live list of occupants; empty off the map.</summary>
    IReadOnlyList<IUnit> GetUnitsInPosition(int position);

    void CellOccupation(int pos, bool isOccupation, IUnit unit);

    /// <summary>The cell under a world position, or -1.</summary>
    int GlobalToMapPosition(Vector3 position);
}
