/*
 * Keeps a widget over a world node with a routine that runs once a frame or less. StartTracking
 * stores the target and starts Follow, which calls Track and then waits, until the target is gone
 * or StopTracking is called. Track projects the target through the camera, places the widget while
 * the mode is Update, and picks the mode for its next pass. Disabling the component stops the
 * routine but leaves the tracking flag set, so WhenEnabled can take the same target up again.
 */
using GaleFront.Game.Core.Timing;

namespace GaleFront.Game.UI.Framework.Helpers;

/// <summary>A widget that stays over something in the world. Its rectangle is anchored at the canvas's bottom left.</summary>
public class TrackItem : Component
{
    public Vector2 itemHalfSize;
    public Node holder = null!;
    public RectNode rectTransform = null!;

    /// <summary>Makes the widget larger the lower it is on the screen.</summary>
    public bool changeScale;
    public float minScale = 1;
    public float maxScale = 1;
    public float trackVerticalOffset;

    /// <summary>The size, in screens, of the box outside which the target is looked for less often.</summary>
    public float farOffscreenDistance = 1.5f;
    public int farOffscreenSkipFrames = 5;

    protected Node? trackTransform;
    protected Vector3 positionOnCanvas;
    protected float currentItemScale = 1;
    protected bool active;

    private Routine? moveCoroutine;
    private Camera? mainCamera;

    public enum TrackMode
    {
        Update,
        Offscreen,
        FarOffScreen,
    }

    public TrackMode currentTrackMode { get; private set; }

    public bool tracking { get; private set; }

    // Read each time, not kept: the window can be resized.
    private Vector2 CanvasSize => GetInParents<Canvas>()?.Root.RectNode.Size ?? Screen.Size;

    public void StartTracking(Node trackTransform)
    {
        this.trackTransform = trackTransform;
        rectTransform.LocalPosition = rectTransform.LocalPosition with { Z = 0 };
        rectTransform.LocalRotation = Quaternion.Identity;
        tracking = true;
        CoroutineTools.StopAndNullCoroutine(ref moveCoroutine, this);
        // An inactive node only records its target here, and WhenEnabled starts the routine later.
        if (Node.ActiveInHierarchy)
        {
            moveCoroutine = StartRoutine(Follow());
        }
    }

    public void StopTracking()
    {
        tracking = false;
        CoroutineTools.StopAndNullCoroutine(ref moveCoroutine, this);
    }

    public virtual void Toggle(bool active)
    {
        this.active = active;
        holder.SetActive(active);
        if (active)
        {
            currentTrackMode = TrackMode.Update;
        }
    }

    protected override void WhenEnabled()
    {
        if (tracking && moveCoroutine is null)
        {
            moveCoroutine = StartRoutine(Follow());
        }
    }

    protected override void WhenDisabled() => CoroutineTools.StopAndNullCoroutine(ref moveCoroutine, this);

    private IEnumerator<Wait> Follow()
    {
        while (trackTransform.IsAlive())
        {
            Track();
            // With 5 frames to skip, the loop yields 6 times, so a far target is looked at every
            // sixth frame.
            var frames = currentTrackMode == TrackMode.FarOffScreen ? farOffscreenSkipFrames + 1 : 1;
            for (var i = 0; i < frames; i++)
            {
                yield return Wait.Frame;
            }
        }

        StopTracking();
    }

    private void Track()
    {
        // Applies the mode chosen by the previous pass, before anything is placed. A widget that
        // comes back is therefore switched on and moved within the same pass, and does not show at
        // its old position.
        if (active != (currentTrackMode == TrackMode.Update))
        {
            Toggle(!active);
        }

        // A camera is kept while it is active and enabled, and looked up again otherwise. With
        // none, the pass ends and position and mode stay unchanged.
        mainCamera = mainCamera is { IsActiveAndEnabled: true } ? mainCamera : Camera.Main;
        if (mainCamera is null)
        {
            return;
        }

        var canvas = CanvasSize;
        var point = mainCamera.WorldToViewportPoint(trackTransform!.Position).XY() * canvas;
        positionOnCanvas = new Vector3(point, 0);
        if (currentTrackMode == TrackMode.Update)
        {
            Place(point, canvas.Y);
        }

        // The mode moves one step a pass, so a far target that jumps into view goes through
        // Offscreen first. A distance of exactly 0 changes nothing.
        var (screen, far) = (Outside(point, canvas, 1), Outside(point, canvas, farOffscreenDistance));
        currentTrackMode = currentTrackMode switch
        {
            TrackMode.Update when screen > 0 => TrackMode.Offscreen,
            TrackMode.Offscreen when far > 0 => TrackMode.FarOffScreen,
            TrackMode.Offscreen when screen < 0 => TrackMode.Update,
            TrackMode.FarOffScreen when far < 0 => TrackMode.Offscreen,
            var unchanged => unchanged,
        };
    }

    private void Place(Vector2 point, float screenHeight)
    {
        rectTransform.AnchoredPosition = point + new Vector2(0, trackVerticalOffset);
        if (!changeScale)
        {
            return;
        }

        // The bottom of the screen gives maxScale and the top minScale: with 2 and 1, a point a
        // quarter of the way up gives 1.75.
        currentItemScale = Maths.Lerp(maxScale, minScale, point.Y / screenHeight);
        rectTransform.LocalScale = new Vector3(currentItemScale);
    }

    /// <summary>How far a point is outside the box of so many screens: 0 on its edge, negative within.</summary>
    private float Outside(Vector2 point, Vector2 canvas, float screens)
    {
        // On a canvas 1000 wide with a half size of 50, the edge lies 550 from the centre for 1
        // screen and 1050 for 1.5.
        var beyond = Vector2.Abs(point - canvas / 2) - canvas * (screens - 0.5f) - itemHalfSize;
        return MathF.Max(beyond.X, beyond.Y);
    }
}
