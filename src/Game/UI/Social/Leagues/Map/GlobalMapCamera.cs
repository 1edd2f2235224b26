using GaleFront.Game.Core.Timing;
using GaleFront.Game.UI.Framework.Windows;

namespace GaleFront.Game.UI.Social.Leagues.Map;

/// <summary>Lets the player drag and pinch the league map, within bounds that widen as the view closes in.</summary>
public sealed partial class GlobalMapCamera : Component
{
    private const int referenceDPI = 440;
    private const float NoPinch = -1;

    /// <summary>A drag is a distance already, so it is weighed by a fixed frame: by the real one it would race on a slow machine.</summary>
    private const float DragFrameTime = 1f / 60;

    private readonly List<Node> results = [];

    private Canvas? m_Raycaster;
    private Routine? zoomRoutine;
    private float sensitivity;
    private Vector2 currentBordersWidening = Vector2.One;
    private float lastZoomingFactor = NoPinch;
    private bool startedZoom;
    private bool pressed;
    private Vector2 lastMousePosition;

    /// <summary>A pinch has ended, at this zoom.</summary>
    public static event Action<float>? OnZoomFinished;

    public static GlobalMapCamera? Instance { get; private set; }

    /// <summary>The point on the ground that drags and glides move, and that the rig follows.</summary>
    public required Node cameraTargetPoint { get; init; }

    public required Node cameraObjectTransform { get; init; }

    public required Camera MapCamera { get; init; }

    /// <summary>The camera's local depth, which is negative: it stands behind the rig.</summary>
    public float zoomInCameraPosition { get; init; }

    /// <inheritdoc cref="zoomInCameraPosition"/>
    public float zoomOutCameraPosition { get; init; }

    /// <summary>How fast the camera eases to its zoom, per second.</summary>
    public float zoomSensitivity { get; init; }

    /// <summary>The speed of a drag at the nearest zoom.</summary>
    public float zoomInSensitivity { get; set; }

    /// <summary>The speed of a drag at the farthest zoom.</summary>
    public float zoomOutSensitivity { get; set; }

    /// <summary>A corner of the bounds at the farthest zoom.</summary>
    public Vector2 lowerLeft { get; init; }

    /// <inheritdoc cref="lowerLeft"/>
    public Vector2 upperRight { get; init; }

    /// <summary>The share by which the bounds have grown at the nearest zoom.</summary>
    public Vector2 zoomedBordersWidening { get; init; }

    public bool CameraMoveEnable { get; set; } = true;

    public bool CameraZoomEnable { get; set; } = true;

    /// <summary>The depth to which the camera is easing.</summary>
    public float CurrentZoom { get; private set; }

    /// <summary>From 0, the farthest, to 1.</summary>
    public float CurrentRelativeZoom => Maths.InverseLerp(zoomOutCameraPosition, zoomInCameraPosition, CurrentZoom);

    private static float sensitivityDPICorrection => referenceDPI / Screen.Dpi;

    /// <summary>Until it has been given the canvas that lies over the map, no drag starts.</summary>
    public void Init(Canvas raycaster) => m_Raycaster = raycaster;

    public void SetCameraPosition(Vector3 newPosition, bool instant)
    {
        cameraTargetPoint.Position = ConstraintPosition(newPosition);
        if (instant)
        {
            Node.Position = cameraTargetPoint.Position;
        }
    }

    public bool IsPointerOverUI()
    {
        if (m_Raycaster is null)
        {
            return true;
        }

        UiPointer.RaycastAll(Input.PointerPosition, results, m_Raycaster);
        return results.Exists(static node => node.Tag == Canvases.OverMapTag);
    }

    protected override void WhenCreated() => Instance = this;

    protected override void WhenEnabled()
    {
        CurrentZoom = (zoomInCameraPosition + zoomOutCameraPosition) / 2;
        cameraObjectTransform.LocalPosition = new Vector3(0, 0, CurrentZoom);
        zoomRoutine = StartRoutine(FollowZoom());
    }

    protected override void WhenDisabled()
    {
        CoroutineTools.StopAndNullCoroutine(ref zoomRoutine, this);

        // The release may come while nobody is listening.
        pressed = false;
    }

    protected override void Update()
    {
        if (Input.TouchCount <= 1 && !startedZoom)
        {
            Drag();
        }

        if (CameraZoomEnable && Input.TouchCount >= 2 && (startedZoom || !IsPointerOverUI()))
        {
            Pinch();
        }
        else if (CameraZoomEnable && Input.TouchCount == 0 && startedZoom)
        {
            EndPinch();
        }

        cameraTargetPoint.Position = ConstraintPosition(cameraTargetPoint.Position);
    }

    private IEnumerator<Wait> FollowZoom()
    {
        while (true)
        {
            var depth = Maths.Lerp(cameraObjectTransform.LocalPosition.Z, CurrentZoom, Clock.DeltaTime * zoomSensitivity);
            cameraObjectTransform.LocalPosition = new Vector3(0, 0, depth);
            sensitivity = Maths.Lerp(zoomOutSensitivity, zoomInSensitivity, CurrentRelativeZoom) * sensitivityDPICorrection;
            currentBordersWidening = Vector2.One + CurrentRelativeZoom * zoomedBordersWidening;
            yield return Wait.Frame;
        }
    }

    private void Drag()
    {
        if (CameraMoveEnable && Input.PointerPressed && !IsPointerOverUI())
        {
            (pressed, lastMousePosition) = (true, Input.PointerPosition);
        }

        if (CameraMoveEnable && Input.PointerHeld && pressed)
        {
            var mouseDelta = (Input.PointerPosition - lastMousePosition) * sensitivity * DragFrameTime;
            lastMousePosition = Input.PointerPosition;
            cameraTargetPoint.Position -= mouseDelta.OnGround();
        }

        if (Input.PointerReleased)
        {
            pressed = false;
        }
    }

    private void Pinch()
    {
        var currentZoomingFactor = Vector2.Distance(Input.Touches[0].Position, Input.Touches[1].Position);
        if (lastZoomingFactor > 0)
        {
            CurrentZoom = Math.Clamp(CurrentZoom * lastZoomingFactor / currentZoomingFactor, zoomOutCameraPosition, zoomInCameraPosition);
        }

        (startedZoom, lastZoomingFactor) = (true, currentZoomingFactor);
    }

    private void EndPinch()
    {
        (startedZoom, lastZoomingFactor) = (false, NoPinch);
        OnZoomFinished?.Invoke(CurrentZoom);
    }

    private Vector3 ConstraintPosition(Vector3 position) =>
        Vector2.Clamp(position.XZ(), lowerLeft * currentBordersWidening, upperRight * currentBordersWidening).OnGround(position.Y);
}
