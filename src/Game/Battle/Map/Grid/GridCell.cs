/*
 * Holds the state common to cells and the ordered ring of neighbour indices, and leaves units,
 * effects and coordinates to the derived shapes. CreateCell sets a cell up and empties its ring,
 * after which SetNeighbor fills it one index at a time. The order of those calls matters, as the
 * GetNeighbors overloads walk the ring by position.
 */
using GaleFront.Game.Battle.Units;
using GaleFront.Game.Data.Cards;

namespace GaleFront.Game.Battle.Map.Grid;

/// <summary>What cells of every shape share: their terrain and their ring of neighbours.</summary>
public abstract class GridCell : ICell
{
    private readonly List<int> neighbors = [];
    /// <summary>
    /// One buffer reused by both ordered GetNeighbors overloads. A list they return is overwritten
    /// by the next such call on this cell, so copy it to keep it.
    /// </summary>
    private readonly List<int> returnNeighbors = [];

    public CellType CellType { get; set; }

    public abstract IUnit? OccupiedByUnit { get; }

    public IUnit? HalfOccupiedByUnit { get; set; }

    public abstract IReadOnlyList<IUnit> AllUnitsInCell { get; }

    public abstract (int X, int Y, int Z) Coordinates { get; }

    public int Cellindex { get; set; }

    public int Somevalue { get; set; }

    public float CellHeight { get; set; }

    public void Init() => neighbors.Clear();

    public void CreateCell(int x, int y, int i)
    {
        Cellindex = i;
        Place(x, y);
        Init();
    }

    public void SetNeighbor(int cell)
    {
        if (!neighbors.Contains(cell))
        {
            neighbors.Add(cell);
        }
    }

    public IReadOnlyList<int> GetNeighbors() => neighbors;

    public IReadOnlyList<int> GetNeighbors(int startCell)
    {
        // A cell that is not in the ring gives the ring itself, in its stored order.
        var start = neighbors.LastIndexOf(startCell);
        if (start < 0)
        {
            return neighbors;
        }

        var count = neighbors.Count;
        var turns = (int)MathF.Round(count * 0.5f);
        returnNeighbors.Clear();
        returnNeighbors.Add(startCell);
        // Fans out from the start to both sides in turn. With six neighbours and start 0 the
        // positions are 0, 1, 5, 2, 4, 3; the count test stops the opposite cell, 3, from being
        // added twice.
        for (var turn = 1; turn <= turns; turn++)
        {
            returnNeighbors.Add(neighbors[(start + turn) % count]);
            if (returnNeighbors.Count < count)
            {
                returnNeighbors.Add(neighbors[(start - turn + count) % count]);
            }
        }

        return returnNeighbors;
    }

    public IReadOnlyList<int> GetNeighbors(int startIndex, bool clockwise)
    {
        var count = neighbors.Count;
        var start = Math.Max(0, Math.Min(startIndex, count - 1));
        returnNeighbors.Clear();
        for (var turn = 0; turn < count; turn++)
        {
            // Adding count before the remainder keeps the index from going negative. With six
            // neighbours, start 2 and clockwise false, the positions are 2, 1, 0, 5, 4, 3.
            returnNeighbors.Add(neighbors[(start + (clockwise ? turn : count - turn)) % count]);
        }

        return returnNeighbors;
    }

    public abstract void AddUnitToCell(IUnit unit, CellOccupationType occupationType);

    public abstract void RemoveUnitFromCell(IUnit unit);

    public abstract bool AddCellEffect(ICellEffect cellEffect);

    public abstract void RemoveCellEffect<T>(T cellEffectToRemove) where T : ICellEffect;

    protected abstract void Place(int column, int row);
}
