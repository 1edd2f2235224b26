/*
 * Holds one cell of the map for a unit that stays where it is put. Init places the node at the
 * cell's centre, marks the cell as occupied and ties Deactivate to the unit's own OnDeactivate,
 * which frees the same cell again.
 */
using GaleFront.Game.Battle.Units.Contracts;

namespace GaleFront.Game.Battle.Units.Components;

/// <summary>For units that never move: holds the start cell.</summary>
public sealed class ComponentMoveEmpty : UnitComponent, IComponentMove
{
    /// <summary>
    /// The empty accessors accept a subscriber and drop it, because nothing in this class would
    /// ever raise these events.
    /// </summary>
    public event Action? OnUnitStoped { add { } remove { } }
    public event Action<List<Vector3>>? OnSetPath { add { } remove { } }
    public event Action<Vector3>? OnMoveTo { add { } remove { } }
    public event Action<IUnit>? OnChaseTargetReached { add { } remove { } }
    public event Action<IUnit?>? OnChaseTargetChanged { add { } remove { } }
    public event Action? OnOccupationChanged;

    public int PreviousCell => 0;
    public int CurrentCell { get; private set; }
    public int NextCell => 0;
    public int FinalCell => 0;
    public float Speed => 0;
    public int CurrentOccupiePosition { get; private set; }
    public List<int>? AllOccupyPosition { get; private set; }
    public IUnit? ChaseTarget => null;

    public void Init(int startCell, List<int>? allOccupyCell)
    {
        CurrentCell = startCell;
        Node.Position = unit.Pathfinder.MapToGlobalPosition(startCell);
        unit.Pathfinder.CellOccupation(startCell, true, unit);
        // Set before the event below, so that a listener which reads the held cell already finds
        // the new one.
        CurrentOccupiePosition = startCell;
        OnOccupationChanged?.Invoke();
        AllOccupyPosition = allOccupyCell;
        unit.OnDeactivate += Deactivate;
    }

    public void Deactivate()
    {
        // Removed here so that another Init does not leave the handler subscribed twice.
        unit.OnDeactivate -= Deactivate;
        unit.Pathfinder.CellOccupation(CurrentCell, false, unit);
    }
}
