/*
 * Turns selection, path and drag events into a marker under the unit, a pointer at its destination
 * and the line between them. Init borrows the line and attaches the handlers. SetPath stores the
 * real path in pathForLineDraw, while a drag draws its preview through the same DrawPathForUnit
 * without storing it. Two endless routines then work together: CorrectSelectMarkerAndPointer sets
 * the marker's target turn at the end of a frame, and Rotate eases towards it while the unit
 * moves.
 */
using GaleFront.Game.Battle.Core;
using GaleFront.Game.Battle.Units;
using GaleFront.Game.Battle.View.Bars;
using GaleFront.Game.Battle.View.Marks;

namespace GaleFront.Game.Battle.View.Viewers;

// Selection, the path line and the preview of a dragged order.
public sealed partial class ComponentViewerDefault
{
    private const float SelectedRaise = 0.1f;
    private const float DeselectedRaise = 0.09f;
    private const float NewDestinationDistance = 0.1f;
    private const float rotationSpeed = 3;
    private const float rotationSpeedForSelectMark = 8;

    /// <summary>Nearer than this to its next path point, the selection marker already looks beyond it.</summary>
    private const float drawDelay = 0.9f;

    /// <summary>
    /// Null until Init borrows it, so nothing may draw before that.
    /// </summary>
    private PathLineDrawer currentLineDrawer = null!;
    private List<Vector3> pathForLineDraw = [];
    private float currentMarkersRaiseOverGround = DeselectedRaise;
    private Quaternion targetRotationForSelectMark = Quaternion.Identity;
    private Quaternion RotateDirection = Quaternion.Identity;
    /// <summary>
    /// Last place given to the pointer, written back at the end of each frame that has a stored
    /// path.
    /// </summary>
    private Vector3 pointerPosition;
    private Vector3 pointToLookForSelectMarker;
    private Vector3 previousPathFinalPoint;
    private int lastDraggedPoint;

    /// <summary>Draws the path also when the unit is not the player's.</summary>
    public bool alwaysUpdatePath { get; set; }

    public ColourScheme currentColourScheme { get; private set; }

    private bool IsPlayers => unit.Info.Fraction == BattleCore.Instance.PlayerFraction;

    private bool IsChasing => unit.Move.ChaseTarget is not null;

    /// <summary>The turn that lays a mark on the ground pointing from one point to another.</summary>
    private static Quaternion Heading(Vector3 from, Vector3 to) => Rotations.Look((to - from) with { Y = 0 });

    /// <summary>
    /// Runs for every selection, not just this unit's. When another unit is selected, an enemy
    /// squad shows on its bar how well that unit would hurt it.
    /// </summary>
    private void Select(IUnit? selectedUnit)
    {
        if (selectedUnit != unit)
        {
            if (showHealth && unit.Info.Fraction == BattleCore.Instance.EnemyFraction)
            {
                HealthBar.SetMode(ModeAgainst(selectedUnit));
            }

            return;
        }

        UnitSelected = true;
        // The height comes first, because both the colour call and the redraw pass it on to the
        // line.
        RaiseMarkers(SelectedRaise);
        SetColourScheme(IsChasing ? ColourScheme.Attack : ColourScheme.Move);
        DrawPathForUnit(pathForLineDraw);
        SelectionScript.SetActive(true);
        SelectionScript.ShowSelection();
        SelectionScript.Selected = true;
        PointerScript.Selected = true;
        AttackMarker.ShowAttack(unit.Target.CurrentTarget);
    }

    /// <summary>
    /// A factor of 1.5 gives Effective, 1 or 0.5 gives Average, and 0 gives NotEffective. No
    /// attacker gives None.
    /// </summary>
    private HealthBarMode ModeAgainst(IUnit? attacker) => attacker?.Stats.GetDamageFactor(unit.Info.UnitClass) switch
    {
        null => HealthBarMode.None,
        > 1 => HealthBarMode.Effective,
        > 0 => HealthBarMode.Average,
        _ => HealthBarMode.NotEffective,
    };

    private void Deselect()
    {
        if (!IsPlayers)
        {
            SelectionScript.SetActive(false);
            PointerScript.SetActive(false);
            UnitSelected = false;
            return;
        }

        // A moving unit keeps its marker in the unselected look; SetPath hides it once an empty
        // path arrives.
        if (unit.Info.UnitState == UnitStateType.Move)
        {
            SelectionScript.Selected = false;
        }
        else
        {
            SelectionScript.HideSelection();
        }

        PointerScript.Selected = false;
        // Init and Deactivate also call this, so a unit that was not selected stops here and its
        // line is not redrawn.
        if (!UnitSelected)
        {
            return;
        }

        AttackMarker.HideAttack();
        // Cleared before the calls below, which hand it on to the pointer and the line.
        UnitSelected = false;
        RaiseMarkers(DeselectedRaise);
        SetColourScheme(IsChasing ? ColourScheme.AttackDeselect : ColourScheme.MoveDeselect);
        DrawPathForUnit(pathForLineDraw);
    }

    private void RaiseMarkers(float height)
    {
        currentMarkersRaiseOverGround = height;
        SelectionScript.Node.Position = SelectionScript.Node.Position with { Y = height };
        PointerScript.Node.Position = PointerScript.Node.Position with { Y = height };
    }

    private void SetColourScheme(ColourScheme scheme)
    {
        // The line is on loan and keeps its last user's colour, so it is painted even when the scheme stays.
        var colours = ManagerUtility.Sprite;
        currentLineDrawer.SetCurrentRaise(currentMarkersRaiseOverGround);
        currentLineDrawer.SetLineColor(scheme switch
        {
            ColourScheme.Move => colours.selectedUnitColor,
            ColourScheme.Attack => colours.selectedUnitAttackColor,
            ColourScheme.MoveDeselect => colours.deselectedUnitColor,
            _ => colours.deselectedUnitAttackColor,
        });
        // The pointer reacts just to a change of scheme, so repeated calls do not replay its
        // animation.
        if (scheme == currentColourScheme)
        {
            return;
        }

        currentColourScheme = scheme;
        if (scheme == ColourScheme.MoveDeselect)
        {
            PointerScript.HideCenter();
        }
        else if (scheme == ColourScheme.AttackDeselect)
        {
            PointerScript.PlaySetPath(isAttack: true, UnitSelected);
        }
    }

    private void OnChaseTargetChanged(IUnit? target) => SetColourScheme(target is null ? ColourScheme.Move : ColourScheme.Attack);

    /// <summary>
    /// An attack target colours the line just as a chase target does, and also moves the attack
    /// mark.
    /// </summary>
    private void OnTargetChanged(IUnit? target)
    {
        OnChaseTargetChanged(target);
        if (target is null)
        {
            AttackMarker.HideAttack();
        }
        else
        {
            AttackMarker.ShowAttack(target);
        }
    }

    private void SetPath(List<Vector3> path)
    {
        if (!alwaysUpdatePath && !IsPlayers)
        {
            return;
        }

        pathForLineDraw = path;
        if (path.Count > 0)
        {
            AnnounceOrder(path[^1]);
        }
        else if (!UnitSelected)
        {
            SelectionScript.HideSelection();
        }

        // While the selected unit is dragged, the preview owns the line.
        if (!UnitSelected || !registry.draggingUnit)
        {
            DrawPathForUnit(path);
        }
    }

    /// <summary>
    /// A chase plays the attack mark for each new path. Otherwise the move mark plays when the end
    /// has shifted by more than 0.1 on the ground: a path recalculated to end 0.05 away stays
    /// quiet, one ending 2 away plays and becomes the new reference.
    /// </summary>
    private void AnnounceOrder(Vector3 destination)
    {
        if (IsChasing && !registry.draggingUnit)
        {
            PointerScript.PlaySetPath(isAttack: true, UnitSelected);
        }
        else if (Vector2.Distance(destination.XZ(), previousPathFinalPoint.XZ()) > NewDestinationDistance)
        {
            PointerScript.PlaySetPath(isAttack: false, UnitSelected);
            previousPathFinalPoint = destination;
        }
    }

    /// <summary>
    /// Draws either the real path or a preview, and leaves pathForLineDraw alone. An empty path
    /// hides the pointer and clears the line.
    /// </summary>
    private void DrawPathForUnit(List<Vector3> pathToDraw)
    {
        PointerScript.SetActive(pathToDraw.Count > 0);
        if (pathToDraw.Count == 0)
        {
            currentLineDrawer.Reset();
            return;
        }

        var last = pathToDraw[^1];
        // The field must follow the node here, or the end-of-frame routine would put the pointer
        // back at its old place and height.
        PointerScript.Node.Position = pointerPosition = last with { Y = currentMarkersRaiseOverGround };
        // The pointer's holder faces back to where the path comes from; a path of one point comes
        // from the unit's current cell.
        var comesFrom = pathToDraw.Count > 1 ? pathToDraw[^2] : unit.Pathfinder.MapToGlobalPosition(unit.Move.CurrentCell);
        PointerScript.LastPointHolder.Rotation = Heading(last, comesFrom);
        // With points at x = 10 and x = 14 the marker will look to x = 12. With a single point it
        // looks to the pointer's line end, which is why the pointer is moved and turned first.
        pointToLookForSelectMarker = pathToDraw.Count > 1 ? (pathToDraw[0] + pathToDraw[1]) / 2 : PointerScript.LastPositionForLineRenderer.Position;
        SelectionScript.FirstPointHolder.Rotation = HeadingAlong(pathToDraw);

        currentLineDrawer.SetCurrentRaise(currentMarkersRaiseOverGround);
        currentLineDrawer.DrawPath(
            pathToDraw, Node, SelectionScript.FirstPositionForLineRenderer, PointerScript.LastPositionForLineRenderer, UnitSelected);
    }

    /// <summary>
    /// Needs a path that is not empty. Close to the first point its direction would swing wildly,
    /// so within 0.9 the marker looks to the point further on.
    /// </summary>
    private Quaternion HeadingAlong(List<Vector3> path) =>
        Heading(Node.Position, Vector3.Distance(Node.Position, path[0]) > drawDelay ? path[0] : pointToLookForSelectMarker);

    private void OnStartDrag()
    {
        PointerScript.HideCenter();
        // Removing before adding keeps one subscription even if a drag starts twice. It redraws
        // the preview from the new cell when the unit moves on during the drag.
        unit.Move.OnOccupationChanged -= RefreshDragPath;
        unit.Move.OnOccupationChanged += RefreshDragPath;
    }

    /// <summary>
    /// Previews the order for the cell under the drag: an attack on an enemy, a move for anything
    /// else, including a cell held by its own side.
    /// </summary>
    private void OnDragUnit(int finalCell)
    {
        lastDraggedPoint = finalCell;
        var other = unit.Pathfinder.GetUnitInPosition(finalCell, unit.Info.CellOccupationType);
        var onEnemy = other is not null && other.Info.Fraction != unit.Info.Fraction;
        // An enemy this unit cannot damage gets no line at all.
        if (onEnemy && unit.Stats.GetDamageFactor(other!.Info.UnitClass) <= 0)
        {
            DrawPathForUnit([]);
            return;
        }

        SetColourScheme(onEnemy ? ColourScheme.Attack : ColourScheme.Move);
        DrawPathForUnit(unit.Pathfinder.GetPath(unit.Move.CurrentOccupiePosition, finalCell, unit));
        PointerScript.HideCenter();
    }

    private void RefreshDragPath() => OnDragUnit(lastDraggedPoint);

    private void OnEndDrag(List<Vector3> path) => unit.Move.OnOccupationChanged -= RefreshDragPath;

    private void SetDirection(Vector3 point)
    {
        // With both points on the same spot there is no direction to take, so the last one is
        // kept.
        if (point.XZ() != Node.Position.XZ())
        {
            RotateDirection = Heading(Node.Position, point);
        }
    }

    /// <summary>
    /// Runs until Deactivate stops the routines. In other states, such as Attack, the soldiers are
    /// not turned here.
    /// </summary>
    private IEnumerator<Wait> Rotate()
    {
        while (true)
        {
            if (unit.Info.UnitState is UnitStateType.Move or UnitStateType.MoveAndAttack)
            {
                TurnAlongPath();
            }

            yield return Wait.Frame;
        }
    }

    private void TurnAlongPath()
    {
        for (var i = 0; i < soldiers.Count; i++)
        {
            if (soldiers[i] is { IsLive: true, Node: var soldier })
            {
                // Covers a share of the angle that is left: at 60 frames a second 3 / 60, or 5
                // percent a frame, so the turn slows as it nears its goal.
                soldier.Rotation = Rotations.Slerp(soldier.Rotation, RotateDirection, rotationSpeed * Clock.DeltaTime);
            }
        }

        // During a drag DrawPathForUnit sets this holder's turn for the preview, and easing to the
        // real path would fight it.
        if (registry.draggingUnit)
        {
            return;
        }

        var holder = SelectionScript.FirstPointHolder;
        holder.Rotation = Rotations.Slerp(holder.Rotation, targetRotationForSelectMark, rotationSpeedForSelectMark * Clock.DeltaTime);
    }

    private IEnumerator<Wait> CorrectSelectMarkerAndPointer()
    {
        while (true)
        {
            // The wait comes before the check, so that continue still gives up the frame; the
            // other way round, an empty path would loop without end.
            yield return Wait.EndOfFrame;
            if (pathForLineDraw.Count == 0)
            {
                continue;
            }

            PointerScript.Node.Position = pointerPosition;
            targetRotationForSelectMark = HeadingAlong(pathForLineDraw);
        }
    }
}
