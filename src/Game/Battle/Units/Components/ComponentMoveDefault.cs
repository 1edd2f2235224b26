/*
 * Init hooks the unit up to its orders, the map and the update loop, and places it; OnUpdate then
 * moves it every frame, by one path online and another offline. CurrentCell changes when a centre
 * is reached, while CurrentOccupiePosition, the held cell, can change in the middle of a leg. The
 * hold passes through SetOccupiePosition, which releases the old cell and takes the new one on the
 * map. The map's occupation event in turn calls RecalculatePath, so one unit's step can change
 * another's route.
 */
using GaleFront.Game.Battle.Core;
using GaleFront.Game.Battle.Map;
using GaleFront.Game.Battle.Units.Contracts;
using GaleFront.Game.Data.Cards;

namespace GaleFront.Game.Battle.Units.Components;

/// <summary>
/// Walks a unit from cell centre to cell centre and keeps the one cell that it holds. This half has the life cycle, the hold and the
/// online replay of the room server's movement; the other half plans and walks offline.
/// </summary>
public sealed partial class ComponentMoveDefault : UnitComponent, IComponentMove, IUpdateComponent
{
    private const int NoCell = -1;
    /// <summary>
    /// Cell 0 can't serve as a held cell: it would not be released, and FindPath plans nothing from
    /// it.
    /// </summary>
    private const int NothingHeld = 0;
    private const float ArrivalDistance = 0.01f;

    /// <summary>Online the unit closes a gap to the server's position this many times faster than it walks.</summary>
    private const float CatchUpFactor = 100;

    private IPathfinder Pathfinder = null!;
    private Vector3 moveToPosition;
    /// <summary>
    /// Where the server's unit should be by now, moved on locally between orders.
    /// </summary>
    private Vector3 currentOnlinePosition;

    public event Action? OnUnitStoped;
    public event Action<List<Vector3>>? OnSetPath;
    public event Action<Vector3>? OnMoveTo;
    public event Action<IUnit>? OnChaseTargetReached;
    public event Action<IUnit?>? OnChaseTargetChanged;
    public event Action? OnOccupationChanged;

    public float Speed { get; private set; }
    public int PreviousCell { get; private set; }
    public int CurrentCell { get; private set; }
    public int NextCell { get; private set; }
    public int FinalCell { get; private set; }
    public int CurrentOccupiePosition { get; private set; }
    public List<int>? AllOccupyPosition { get; private set; }

    public IUnit? ChaseTarget
    {
        get;
        private set
        {
            // Stops the death handler from being added twice for the same target, and listeners
            // from hearing of a change that is none.
            if (value == field)
            {
                return;
            }

            field?.OnDead -= OnChaseTargetDead;
            field = value;
            field?.OnDead += OnChaseTargetDead;
            OnChaseTargetChanged?.Invoke(value);
        }
    }

    private bool IsAtTargetPoint => Vector3.Distance(Node.Position, moveToPosition) <= ArrivalDistance;

    /// <summary>
    /// unit.Info must be initialised before this, since CanLanding and PathfinderType are read from
    /// it.
    /// </summary>
    public void Init(int startCell, List<int>? allOccupyCell)
    {
        Pathfinder = unit.Pathfinder;
        isMove = isSeenWalking = false;
        stopped = true;
        Speed = unit.Stats.GetStatValue(StatType.Speed);
        AllOccupyPosition = allOccupyCell;
        CurrentOccupiePosition = NothingHeld;
        PreviousCell = NoCell;

        unit.OnDead += OnDead;
        unit.OnDeactivate += Deactivate;
        unit.Info.OnStateChanged += OnUnitStateChanged;
        unit.OnCellOccupying += SetOccupiePosition;
        Pathfinder.OnCellOccupation += RecalculatePath;
        // A unit without speed gets no move orders and no updates. Unless it can land, Init does
        // not place it either, and its hold comes from OnCellOccupying.
        if (Speed > 0)
        {
            if (unit.IsOnline)
            {
                unit.OnMoveOrderOnline += TakeMoveOrderOnline;
            }
            else
            {
                unit.OnMoveOrder += TakeMoveOrder;
            }

            BattleCore.Instance.AddUpdateListener(this);
        }

        if (unit.Info.CanLanding)
        {
            unit.OnTeleport += TeleportUnitToPosition;
            TeleportUnitToPosition(startCell);
        }
        else if (Speed > 0)
        {
            // Only walking units give way to a taken start cell; a landing unit is put on the
            // exact cell given.
            var isFree = Pathfinder.IsPositionFreeFully(startCell, unit.Info.PathfinderType);
            PlaceOn(isFree ? startCell : Pathfinder.GetNearestFreePosition(startCell, NoCell, null));
        }

        ClearPath();
    }

    public void OnUpdate()
    {
        if (unit.IsOnline)
        {
            MoveUpdateOnline();
        }
        else
        {
            MoveUpdateOffline();
        }
    }

    public void Deactivate()
    {
        BattleCore.Instance.RemoveUpdateListener(this);
        Stop(isForce: true);

        // A unit that is already stopped keeps its chase, which must not pass to its next life.
        ChaseTarget = null;
        // Removing a handler that was not added does nothing, so the branches of Init need not be
        // repeated here.
        unit.OnDead -= OnDead;
        unit.OnDeactivate -= Deactivate;
        unit.OnTeleport -= TeleportUnitToPosition;
        unit.OnCellOccupying -= SetOccupiePosition;
        unit.OnMoveOrderOnline -= TakeMoveOrderOnline;
        unit.OnMoveOrder -= TakeMoveOrder;
        unit.Info.OnStateChanged -= OnUnitStateChanged;
        Pathfinder.OnCellOccupation -= RecalculatePath;
    }

    private void PlaceOn(int cell)
    {
        // The cells are set before the hold is taken, because taking it raises the map event on
        // which RecalculatePath reads FinalCell.
        NextCell = FinalCell = CurrentCell = cell;
        Node.Position = moveToPosition = Pathfinder.MapToGlobalPosition(cell);
        SetOccupiePosition(cell);
    }

    private void TeleportUnitToPosition(int targetCell)
    {
        PlaceOn(targetCell);
        Stop(isForce: true);
    }

    /// <summary>The map's events are raised before the new cell is recorded, so their listeners still see the old one.</summary>
    private void SetOccupiePosition(int newOccupiePosition)
    {
        // WalkLeg calls this every frame. Without the check, a unit would release and retake its
        // cell each time and set off replanning on the map.
        if (newOccupiePosition == CurrentOccupiePosition)
        {
            return;
        }

        BattleCore.Instance.Feed.ReportCellEntered(unit, newOccupiePosition);
        DeoccupieCurrentPosition();
        Pathfinder.CellOccupation(newOccupiePosition, true, unit);
        CurrentOccupiePosition = newOccupiePosition;
        OnOccupationChanged?.Invoke();
    }

    private void DeoccupieCurrentPosition()
    {
        if (CurrentOccupiePosition != NothingHeld)
        {
            Pathfinder.CellOccupation(CurrentOccupiePosition, false, unit);
        }
    }

    private void OnDead(IUnit dead) => DeoccupieCurrentPosition();

    private void OnChaseTargetDead(IUnit dead) => ChaseTarget = null;

    private void OnUnitStateChanged(UnitStateType state)
    {
        if (state == UnitStateType.Stun || (state == UnitStateType.Attack && !unit.Info.IsFireOnMove))
        {
            // A stun is a forced stop, which aims the unit at the centre of CurrentCell and drops
            // the chase. An attack lets it settle on a free cell and keeps its target; units that
            // fire on the move walk on.
            Stop(isForce: state == UnitStateType.Stun);
        }
    }

    /// <summary>
    /// Only records the order; MoveUpdateOnline does the walking on the next updates.
    /// </summary>
    private void TakeMoveOrderOnline(Vector3 currentPosition, Vector3 targetPosition, IUnit? chaseTarget)
    {
        ChaseTarget = chaseTarget;
        moveToPosition = targetPosition;
        currentOnlinePosition = currentPosition;
    }

    private void MoveUpdateOnline()
    {
        if (IsAtTargetPoint)
        {
            // Online, CurrentCell changes only on arrival, and the held cell is not touched here.
            CurrentCell = Pathfinder.GlobalToMapPosition(moveToPosition);
            return;
        }

        OnMoveTo?.Invoke(moveToPosition);
        var step = Speed * Clock.DeltaTime;
        currentOnlinePosition = Maths.MoveTowards(currentOnlinePosition, moveToPosition, step);
        // The unit follows the replayed position, not the target itself. At speed 2 and a frame of
        // 0.02 seconds the replay moves 0.04 and the unit up to 4, so a smaller gap closes within
        // one frame.
        Node.Position = Maths.MoveTowards(Node.Position, currentOnlinePosition, step * CatchUpFactor);
    }
}
