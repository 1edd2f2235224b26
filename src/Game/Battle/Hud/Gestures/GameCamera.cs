using GaleFront.Game.Battle.Core;
using GaleFront.Game.Battle.Hud.Hand;
using GaleFront.Game.Battle.Map.Grid;
using GaleFront.Game.Battle.Units;
using GaleFront.Game.Battle.View.Bars;
using GaleFront.Game.Battle.View.Effects;

namespace GaleFront.Game.Battle.Hud.Gestures;

/// <summary>
/// The battle camera's controller and the only reader of touches on the field. This half tells a unit gesture from a pan or a tap,
/// and raises events with what lies under the pointer.
/// </summary>
public sealed partial class GameCamera : Component
{
    public const int UnitsLayer = 9;

    /// <summary>The layer of what is seen of the bases.</summary>
    public const int BasesLayer = 11;

    /// <summary>A gesture that would have panned less than the root of this, in world units, is a tap.</summary>
    private const float TapTolerance = 0.2f;

    private static readonly LayerMask unitsLayerMask = LayerMask.Of(UnitsLayer);
    private static readonly LayerMask basesLayerMask = LayerMask.Of(BasesLayer);

    private readonly List<RayHit> unitHits = [];
    private bool isInit;
    private bool pressedUI;
    private bool touchedUnit;
    private bool draggingUnit;
    private bool cameraMove;
    private float dragDelay;
    private Vector2 startMousePosition;
    private Vector2 lastMousePosition;

    /// <summary>A press on the field, with the squads under it and the point of its target. The list is valid during the call.</summary>
    public event Action<IReadOnlyList<RayHit>, Vector3>? OnTouchStart;

    /// <summary>A press on a unit has become a drag. The hit is empty when the pointer has already left the unit.</summary>
    public event Action<RayHit>? OnTouchStartDrag;

    public event Action<RayHit>? OnTouchDrag;

    /// <summary>A release that neither panned nor dragged a unit, while no card is selected.</summary>
    public event Action<IReadOnlyList<RayHit>, Vector3>? OnTouchUnitsAndGround;

    /// <summary>A release that did not pan, also while gestures are suspended, with the target that a card has there.</summary>
    public event Action<RayHit>? OnTouchEnd;

    /// <summary>A tap on the ground.</summary>
    public event Action<RayHit>? OnTouch;

    public event Action<RayHit>? OnTouchDragEnd;

    /// <summary>Null outside a battle.</summary>
    public static GameCamera? Instance => field = field.OrNull() ?? Scenes.Find<GameCamera>(includeInactive: true);

    /// <summary>For code that runs in a battle only.</summary>
    public static GameCamera Required => Instance ?? throw new InvalidOperationException("No battle camera is loaded.");

    /// <summary>No gesture leads here yet.</summary>
    public Action<RayHit>? OnTouchStartUnitsLayer { get; set; }

    public required Camera mainBattleCamera { get; init; }

    /// <summary>The squared distance in pixels at which a press on one of the player's squads becomes a drag.</summary>
    public float dragUnitDelay { get; init; } = 50f;

    /// <summary>The squared distance in pixels at which any other press becomes a pan or a drag.</summary>
    public float cameraMoveDelay { get; init; } = 400f;

    /// <summary>Suspends gestures and the pinch, as while a card is dragged.</summary>
    public bool IsDisable { get; set; }

    public Camera cam => mainBattleCamera;

    public ScreenShake? ScreenShake => mainBattleCamera.Get<ScreenShake>();

    public IHand? Hand => field ??= Core.GetPlayer(Core.PlayerFraction)?.Hand;

    private static BattleCore Core => BattleCore.Instance;

    private Vector3 TargetPoint => CastTarget(out var hit) ? hit.Point : Vector3.Zero;

    public bool IsPointerOverUI() => Core.CanvasBattle.Blocks(Input.PointerPosition);

    /// <summary>The ground under a point of the screen.</summary>
    public bool CastGround(Vector2 screenPoint, out RayHit hit) =>
        Physics.Raycast(mainBattleCamera.ScreenPointToRay(screenPoint), out hit, layers: HexMap.GroundMask);

    /// <summary>
    /// What the player points at: the squad that is seen there, else the enemy's base, else the ground. Clicks, drags, dropped cards and
    /// the guides that are drawn meanwhile all ask this. A squad or a base is hit in the middle of its cell.
    /// </summary>
    /// <param name="isForCard">The selected card looks through the squads that it isn't meant for.</param>
    public bool CastTarget(Vector2 screenPoint, out RayHit hit, bool isForCard = false)
    {
        hit = CastUnits(screenPoint).Find(seen => !isForCard || Core.PlayerHand?.IsMeantFor(UnitOf(seen)) != false);
        if (hit.Collider is not null)
        {
            hit = hit with { Point = Core.Pathfinder.MapToGlobalPosition(UnitOf(hit).Move.CurrentOccupiePosition) };
            return true;
        }

        if (Physics.Raycast(mainBattleCamera.ScreenPointToRay(screenPoint), out hit, layers: basesLayerMask)
            && Core.Pathfinder.GlobalToMapPosition(hit.Node.Position) == Core.GetPlayer(Core.EnemyFraction)?.BasePos)
        {
            hit = hit with { Point = hit.Node.Position };
            return true;
        }

        return CastGround(screenPoint, out hit);
    }

    protected override void Update()
    {
        if (isInit && Core is { isBattleStart: true, isBattleEnd: false })
        {
            FollowPointer();
            FollowPinch();
        }
    }

    private static IUnit UnitOf(RayHit hit) => hit.Collider.Require<IUnit>();

    private bool CastTarget(out RayHit hit) => CastTarget(Input.PointerPosition, out hit);

    /// <summary>The squads under a point of the screen, the one that is seen there first: a badge lies over every figure.</summary>
    private List<RayHit> CastUnits(Vector2 screenPoint)
    {
        Physics.RaycastAll(mainBattleCamera.ScreenPointToRay(screenPoint), unitHits, layers: unitsLayerMask);
        if (UnitsHealthCanvas.Instance.FindSquad(screenPoint) is { } squad)
        {
            unitHits.Insert(0, new RayHit(squad.UnitTransform.Require<Collider>(), squad.UnitTransform.Position, 0));
        }

        unitHits.RemoveAll(static hit => UnitOf(hit).Info.UnitState == UnitStateType.Death);
        return unitHits;
    }

    private void FollowPointer()
    {
        if (twoTouchBegan)
        {
            return;
        }

        if (IsDisable || Input.TouchCount > 1)
        {
            if (Input.PointerReleased)
            {
                EndTouch();
            }

            return;
        }

        if (Input.PointerPressed)
        {
            Press();
        }

        // The button of a dialog is gone by the time its release gets here, and must not leave a tap on the field behind it.
        if (pressedUI)
        {
            return;
        }

        if (Input.PointerHeld && touchedUnit)
        {
            DragUnit();
        }
        else if (Input.PointerHeld && mayControlCameraPosition)
        {
            DragField();
        }
        else if (Input.PointerReleased)
        {
            Release();
        }
    }

    private void Press()
    {
        // A card drag may have suspended the last gesture after it had become a pan; this one must not inherit that.
        touchedUnit = draggingUnit = cameraMove = false;
        startMousePosition = lastMousePosition = Input.PointerPosition;
        pressedUI = IsPointerOverUI();
        if (!pressedUI)
        {
            // An unsteady click on an enemy must not become a drag of the squad behind him.
            var isOnEnemy = CastUnits(Input.PointerPosition) is [var seen, ..] && UnitOf(seen).Info.Fraction != Core.PlayerFraction;
            dragDelay = isOnEnemy ? cameraMoveDelay : dragUnitDelay;
            OnTouchStart?.Invoke(unitHits, TargetPoint);
            touchedUnit = Core.Touched.draggedUnit is not null && Hand?.IsCardSelected != true;
        }
    }

    private bool HasMoved(float squaredPixels) => Vector2.DistanceSquared(startMousePosition, Input.PointerPosition) > squaredPixels;

    private void DragUnit()
    {
        if (draggingUnit)
        {
            if (CastTarget(out var target))
            {
                OnTouchDrag?.Invoke(target);
            }
        }
        else if (HasMoved(dragDelay))
        {
            OnTouchStartDrag?.Invoke(CastUnits(Input.PointerPosition).FirstOrDefault());
            draggingUnit = true;
        }
    }

    private void DragField()
    {
        cameraMove |= HasMoved(cameraMoveDelay);
        var mouseDelta = (Input.PointerPosition - lastMousePosition) * sensitivity;
        lastMousePosition = Input.PointerPosition;
        if (cameraMove && Hand?.IsDrag != true && !cameraLock)
        {
            Pan(mouseDelta);
        }
    }

    private void Release()
    {
        // A drag of a squad must not play the selected card, not even in training, where the view is locked and nothing is a pan.
        var isStray = Hand?.IsCardSelected == true && Core.Touched.draggedUnit is not null && HasMoved(cameraMoveDelay);
        if (!cameraMove && !isStray)
        {
            var isOnField = !IsPointerOverUI();
            if (isOnField && !draggingUnit && Hand?.IsCardSelected != true)
            {
                OnTouchUnitsAndGround?.Invoke(CastUnits(Input.PointerPosition), TargetPoint);
            }

            EndTouch();
            var isTap = ((Input.PointerPosition - startMousePosition) * sensitivity).LengthSquared() < TapTolerance;
            if (isOnField && isTap && CastGround(Input.PointerPosition, out var hit))
            {
                OnTouch?.Invoke(hit);
            }

            if (isOnField && draggingUnit && CastTarget(out hit))
            {
                OnTouchDragEnd?.Invoke(hit);
            }
        }

        touchedUnit = draggingUnit = cameraMove = false;
    }

    private void EndTouch()
    {
        if (IsPointerOverUI())
        {
            IsDisable = false;
        }
        else if (CastTarget(Input.PointerPosition, out var hit, isForCard: true))
        {
            OnTouchEnd?.Invoke(hit);
        }
    }
}
