/*
 * Links a fortification with the friendly unit that fully occupies its cell. Cell events lead to
 * CellOccupied, which tells the occupant of its protector and the owner of its charge, and to
 * CellCleared, which undoes both. The link ends too when the owner deactivates.
 */
using GaleFront.Game.Battle.Map;
using GaleFront.Game.Battle.Units.Orders;
using GaleFront.Game.Data.Cards;

namespace GaleFront.Game.Battle.Units.CellEffects;

/// <summary>The cell of a fortification, which takes the hits meant for the friend who stands there. It stays where it was laid.</summary>
public sealed class CellProtector(int targetCell, IUnit owner) : CellEffectBase(targetCell, CellEffectType.CellProtector)
{
    private IUnit? protectedUnit;

    public override void Deactivate()
    {
        owner.OnDeactivate -= Deactivate;
        Pathfinder.OnCellFullOccupation -= CellOccupied;
        Pathfinder.OnUnitLeaveCell -= CellCleared;
        base.Deactivate();
        // The listeners are gone by now, so the link is undone by hand; otherwise the occupant
        // would keep a protector that has left.
        CellCleared(cell);
    }

    protected override void EffectInit()
    {
        owner.OnDeactivate += Deactivate;
        Pathfinder.OnCellFullOccupation += CellOccupied;
        Pathfinder.OnUnitLeaveCell += CellCleared;
        // A friend may have stood here before the cell was laid.
        CellOccupied(cell);
    }

    private void CellOccupied(int occupiedCell)
    {
        if (occupiedCell != cell)
        {
            return;
        }

        // The previous occupant is let go first, as protectedUnit can remember only one.
        Release();
        var occupant = Pathfinder.GetUnitInPosition(cell, CellOccupationType.FullOccupation);
        if (occupant is not null && occupant != owner && occupant.Info.Fraction == owner.Info.Fraction)
        {
            protectedUnit = occupant;
            occupant.OrderHandler(this, new OnSetProtectorArguments(owner));
            owner.OrderHandler(this, new OnProtectUnitArguments(occupant));
        }
    }

    private void CellCleared(int clearedCell)
    {
        if (clearedCell == cell)
        {
            Release();
            owner.OrderHandler(this, new OnProtectUnitArguments(null));
        }
    }

    private void Release()
    {
        protectedUnit?.OrderHandler(this, new OnSetProtectorArguments(null));
        protectedUnit = null;
    }
}
