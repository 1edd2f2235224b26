/*
 * Keeps the occupants of one hexagon in an ordered list and its effects in a dictionary keyed by
 * kind. The order of the list carries meaning, because its first unit is the one reported as
 * OccupiedByUnit.
 */
using GaleFront.Game.Battle.Units;
using GaleFront.Game.Data.Cards;

namespace GaleFront.Game.Battle.Map.Grid;

/// <summary>A hexagonal cell with the units that stand on it and the effects that lie on it.</summary>
public sealed class HexCell : GridCell
{
    private readonly List<IUnit> occupiedByUnits = [];
    private readonly Dictionary<CellEffectType, ICellEffect> cellEffects = [];
    private HexCoordinates coordinates;

    public override IUnit? OccupiedByUnit => occupiedByUnits.Count > 0 ? occupiedByUnits[0] : null;

    public override IReadOnlyList<IUnit> AllUnitsInCell => occupiedByUnits;

    public override (int X, int Y, int Z) Coordinates => (coordinates.X, coordinates.Y, coordinates.Z);

    public override void AddUnitToCell(IUnit unit, CellOccupationType occupationType)
    {
        // A unit that is already here keeps its place, even if it now comes with another
        // occupation type.
        if (occupiedByUnits.Contains(unit))
        {
            return;
        }

        // While a half occupant is set, a full one goes in just before the last unit: [A, H]
        // becomes [A, B, H], and [H] becomes [B, H], which makes B the reported occupant.
        if (occupationType == CellOccupationType.FullOccupation && HalfOccupiedByUnit != null && occupiedByUnits.Count > 0)
        {
            occupiedByUnits.Insert(occupiedByUnits.Count - 1, unit);
        }
        else if (occupationType is CellOccupationType.FullOccupation or CellOccupationType.HalfOccupation)
        {
            occupiedByUnits.Add(unit);
        }
    }

    public override void RemoveUnitFromCell(IUnit unit) => occupiedByUnits.Remove(unit);

    public override bool AddCellEffect(ICellEffect cellEffect)
    {
        if (cellEffects.TryAdd(cellEffect.type, cellEffect))
        {
            return true;
        }

        // The effect already here stays and takes the new one's duration. The false tells the
        // caller that its own object was not stored.
        cellEffects[cellEffect.type].Refresh(cellEffect.cellEffectDuration);
        return false;
    }

    public override void RemoveCellEffect<T>(T cellEffectToRemove) => cellEffects.Remove(cellEffectToRemove.type);

    protected override void Place(int column, int row) => coordinates = HexCoordinates.FromOffsetCoordinates(column, row);
}
