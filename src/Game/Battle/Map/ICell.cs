using GaleFront.Game.Battle.Units;
using GaleFront.Game.Data.Cards;

namespace GaleFront.Game.Battle.Map;

/// <summary>One cell of a battle map, with its occupants and effects.</summary>
public interface ICell
{
    CellType CellType { get; set; }

    /// <summary>The first occupant: a full one ahead of the half one.</summary>
    IUnit? OccupiedByUnit { get; }

    IUnit? HalfOccupiedByUnit { get; set; }

    /// <summary>The live list of occupants, the half occupant last.</summary>
    IReadOnlyList<IUnit> AllUnitsInCell { get; }

    (int X, int Y, int Z) Coordinates { get; }

    int Cellindex { get; set; }

    /// <summary>The zone value: -1 outside the playing area, 0 open.</summary>
    int Somevalue { get; set; }

    float CellHeight { get; set; }

    /// <summary>The neighbours that exist, in the order W, NW, NE, E, SE, SW.</summary>
    IReadOnlyList<int> GetNeighbors();

    /// <summary>The neighbours from <paramref name="startCell"/> outwards to either side. Valid until the next rotated query.</summary>
    IReadOnlyList<int> GetNeighbors(int startCell);

    /// <summary>The neighbours in a circle from a list position. Valid until the next rotated query.</summary>
    IReadOnlyList<int> GetNeighbors(int startIndex, bool clockwise);

    void AddUnitToCell(IUnit unit, CellOccupationType occupationType);

    void RemoveUnitFromCell(IUnit unit);

    void SetNeighbor(int cell);

    void CreateCell(int x, int y, int i);

    /// <summary>Stores the effect; when one of its kind lies here already, refreshes that one and returns false.</summary>
    bool AddCellEffect(ICellEffect cellEffect);

    void RemoveCellEffect<T>(T cellEffectToRemove) where T : ICellEffect;
}
