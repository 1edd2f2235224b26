/*
 * Runs one healing routine per life: UnitAddOn calls Initialize when the unit is created, and
 * Deactivate stops the loop, which has no end of its own.
 */
using GaleFront.Game.Battle.Units.Components;
using GaleFront.Game.Battle.Units.Orders;
using GaleFront.Game.Data.Cards;

namespace GaleFront.Game.Battle.Units.AddOns;

/// <summary>Heals the friends on the neighbouring cells by the squad's damage stat, once per reload time.</summary>
public sealed class Ambulance : UnitAddOn
{
    public override void Deactivate() => StopAllRoutines();

    protected override void Initialize() => StartRoutine(HealAllies());

    private IEnumerator<Wait> HealAllies()
    {
        // Amount and interval are read once, so stat changes during a life do not alter them.
        var heal = new OnTakeHealArguments((int)MathF.Round(unit.Stats.GetStatValue(StatType.Damage)), true);
        var healInterval = unit.Stats.GetSeconds(StatType.ReloadTime);
        while (true)
        {
            // Waits first, so nobody is healed at the moment of creation.
            yield return Wait.Seconds(healInterval);
            Heal(heal);
        }
    }

    private void Heal(OnTakeHealArguments heal)
    {
        var neighbours = unit.Pathfinder.GetCellNeighbors(unit.Move.CurrentOccupiePosition);
        for (var i = 0; i < neighbours.Count; i++)
        {
            var other = unit.Pathfinder.GetUnitInPosition(neighbours[i], CellOccupationType.NotDefined);
            // A null unit equals no side, so it is skipped here.
            if (other?.Info.Fraction == unit.Info.Fraction)
            {
                other.OrderHandler(this, heal);
            }
        }
    }
}
