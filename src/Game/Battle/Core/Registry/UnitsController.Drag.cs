using GaleFront.Game.Battle.Units;
using GaleFront.Game.Battle.Units.Orders;
using GaleFront.Game.Net.Realtime;

namespace GaleFront.Game.Battle.Core.Registry;

// Dragging a unit changes nothing in the battle: these orders only let its viewer draw the path under the finger.
public sealed partial class UnitsController
{
    private IUnit? draggedUnit;
    private int lastDraggedPosition;

    public required Func<Node> restrictedAreaSignPrefab { get; init; }

    public bool draggingUnit => draggedUnit != null;

    public Node RestrictedAreaSign => field ??= SpawnMark(restrictedAreaSignPrefab, Vector3.Zero, shown: false);

    public void StartDragUnit(RayHit hit)
    {
        if (selectedUnit == null)
        {
            return;
        }

        draggedUnit?.OnDeactivate -= CancelDragUnit;
        draggedUnit = selectedUnit;
        draggedUnit.OnDeactivate += CancelDragUnit;
        draggedUnit.OrderHandler(this, new OrderArgumentBase(MessageType.MUnit.StartDrag));
    }

    /// <summary>One step of a scripted drag. Outside its zone the unit is shown its own destination again.</summary>
    public void DragUnit(RayHit hit)
    {
        var cell = Pathfinder.GlobalToMapPosition(hit.Point);
        if (draggedUnit == null || cell == lastDraggedPosition)
        {
            return;
        }

        var isAllowed = Pathfinder.IsCorrectZone(cell, draggedUnit.Info.PathfinderType);
        lastDraggedPosition = isAllowed ? cell : draggedUnit.Move.FinalCell;
        RestrictedAreaSign.SetActive(!isAllowed);
        RestrictedAreaSign.Position = hit.Point;
        draggedUnit.OrderHandler(this, new OnDragArguments(lastDraggedPosition));
    }

    public void EndDragUnit(RayHit hit) => EndDragUnit();

    public void EndDragUnit()
    {
        if (draggedUnit is { } unit)
        {
            // Left in place, the hook would let this unit's death cancel some other unit's drag.
            unit.OnDeactivate -= CancelDragUnit;
            unit.OrderHandler(this, new OnEndDragArguments(Pathfinder.GetPath(unit.Move.CurrentCell, unit.Move.FinalCell, unit)));
            draggedUnit = null;
        }

        RestrictedAreaSign.SetActive(false);
    }

    public void CancelDragUnit() => EndDragUnit();
}
