/*
 * Turns the camera's touch events into a selected unit or a move order. A press only records what
 * was hit in Touched; a release sorts the touched units and then decides between enemy, own squad
 * and bare ground. A drag runs through start, step and end, and remembers the last cell that was a
 * valid goal. Taps and drops both finish in SelectedUnitMoveOrder, which sends the order to the
 * room online and hands it to the unit offline.
 */
using GaleFront.Game.Battle.Core.Registry;
using GaleFront.Game.Battle.Hud.Gestures;
using GaleFront.Game.Battle.Units;
using GaleFront.Game.Battle.Units.Orders;
using GaleFront.Game.Data.Cards;

namespace GaleFront.Game.Battle.Core;

// Touches on the field become selections and orders.
public sealed partial class BattleCore
{
    private bool inputProcessingEnabled;
    /// <summary>
    /// The cell of the latest drag step, kept so that ProcessDrag acts only when the pointer enters
    /// another cell.
    /// </summary>
    private int lastPoint;
    /// <summary>
    /// The last dragged-over cell that passed IsGoal. If 12 and 13 pass and 14 does not, this stays
    /// 13, and letting go on 14 orders the move to 13.
    /// </summary>
    private int lastViablePoint;

    /// <summary>Also kept up while a training battle reads the touches in the core's place.</summary>
    public TouchedUnits Touched { get; } = new();

    public void ToggleProcessInput(bool inputEnabled)
    {
        // A second enable would subscribe every handler twice, and each touch would then be
        // processed twice.
        if (inputProcessingEnabled == inputEnabled)
        {
            return;
        }

        inputProcessingEnabled = inputEnabled;
        var touches = GameCamera.Required;
        if (inputEnabled)
        {
            touches.OnTouchStartDrag += ProcessDragStart;
            touches.OnTouchDragEnd += ProcessDragEnd;
            touches.OnTouchStart += ProcessTouchPress;
            touches.OnTouchUnitsAndGround += ProcessTouchRelease;
        }
        else
        {
            touches.OnTouchStartDrag -= ProcessDragStart;
            touches.OnTouchDragEnd -= ProcessDragEnd;
            touches.OnTouchStart -= ProcessTouchPress;
            touches.OnTouchUnitsAndGround -= ProcessTouchRelease;
        }
    }

    public void SelectUnit(IUnit unit)
    {
        // This also listens to Units.OnCreateUnit, so the player's new squad becomes selected as
        // it appears, but squads placed before the battle starts do not.
        if (!isBattleStart || isBattleEnd || !UnitsController.IsSquad(unit))
        {
            return;
        }

        if (unit.Info.UnitState == UnitStateType.Death)
        {
            Units.SelectedUnit = null;
        }
        else if (unit.Info.Fraction == PlayerFraction && unit != Units.SelectedUnit && unit.Info.CanBeSelected)
        {
            Units.SelectedUnit = unit;
        }
    }

    public void DeselectUnit() => Units?.SelectedUnit = null;

    public void SelectedUnitMoveOrder(int targetCell)
    {
        // A click of an unsteady hand is a short drag, which ends where the squad stands.
        if (Units.SelectedUnit is not { } unit || targetCell == unit.Move.CurrentOccupiePosition)
        {
            return;
        }

        // Online the order leaves as a message holding the unit's id and the cell; offline the
        // unit's own handler takes it directly.
        if (IsOnline)
        {
            RoomMessages.Send(RoomMessages.UnitOrder(unit.Info.Id, targetCell));
        }
        else
        {
            unit.OrderHandler(this, new OnMoveToCellArguments(targetCell));
        }
    }

    public void UnitMoveToPosition(IUnit? unit, int targetCell)
    {
        // Unlike SelectedUnitMoveOrder, this takes any unit, ignores the selection and does not
        // send to the room, but it does check that the cell suits the unit's movement type.
        if (unit != null && !isBattleEnd && Pathfinder.IsCorrectZone(targetCell, unit.Info.PathfinderType))
        {
            unit.OrderHandler(this, new OnMoveToCellArguments(targetCell));
        }
    }

    public void ProcessTouchPress(IReadOnlyList<RayHit> hits, Vector3 groundPoint)
    {
        if (!isBattleEnd)
        {
            Touched.Press(hits);
        }
    }

    public void ProcessTouchRelease(IReadOnlyList<RayHit> hits, Vector3 groundPoint)
    {
        var cell = Pathfinder.GlobalToMapPosition(groundPoint);
        // A negative cell or an ended battle stops here, before Touched is sorted again.
        if (isBattleEnd || cell < 0)
        {
            return;
        }

        // When the touch hit nothing directly, the units standing in the touched cell count as
        // touched instead.
        if (hits.Count > 0)
        {
            Touched.Sort(hits);
        }
        else
        {
            Touched.Sort(Pathfinder.GetUnitsInPosition(cell));
        }

        // An enemy wins over an own squad in the same touch, so a crowded cell is read as an
        // attack. Only a touch with neither is a plain move.
        if (Touched.enemyTouchedUnits is [var enemy, ..])
        {
            TapEnemy(enemy, cell);
        }
        else if (Touched.playerTouchedUnits.Count == 0)
        {
            SelectedUnitMoveOrder(cell);
        }
        else
        {
            Units.SelectedUnit = Touched.NextToSelect;
        }
    }

    public void ProcessDragStart(RayHit hit)
    {
        Touched.SelectDraggedUnit();
        // Removing first keeps ProcessDrag subscribed once even if the previous drag reported no
        // end; removing an absent handler does nothing.
        GameCamera.Required.OnTouchDrag -= ProcessDrag;
        GameCamera.Required.OnTouchDrag += ProcessDrag;
        Units.StartDragUnit(hit);
    }

    public void ProcessDrag(RayHit hit)
    {
        var pos = Pathfinder.GlobalToMapPosition(hit.Point);
        if (pos == lastPoint)
        {
            return;
        }

        lastPoint = pos;
        if (Touched.draggedUnit is not { } draggedUnit)
        {
            return;
        }

        var isViable = IsGoal(draggedUnit, pos);
        Units.RestrictedAreaSign.SetActive(!isViable);
        if (isViable)
        {
            lastViablePoint = pos;
            draggedUnit.OrderHandler(this, new OnDragArguments(pos));
        }
        else
        {
            // A negative cell has no map position to look up, so the sign follows the raw hit
            // point; otherwise it snaps to the cell.
            Units.RestrictedAreaSign.Position = pos < 0 ? hit.Point : Pathfinder.MapToGlobalPosition(pos);
        }
    }

    public void ProcessDragEnd(RayHit hit)
    {
        GameCamera.Required.OnTouchDrag -= ProcessDrag;
        if (Units.SelectedUnit is { } unit)
        {
            DropUnitOn(unit, Pathfinder.GlobalToMapPosition(hit.Point));
        }

        Units.EndDragUnit(hit);
    }

    private static bool CanHurt(IUnit unit, IUnit target) => unit.Stats.GetDamageFactor(target.Info.UnitClass) > 0f;

    /// <summary>An enemy can be attacked wherever he stands.</summary>
    private bool IsGoal(IUnit unit, int cell) => Pathfinder.IsCorrectZone(cell, unit.Info.PathfinderType)
        || Pathfinder.IsPositionEnemy(cell, PlayerFraction, unit.Info.PathfinderType);

    // A drag released over the interface reports no end, and would leave its path on the field.
    private void DropAbandonedDrag()
    {
        // The frame of the release itself is left out, so that a regular ProcessDragEnd can still
        // deliver its order.
        if (Units.draggingUnit && !Input.PointerHeld && !Input.PointerReleased)
        {
            GameCamera.Required.OnTouchDrag -= ProcessDrag;
            Units.CancelDragUnit();
        }
    }

    private void TapEnemy(IUnit enemy, int cell)
    {
        if (Units.SelectedUnit is not { } unit)
        {
            return;
        }

        // A damage factor of zero gives no order; the enemy's sign is bumped instead.
        if (CanHurt(unit, enemy))
        {
            SelectedUnitMoveOrder(cell);
        }
        else
        {
            enemy.Viewer.CantAttackSign?.BumpSign();
        }
    }

    private void DropUnitOn(IUnit unit, int cell)
    {
        if (!IsGoal(unit, cell))
        {
            SelectedUnitMoveOrder(lastViablePoint);
            return;
        }

        if (Pathfinder.GetUnitInPosition(cell, CellOccupationType.NotDefined) is { } target && target.Info.Fraction != PlayerFraction)
        {
            // Dropping on an enemy the unit cannot hurt gives no order at all, not even to the
            // last viable cell.
            if (!CanHurt(unit, target))
            {
                return;
            }

            if (!IsOnline)
            {
                ManagerUtility.EventManager.Battle.Event(TypeOfEvent.UnitAttackOrder);
            }
        }

        SelectedUnitMoveOrder(cell);
    }
}
