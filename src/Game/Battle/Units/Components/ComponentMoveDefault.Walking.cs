using GaleFront.Game.Data.Cards;

namespace GaleFront.Game.Battle.Units.Components;

public sealed partial class ComponentMoveDefault
{
    /// <summary>The copy of the path that listeners get, and may change.</summary>
    private readonly List<Vector3> setedPoints = [];
    private List<Vector3> pathPoints = [];

    /// <summary>The unit is on its way to <see cref="moveToPosition"/>; after a stop that is the glide to a cell's centre.</summary>
    private bool isMove;

    /// <summary>No movement order is in progress.</summary>
    private bool stopped;

    /// <summary>Listeners have heard of a step since they last heard of a stop.</summary>
    private bool isSeenWalking;

    /// <summary>The point that the unit walks straight to; where it stands when it does not walk.</summary>
    public Vector3 Heading => isMove ? moveToPosition : Node.Position;

    public IReadOnlyList<Vector3> Path => pathPoints;

    private bool IsHeldCellFree => Pathfinder.IsPositionFree(CurrentOccupiePosition, unit);

    private void TakeMoveOrder(int finalCell)
    {
        var other = FirstHolder(finalCell);
        if (other is null || other.Info.Fraction == unit.Info.Fraction)
        {
            ChaseTarget = null;
            SetFinalPosition(finalCell);
        }
        else if (unit.Stats.GetDamageFactor(other.Info.UnitClass) > 0)
        {
            ChaseUnit(other);
        }
    }

    private void ChaseUnit(IUnit chaseTarget)
    {
        if (chaseTarget == ChaseTarget)
        {
            return;
        }

        ChaseTarget = chaseTarget;
        if (!TryEngageFromHere(chaseTarget))
        {
            // Where this unit can't follow, it still comes within range.
            StartWalk(chaseTarget.Move.CurrentOccupiePosition);
        }
    }

    /// <summary>Whether the unit can fight the other from the cell it holds; if so it reports him reached, or ends its walk there.</summary>
    private bool TryEngageFromHere(IUnit other)
    {
        if (!unit.Target.CanReachUnit(other))
        {
            return false;
        }

        if (stopped)
        {
            ChaseTarget = other;
            EndChase(other);
            return true;
        }

        if (!IsHeldCellFree)
        {
            return false;
        }

        HeadForHeldCell();
        ClearPath();
        return true;
    }

    private void EndChase(IUnit reached)
    {
        OnChaseTargetReached?.Invoke(reached);
        ChaseTarget = null;
    }

    private void SetFinalPosition(int finalCell)
    {
        if (Pathfinder.IsCorrectZone(finalCell, unit.Info.PathfinderType))
        {
            StartWalk(finalCell);
        }
    }

    private void StartWalk(int finalCell)
    {
        stopped = false;
        SetPath(CurrentOccupiePosition, finalCell);
        if (pathPoints.Count > 0)
        {
            CurrentCell = CurrentOccupiePosition;
            moveToPosition = pathPoints[0];
            TakeCellsFromPath();
        }
        else
        {
            HeadForHeldCell();
        }

        isMove = true;
    }

    private void SetPath(int startCell, int finalCell)
    {
        if (ChaseTarget is { Info.OccupyMultipleCells: true, Move.AllOccupyPosition: { } footprint })
        {
            FindPathToFootprint(startCell, footprint);
        }
        else
        {
            FindPath(startCell, finalCell);
        }

        PublishPath();
    }

    /// <summary>Tries the cells of a base in turn; the piece on the first one that can be reached becomes the chase target.</summary>
    private void FindPathToFootprint(int startCell, List<int> footprint)
    {
        for (var i = 0; i < footprint.Count; i++)
        {
            var otherPiece = i > 0 ? FirstHolder(footprint[i]) : null;
            if (otherPiece is not null && TryEngageFromHere(otherPiece))
            {
                return;
            }

            FindPath(startCell, footprint[i]);
            if (pathPoints.Count > 0)
            {
                ChaseTarget = i > 0 ? otherPiece : ChaseTarget;
                return;
            }
        }
    }

    private void FindPath(int startCell, int finalCell)
    {
        // Every resting unit comes here whenever anyone enters a cell, so this case must not cost a list.
        if (startCell == finalCell || startCell == NothingHeld)
        {
            pathPoints.Clear();
        }
        else
        {
            pathPoints = Pathfinder.GetPath(startCell, finalCell, unit);
        }
    }

    private void ClearPath()
    {
        pathPoints.Clear();
        PublishPath();
    }

    private void PublishPath()
    {
        setedPoints.Clear();
        setedPoints.AddRange(pathPoints);
        OnSetPath?.Invoke(setedPoints);
    }

    /// <summary>Plans again after any unit has entered any cell. The leg in progress is finished as it is.</summary>
    private void RecalculatePath(int cell)
    {
        if (ChaseTarget is not { } target)
        {
            SetPath(CurrentOccupiePosition, FinalCell);
        }
        else if (!unit.Target.CanReachUnit(target))
        {
            // A target that has just entered the cell is still recorded on its last one, which may be closed to this unit.
            SetPath(CurrentCell, Pathfinder.GetUnitsInPosition(cell).Contains(target) ? cell : target.Move.CurrentOccupiePosition);
            if (pathPoints.Count > 0)
            {
                TakeCellsFromPath();
            }
            else
            {
                Stop(isForce: false);
                ChaseTarget = null;
            }
        }
    }

    private void MoveUpdateOffline()
    {
        if (isMove)
        {
            WalkLeg();
        }
        else if (CurrentCell == FinalCell)
        {
            Arrive();
        }
        else if (PlanNextLeg())
        {
            moveToPosition = pathPoints[0];
            TakeCellsFromPath();
            isMove = true;
            WalkLeg();
        }
    }

    private void WalkLeg()
    {
        if (IsAtTargetPoint)
        {
            isMove = false;
            Node.Position = moveToPosition;
            PreviousCell = CurrentCell;

            // Not NextCell: a chase may have been planned anew on the way here.
            CurrentCell = Pathfinder.GlobalToMapPosition(moveToPosition);
            MoveUpdateOffline();
        }
        else
        {
            isSeenWalking = true;
            OnMoveTo?.Invoke(moveToPosition);
            Node.Position = Maths.MoveTowards(Node.Position, moveToPosition, Speed * Clock.DeltaTime);
        }

        SetOccupiePosition(Pathfinder.GlobalToMapPosition(Node.Position));
    }

    private void Arrive()
    {
        var isFree = Pathfinder.IsPositionFree(CurrentCell, unit);
        Stop(isForce: false);
        if (isFree && ChaseTarget is { } target)
        {
            if (unit.Target.CanReachUnit(target))
            {
                OnChaseTargetReached?.Invoke(target);
            }

            ChaseTarget = null;
        }
    }

    /// <summary>Plans on from the centre just reached; false when the unit has stopped instead.</summary>
    private bool PlanNextLeg()
    {
        if (ChaseTarget is { } target)
        {
            if (unit.Target.CanReachUnit(target))
            {
                Stop(isForce: false);
                EndChase(target);
                return false;
            }

            SetPath(CurrentCell, target.Move.CurrentOccupiePosition);
        }
        else
        {
            if (pathPoints.Count == 2)
            {
                NextCell = Pathfinder.GlobalToMapPosition(pathPoints[1]);
                if (Pathfinder.IsPositionEnemy(NextCell, unit.Info.Fraction, unit.Info.PathfinderType))
                {
                    Stop(isForce: false);
                    return false;
                }
            }

            SetPath(CurrentCell, FinalCell);
        }

        if (pathPoints.Count == 0)
        {
            Stop(isForce: false);
            return false;
        }

        return true;
    }

    private void Stop(bool isForce)
    {
        if (Speed <= 0)
        {
            return;
        }

        if (stopped)
        {
            // The glide after a stop counts as walking again, so its end is a stop of its own.
            if (isSeenWalking && !isMove)
            {
                ReportStop();
            }

            return;
        }

        stopped = true;
        ReportStop();
        ClearPath();
        NextCell = FinalCell = CurrentCell;
        if (isForce)
        {
            PreviousCell = NoCell;
            moveToPosition = Pathfinder.MapToGlobalPosition(CurrentCell);
            ChaseTarget = null;
        }
        else
        {
            Settle();
        }
    }

    private void ReportStop()
    {
        isSeenWalking = false;
        OnUnitStoped?.Invoke();
    }

    /// <summary>Glides to the centre of the held cell or, when another unit was there first, steps back or aside.</summary>
    private void Settle()
    {
        if (IsHeldCellFree)
        {
            PreviousCell = NoCell;
            HeadForHeldCell();
            isMove = true;
        }
        else if (PreviousCell != NoCell && Pathfinder.IsPositionFree(PreviousCell, unit))
        {
            NextCell = FinalCell = PreviousCell;
            SetFinalPosition(PreviousCell);
        }
        else
        {
            FinalCell = Pathfinder.GetNearestFreePosition(CurrentCell, PreviousCell, unit);
            SetFinalPosition(FinalCell);
        }
    }

    private void HeadForHeldCell()
    {
        NextCell = FinalCell = CurrentOccupiePosition;
        moveToPosition = Pathfinder.MapToGlobalPosition(CurrentOccupiePosition);
    }

    private void TakeCellsFromPath()
    {
        NextCell = Pathfinder.GlobalToMapPosition(pathPoints[0]);
        FinalCell = Pathfinder.GlobalToMapPosition(pathPoints[^1]);
    }

    private IUnit? FirstHolder(int cell) => Pathfinder.GetUnitInPosition(cell, CellOccupationType.NotDefined);
}
