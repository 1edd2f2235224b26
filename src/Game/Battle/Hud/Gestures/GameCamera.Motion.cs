/*
 * Moves the battle camera: pans and glides shift the root within bounds, zooming slides the
 * camera, and the end of a battle pulls both back. InitialiseCamera needs the centre and the lower
 * left corner to be set, and opens the gate of Update through isInit. FollowPinch then leads to
 * Pinch, which zooms freely or starts SmoothZoom, while drags of the field arrive at Pan.
 * FitBounds derives the bounds from currentZoom and Constrain applies them to the root, so the
 * order is zoom, bounds, constraint.
 */
namespace GaleFront.Game.Battle.Hud.Gestures;

// The rig's root pans over the map; the camera zooms by sliding along the root's forward axis. A smaller zoom value is nearer.
public sealed partial class GameCamera
{
    private const float TabletAspect = 4f / 3f;
    private const float FreeZoomRate = 20f;
    private const float BattleEndRetreat = 5f;

    /// <summary>
    /// While false, DragField is not reached, so a drag does not become a pan and its release still
    /// counts as a touch.
    /// </summary>
    private bool mayControlCameraPosition;
    /// <summary>
    /// While true, a drag still counts as a pan and its release is ignored, but the view stays
    /// where it is.
    /// </summary>
    private bool cameraLock;
    private bool twoTouchBegan;
    private bool isCameraZooming;
    /// <summary>
    /// Set when the second finger lands and again by SetZoom, so a free zoom measures from move to
    /// move and a stepped one from the start of the pinch.
    /// </summary>
    private float lastOnScreenScale;
    private float onScreenScale;
    private Vector2 upperRightConstraintPoint;
    private Vector2 lowerLeft;
    private Vector2 upperRight;
    private Vector3 zoomVelosity;
    private Vector3 moveVelosity;
    private Vector3 cameraOffsetPosition;
    /// <summary>
    /// The root's home, as a world position: SmoothZoom puts the root there at the farthest view,
    /// and Retreat after the battle.
    /// </summary>
    private Vector3 startCameraRootTransformPosition;
    private Routine? autoZoomingCoroutine;
    private Routine? moveCameraCoroutine;

    public static event Action? OnCameraSpawned;

    public required Node cameraRootTransform { get; init; }

    public required Node cameraTransform { get; init; }

    public float zoomRange { get; init; } = 18f;

    /// <summary>How much nearer the camera starts on screens wider than 4:3.</summary>
    public float ipadZoomOffset { get; init; } = 11f;

    /// <summary>World units of pan for a pixel. It must stay under 0.02, or one notch of a mouse wheel no longer counts as a pinch.</summary>
    public float sensitivity { get; private set; } = 0.015f;

    public float calibrationDPI { get; private set; } = 96f;

    /// <summary>The nearest zoom at which <see cref="sensitivity"/> was chosen.</summary>
    public float calibrationZoom { get; init; } = -29f;

    /// <summary>A pinch jumps between the two ends of the zoom range instead of zooming freely.</summary>
    public bool cameraZoomStepEnabled { get; init; } = true;

    public float touchZoomThreshold { get; init; } = 5f;

    public float zoomTime { get; init; } = 0.5f;

    public float cameraTransferSpeed { get; init; } = 5f;

    public bool CameraZoomControl { get; set; } = true;

    public float currentZoom { get; private set; }

    public float minZoom { get; private set; }

    public float maxZoom { get; private set; }

    public bool isZoomed => currentZoom < maxZoom;

    public Vector2 Zoom => new(minZoom, maxZoom);

    /// <summary>The middle of the pan area, as a world x and z.</summary>
    public Vector2 Center { get; set; }

    public Vector2 LowerLeftConstraintPoint { get; set; }

    public void InitialiseCamera()
    {
        // Comes first, because the calibration reads minZoom and the reset reads maxZoom.
        RecalculateZoomValues();
        SensitivityColibration(calibrationDPI);
        // Mirrors the lower left corner through the centre: a centre of (10, 8) and a corner of
        // (4, 2) give (16, 14).
        upperRightConstraintPoint = 2f * Center - LowerLeftConstraintPoint;
        ResetCamera();
        mayControlCameraPosition = isInit = true;
    }

    public void RecalculateZoomValues()
    {
        // With the default offsets, a screen wider than 4:3 gets a range of -29 to -11, and any
        // other gets -18 to 0.
        maxZoom = Screen.Aspect > TabletAspect ? -ipadZoomOffset : 0f;
        minZoom = maxZoom - zoomRange;
    }

    public void ResetCamera()
    {
        PlaceCamera(maxZoom);
        // Both corners on the centre leave no room to pan, which is what FitBounds gives at the
        // farthest zoom.
        lowerLeft = upperRight = Center;
    }

    /// <summary>Sets the zoom value and the pan bounds without moving the camera.</summary>
    public void SetZoom(float zoom, bool doConstraintCamera)
    {
        currentZoom = Math.Clamp(zoom, minZoom, maxZoom);
        FitBounds();
        lastOnScreenScale = onScreenScale;
        if (doConstraintCamera)
        {
            Constrain();
        }
    }

    /// <inheritdoc cref="SmoothSetZoom"/>
    public void ForceSmoothSetZoom(float zoomDirection, Action? OnZoomEnd = null)
    {
        StopRoutine(autoZoomingCoroutine);
        // The stopped routine can no longer clear the flag, and a new one that is already at its
        // target would not touch it, which would leave Pinch blocked.
        isCameraZooming = false;
        SmoothSetZoom(zoomDirection, OnZoomEnd);
    }

    /// <param name="zoomDirection">Above 0 for the nearest view, otherwise the farthest.</param>
    public void SmoothSetZoom(float zoomDirection, Action? OnZoomEnd = null) =>
        autoZoomingCoroutine = StartRoutine(SmoothZoom(zoomDirection, OnZoomEnd));

    /// <summary>Glides until the camera looks at the point, or as near to it as the bounds allow. The player cannot pan meanwhile.</summary>
    public void TransferCameraToPoint(Vector3 targetPoint, Action? OnTransferEnd = null)
    {
        cameraLock = true;
        // Two glides at once would both write the root's position. The callback of the stopped one
        // does not run.
        StopRoutine(moveCameraCoroutine);
        moveCameraCoroutine = StartRoutine(Glide(WithinBounds(targetPoint + cameraOffsetPosition), OnTransferEnd));
    }

    public void SetCameraPositionLock(bool setValue) => mayControlCameraPosition = !setValue;

    public void SetCameraZoomLock(bool setValue) => CameraZoomControl = !setValue;

    public void ToggleCameraControl() => mayControlCameraPosition = !mayControlCameraPosition;

    public void SetCameraLock(bool lockCamera) => cameraLock = lockCamera;

    /// <summary>
    /// Holds until RecalculateZoomValues next runs, which InitialiseCamera also causes. The current
    /// zoom is not clamped to it here.
    /// </summary>
    public void SetMinZoom(float zoom) => minZoom = zoom;

    public void SetMaxZoom(float zoom) => maxZoom = zoom;

    /// <summary>
    /// Zero keeps the present value, since it would stop panning altogether.
    /// </summary>
    public void SetSensitivity(float value) => sensitivity = value != 0f ? value : sensitivity;

    /// <summary>
    /// Fits the pan speed to the screen's density and the zoom range: a dpi of 96 on a 192 dpi
    /// screen halves it, and a minZoom of -18 against -29 takes it to about 0.62. It multiplies the
    /// present sensitivity, so repeated calls compound.
    /// </summary>
    public void SensitivityColibration(float dpi)
    {
        if (dpi != 0f)
        {
            calibrationDPI = dpi;
            sensitivity *= calibrationDPI / Screen.Dpi * (minZoom / calibrationZoom);
        }
    }

    public void SetLowerLeftCorner(Vector2 corner) => LowerLeftConstraintPoint = corner;

    public void SetCenter(Vector2 center) => Center = center;

    public void SetStartCameraRootTransformPosition(Vector3 home) => startCameraRootTransformPosition = home;

    /// <param name="position">Its x and y are a world x and z.</param>
    public void SetPosition(Vector3 position)
    {
        Node.LocalPosition = new Vector3(position.X, Node.Position.Y, position.Y);
        Constrain();
    }

    public void GetCameraDebugInfo()
    {
        (string Name, object Value)[] lines =
        [
            ("CameraControl isOn", mayControlCameraPosition), ("sensitivity", sensitivity), ("calibrationDPI", calibrationDPI),
            ("Screen DPI", Screen.Dpi), ("CurrentZomm", currentZoom), ("MinZoom", minZoom), ("MaxZoom", maxZoom),
            ("CameraPosition", cameraRootTransform.Position),
        ];
        Array.ForEach(lines, line => Log.Info(FormattableString.Invariant($"<color=yellow>{line.Name}:</color> {line.Value}")));
    }

    protected override void WhenEnabled()
    {
        ManagerUtility.EventManager.Battle.OnBattleStart += MeasureOffset;
        Core.OnBattleEnd += BattleEnd;
    }

    protected override void FirstFrame()
    {
        OnCameraSpawned?.Invoke();
        cameraTransform.LocalPosition = CameraPlace(maxZoom);
    }

    /// <summary>
    /// MeasureOffset and BattleEnd may have unsubscribed already; removing a handler that is not
    /// there does nothing.
    /// </summary>
    protected override void WhenDisabled()
    {
        ManagerUtility.EventManager.Battle.OnBattleStart -= MeasureOffset;
        Core.OnBattleEnd -= BattleEnd;
        StopAllRoutines();
    }

    /// <summary>
    /// Negated, so that a smaller zoom value moves the camera forward: -18 stands at z 18.
    /// </summary>
    private static Vector3 CameraPlace(float zoom) => new(0f, 0f, -zoom);

    private void PlaceCamera(float zoom) => (currentZoom, cameraTransform.LocalPosition) = (zoom, CameraPlace(zoom));

    /// <summary>The nearer the camera, the more of the pan area it may reach; the farthest view is held on the centre.</summary>
    private void FitBounds()
    {
        // 0 at the nearest view, 1 at the farthest. At -9 between -18 and 0 it is 0.5, so a corner
        // at 4 and a centre at 10 give a bound of 7.
        var farness = Maths.InverseLerp(minZoom, maxZoom, currentZoom);
        lowerLeft = Maths.Lerp(LowerLeftConstraintPoint, Center, farness);
        upperRight = Maths.Lerp(upperRightConstraintPoint, Center, farness);
    }

    private Vector3 WithinBounds(Vector3 point) => Vector2.Clamp(point.XZ(), lowerLeft, upperRight).OnGround(point.Y);

    private void Constrain() => cameraRootTransform.LocalPosition = WithinBounds(cameraRootTransform.LocalPosition);

    private void Pan(Vector2 mouseDelta)
    {
        // Subtracted, so that the ground follows the finger; screen y becomes world z.
        cameraRootTransform.Position -= new Vector3(mouseDelta.X, 0f, mouseDelta.Y);
        Constrain();
    }

    private void FollowPinch()
    {
        // Cleared only when all fingers are up, so that the finger left over from a pinch neither
        // pans nor taps. The guard below returns without touches, so this has to stand before it.
        if (Input.TouchCount == 0)
        {
            twoTouchBegan = false;
        }

        if (IsDisable || !CameraZoomControl || Input.Touches is not [var first, var second, ..])
        {
            return;
        }

        onScreenScale = Vector2.Distance(first.Position, second.Position);
        if (second.Phase == TouchPhase.Began)
        {
            (cameraMove, twoTouchBegan, lastOnScreenScale) = (false, true, onScreenScale);
        }
        else if (second.Phase == TouchPhase.Moved && lastOnScreenScale > 0f)
        {
            // A relative change: fingers going from 200 to 220 pixels apart give 0.1, and closing
            // fingers give a negative value.
            Pinch(onScreenScale / lastOnScreenScale - 1f);
        }
    }

    private void Pinch(float spread)
    {
        if (!cameraZoomStepEnabled)
        {
            // A spread of 0.1 lowers the zoom value by 2. SetZoom leaves the camera in place, so
            // PlaceCamera has to follow with the clamped value.
            SetZoom(currentZoom - FreeZoomRate * spread, doConstraintCamera: true);
            PlaceCamera(currentZoom);
        }
        else if (!isCameraZooming && MathF.Abs(spread) > touchZoomThreshold * sensitivity)
        {
            // At the initial sensitivity the threshold is 5 * 0.015, so the distance must change
            // by more than 7.5 percent. Only the sign of the spread matters from here on.
            StartRoutine(SmoothZoom(spread, null));
        }
    }

    private void DampZoom(float target)
    {
        // The velocity field carries the motion from frame to frame. The zoom is then read back
        // from the camera, so currentZoom holds in mid-flight too.
        cameraTransform.LocalPosition = Maths.SmoothDamp(cameraTransform.LocalPosition, CameraPlace(target), ref zoomVelosity, zoomTime, Clock.DeltaTime);
        currentZoom = -cameraTransform.LocalPosition.Z;
    }

    /// <summary>
    /// Damps to one end of the range and refits the bounds each frame. Already at the target, it
    /// goes straight to the callback.
    /// </summary>
    private IEnumerator<Wait> SmoothZoom(float direction, Action? OnZoomEnd)
    {
        var target = direction > 0f ? minZoom : maxZoom;
        if (currentZoom != target)
        {
            isCameraZooming = true;
            while (MathF.Abs(target - currentZoom) > 0.01f)
            {
                DampZoom(target);
                FitBounds();
                Constrain();
                yield return Wait.Frame;
            }

            // Damping only comes near the target, so the last hundredth is set exactly.
            PlaceCamera(target);
            if (target == maxZoom)
            {
                cameraRootTransform.Position = startCameraRootTransformPosition;
            }

            FitBounds();
            isCameraZooming = false;
        }

        autoZoomingCoroutine = null;
        OnZoomEnd?.Invoke();
    }

    // Real time, so that a script can move the camera while it holds the game still.
    private IEnumerator<Wait> Glide(Vector3 target, Action? OnTransferEnd)
    {
        var current = cameraRootTransform.LocalPosition;
        while (Vector2.DistanceSquared(current.XZ(), target.XZ()) > 0.0001f)
        {
            // Covers a share of the remaining way, a tenth at speed 5 and 0.02 seconds, so it
            // slows down near the end and needs the exact placement after the loop.
            cameraRootTransform.LocalPosition = current = Maths.Lerp(current, target with { Y = current.Y }, cameraTransferSpeed * Clock.RealDeltaTime);
            yield return Wait.Frame;
        }

        cameraRootTransform.LocalPosition = target;
        OnTransferEnd?.Invoke();
        // Lifted after the callback, so panning stays off while it runs.
        cameraLock = false;
    }

    /// <summary>
    /// Finds the offset from a ground point to the root that looks at it, for
    /// TransferCameraToPoint. At height 10 and a pitch of 60 degrees the root stands 10 * tan 30,
    /// about 5.8, back along z.
    /// </summary>
    private void MeasureOffset()
    {
        ManagerUtility.EventManager.Battle.OnBattleStart -= MeasureOffset;
        var height = cameraRootTransform.LocalPosition.Y;
        cameraOffsetPosition = new Vector3(0f, height, -height * MathF.Tan((90f - cameraRootTransform.LocalEulerAngles.X) * Maths.DegToRad));
    }

    private void BattleEnd()
    {
        Core.OnBattleEnd -= BattleEnd;
        mayControlCameraPosition = false;

        // A zoom still under way would pull against the retreat, and neither would ever arrive.
        StopAllRoutines();
        // Lies 5 beyond the farthest zoom; Retreat can get there because it does not go through
        // the clamp of SetZoom.
        StartRoutine(Retreat(maxZoom + BattleEndRetreat));
    }

    private IEnumerator<Wait> Retreat(float target)
    {
        // Not cleared at the end, so Pinch starts no stepped zoom against the retreat.
        isCameraZooming = true;
        while (MathF.Abs(target - currentZoom) > 0.1f)
        {
            DampZoom(target);
            cameraRootTransform.Position = Maths.SmoothDamp(
                cameraRootTransform.Position, startCameraRootTransformPosition, ref moveVelosity, zoomTime, Clock.DeltaTime);
            yield return Wait.Frame;
        }

        PlaceCamera(target);
        // The loop watches only the zoom, so the root may still be short of its home.
        cameraRootTransform.Position = startCameraRootTransformPosition;
    }
}
