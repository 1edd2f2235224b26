/*
 * Waits for a full occupation of its cell, passes the unit there to GiveTo, and takes itself off
 * the cell, so a bonus is given once. Subclasses choose the gift, and those that give a buff go
 * through GiveBuff.
 */
using GaleFront.Game.Battle.Map;
using GaleFront.Game.Battle.Units.Buffs;
using GaleFront.Game.Battle.Units.Orders;
using GaleFront.Game.Battle.View.Effects;
using GaleFront.Game.Data.Assets;
using GaleFront.Game.Data.Cards;

namespace GaleFront.Game.Battle.Units.CellEffects;

/// <summary>A bonus that waits on its cell for the first unit of either side to occupy it fully.</summary>
public abstract class CellBonus(int targetCell, CellEffectType type) : CellEffectBase(targetCell, type)
{
    private static readonly Vector3 offset = new(0, 0.05f, 0);

    public override void Deactivate()
    {
        Pathfinder.OnCellFullOccupation -= CellOccupied;
        base.Deactivate();
    }

    /// <summary>
    /// An unknown bonus gives an amount of 0.
    /// </summary>
    protected static float Amount(int bonusSid, StatType stat) =>
        DataUtility.Storage.BonusDrops.GetValueOrDefault(bonusSid)?.GetStatValue(stat) ?? 0;

    protected override void EffectInit()
    {
        // Subscribing comes before the first check, so that Deactivate can undo it when the bonus
        // is taken right away.
        Pathfinder.OnCellFullOccupation += CellOccupied;
        // A unit may stand here already, so it is looked for at once.
        CellOccupied(cell);
    }

    protected abstract void GiveTo(IUnit unit);

    protected void GiveBuff(IBuff buff, EffectType takenEffect)
    {
        EffectObject.PlayAt(takenEffect, Pathfinder.MapToGlobalPosition(cell) + offset);
        buff.Unit.OrderHandler(this, new OnAddBuffArguments(buff));
    }

    private void CellOccupied(int occupiedCell)
    {
        if (occupiedCell == cell && Pathfinder.GetUnitInPosition(cell, CellOccupationType.FullOccupation) is { } unit)
        {
            GiveTo(unit);
            Deactivate();
        }
    }
}
