using GaleFront.Game.Battle.Units;

namespace GaleFront.Game.Battle.Core;

/// <summary>The units under the pointer by their side, and the one that a drag would take.</summary>
public sealed class TouchedUnits
{
    public List<IUnit> playerTouchedUnits { get; } = [];

    public List<IUnit> enemyTouchedUnits { get; } = [];

    /// <summary>The player's squad that was pressed, also behind an enemy. An enemy alone stands for the selected squad, if any.</summary>
    public IUnit? draggedUnit { get; private set; }

    /// <summary>Taps on a shared cell go round its units; a tap on the lone selected unit lets it go.</summary>
    public IUnit? NextToSelect => playerTouchedUnits.Find(unit => unit != Core.Units.SelectedUnit);

    private static BattleCore Core => BattleCore.Instance;

    public void Press(IReadOnlyList<RayHit> hits)
    {
        Sort([.. hits.SkipWhile(static hit => hit.Collider.Get<IUnit>()?.Info.Fraction != Core.PlayerFraction)]);
        var selected = hits.Count > 0 ? Core.Units.SelectedUnit : null;
        draggedUnit = playerTouchedUnits.Find(unit => unit == selected) ?? playerTouchedUnits.FirstOrDefault() ?? selected;
    }

    /// <summary>Takes the squad that is seen, which is the first hit, and after it those of its side that share its cell.</summary>
    public void Sort(IReadOnlyList<RayHit> hits)
    {
        var seen = hits is [var hit, ..] ? hit.Collider.Get<IUnit>() : null;
        Sort(seen is null ? [] : Core.Pathfinder.GetUnitsInPosition(seen.Move.CurrentOccupiePosition)
            .Where(unit => unit.Info.Fraction == seen.Info.Fraction).Prepend(seen).Distinct());
    }

    public void Sort(IEnumerable<IUnit> units)
    {
        playerTouchedUnits.Clear();
        enemyTouchedUnits.Clear();
        foreach (var unit in units)
        {
            if (unit.Info.Fraction == Core.PlayerFraction && unit.Info is { CanBeSelected: true, UnitState: not UnitStateType.Death })
            {
                playerTouchedUnits.Add(unit);
            }
            else if (unit.Info.Fraction == Core.EnemyFraction)
            {
                enemyTouchedUnits.Add(unit);
            }
        }
    }

    public void SelectDraggedUnit()
    {
        if (draggedUnit != null && draggedUnit != Core.Units.SelectedUnit)
        {
            Core.Units.SelectedUnit = draggedUnit;
        }
    }

    /// <summary>A dead squad's object comes back from the pool as another unit, perhaps the enemy's; a drag that begins now must not select it.</summary>
    public void Forget(IUnit unit)
    {
        if (draggedUnit == unit)
        {
            draggedUnit = null;
        }
    }
}
