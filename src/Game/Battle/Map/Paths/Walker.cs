using GaleFront.Game.Battle.Core;
using GaleFront.Game.Battle.Units;
using GaleFront.Game.Data.Cards;

namespace GaleFront.Game.Battle.Map.Paths;

/// <summary>Whoever a search is made for, and the rule that says which cells are open to them just now.</summary>
internal readonly struct Walker(IUnit? unit, PathfinderBehaviour? behaviour)
{
    private readonly FractionType side = unit?.Info.Fraction ?? FractionType.Undefined;

    public bool CanEnter(ICell? cell)
    {
        if (cell == null || behaviour == null || !behaviour.CanWalkOn(cell.CellType))
        {
            return false;
        }

        // Without a unit only the first occupant counts.
        return cell.OccupiedByUnit is not { } first
            || (CanPass(first, behaviour) && (unit == null || cell.HalfOccupiedByUnit is not { } half || CanPass(half, behaviour)));
    }

    private bool CanPass(IUnit occupant, PathfinderBehaviour rules) =>
        occupant == unit
        || rules.unitType == PathfinderUnitType.AllCells
        || occupant.Info.Fraction == side
        || rules.CanWalkOver(occupant.Info.PathfinderType);
}
