using GaleFront.Game.Battle.Core;
using GaleFront.Game.Battle.Hud.Hand;
using GaleFront.Game.Battle.Map.Grid;
using GaleFront.Game.Battle.View.Effects;

namespace GaleFront.Game.Battle.Hud.Gestures;

/// <summary>
/// The battle camera's controller and the only reader of touches on the field. This half tells a unit gesture from a pan or a tap,
/// and raises events with what lies under the pointer.
/// </summary>
public sealed partial class GameCamera : Component
{
    public const int UnitsLayer = 9;

    /// <summary>A gesture that would have panned less than the root of this, in world units, is a tap.</summary>
    private const float TapTolerance = 0.2f;

    private static readonly LayerMask unitsLayerMask = LayerMask.Of(UnitsLayer);

    private readonly List<RayHit> unitHits = [];
    private bool isInit;
    private bool pressedUI;
    private bool touchedUnit;
    private bool draggingUnit;
    private bool cameraMove;
    private Vector2 startMousePosition;
    private Vector2 lastMousePosition;

    /// <summary>A press on the field, with the units and the ground point under it. The list is valid during the call.</summary>
    public event Action<IReadOnlyList<RayHit>, Vector3>? OnTouchStart;

    /// <summary>A press on a unit has become a drag. The hit is empty when the pointer has already left the unit.</summary>
    public event Action<RayHit>? OnTouchStartDrag;

    public event Action<RayHit>? OnTouchDrag;

    /// <summary>A release that did not pan, while no card is selected.</summary>
    public event Action<IReadOnlyList<RayHit>, Vector3>? OnTouchUnitsAndGround;

    /// <summary>A release on the ground that did not pan, also while gestures are suspended.</summary>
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

    /// <summary>The squared distance in pixels at which a press on a unit becomes a drag.</summary>
    public float dragUnitDelay { get; init; } = 50f;

    /// <summary>The squared distance in pixels at which any other press becomes a pan.</summary>
    public float cameraMoveDelay { get; init; } = 400f;

    /// <summary>Suspends gestures and the pinch, as while a card is dragged.</summary>
    public bool IsDisable { get; set; }

    public Camera cam => mainBattleCamera;

    public ScreenShake? ScreenShake => mainBattleCamera.Get<ScreenShake>();

    public IHand? Hand => field ??= Core.GetPlayer(Core.PlayerFraction)?.Hand;

    private static BattleCore Core => BattleCore.Instance;

    private Ray PointerRay => mainBattleCamera.ScreenPointToRay(Input.PointerPosition);

    private Vector3 GroundPoint => CastGround(out var hit) ? hit.Point : Vector3.Zero;

    public bool IsPointerOverUI() => Core.CanvasBattle.Blocks(Input.PointerPosition);

    /// <summary>The ground under a point of the screen.</summary>
    public bool CastGround(Vector2 screenPoint, out RayHit hit) =>
        Physics.Raycast(mainBattleCamera.ScreenPointToRay(screenPoint), out hit, layers: HexMap.GroundMask);

    protected override void Update()
    {
        if (isInit && Core is { isBattleStart: true, isBattleEnd: false })
        {
            FollowPointer();
            FollowPinch();
        }
    }

    private bool CastGround(out RayHit hit) => CastGround(Input.PointerPosition, out hit);

    private bool CastUnit(out RayHit hit) => Physics.Raycast(PointerRay, out hit, layers: unitsLayerMask);

    private List<RayHit> CastUnits()
    {
        Physics.RaycastAll(PointerRay, unitHits, layers: unitsLayerMask);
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
            touchedUnit = CastUnits().Count > 0;
            OnTouchStart?.Invoke(unitHits, GroundPoint);
        }
    }

    private bool HasMoved(float squaredPixels) => Vector2.DistanceSquared(startMousePosition, Input.PointerPosition) > squaredPixels;

    private void DragUnit()
    {
        if (draggingUnit)
        {
            if (CastGround(out var ground))
            {
                OnTouchDrag?.Invoke(ground);
            }
        }
        else if (HasMoved(dragUnitDelay))
        {
            CastUnit(out var hit);
            OnTouchStartDrag?.Invoke(hit);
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
        if (!cameraMove)
        {
            var isOnField = !IsPointerOverUI();
            if (isOnField && Hand?.IsCardSelected != true)
            {
                OnTouchUnitsAndGround?.Invoke(CastUnits(), GroundPoint);
            }

            EndTouch();
            var isTap = ((Input.PointerPosition - startMousePosition) * sensitivity).LengthSquared() < TapTolerance;
            if (isOnField && isTap && CastGround(out var hit))
            {
                OnTouch?.Invoke(hit);
            }

            if (isOnField && draggingUnit && (CastUnit(out hit) || CastGround(out hit)))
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
        else if (CastGround(out var hit))
        {
            OnTouchEnd?.Invoke(hit);
        }
    }
}
