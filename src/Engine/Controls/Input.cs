namespace GaleFront.Engine.Controls;

/// <summary>
/// This frame's pointer, fingers and keys. The host queues events as they come, and a frame takes at most one press or release from the
/// queue, so the shortest click is still a tap. Positions are screen pixels, y up.
/// </summary>
public static class Input
{
    /// <summary>How far apart the two fingers of a wheel notch's pinch move, in pixels.</summary>
    public const float PinchPerNotch = 40;

    private const float PinchSpan = 400;
    private const float MaxNotchesPerPinch = 4;

    private static readonly Queue<(PointerAction Action, Vector2 Position)> PointerEvents = [];
    private static readonly Touch[] Fingers = new Touch[2];
    private static int fingerCount;
    private static int queuedKeys;
    private static int keys;
    private static string queuedText = "";
    private static float queuedNotches;
    private static PinchStage pinch;
    private static Vector2 pinchCentre;

    private enum PointerAction
    {
        Move,
        Press,
        Touch,
        Release,
    }

    private enum PinchStage
    {
        None,
        Began,
        Moved,
    }

    public static Vector2 PointerPosition { get; private set; }

    public static Vector2 PointerDelta { get; private set; }

    /// <summary>The primary button went down in this frame.</summary>
    public static bool PointerPressed { get; private set; }

    /// <summary>True from the frame of the press up to, but not in, the frame of the release.</summary>
    public static bool PointerHeld { get; private set; }

    public static bool PointerReleased { get; private set; }

    /// <summary>The last press came from a touch screen, where the pointer hides what is under it.</summary>
    public static bool PointerIsFinger { get; private set; }

    /// <summary>The primary button as one finger, or the two fingers of a wheel notch.</summary>
    public static ReadOnlySpan<Touch> Touches => Fingers.AsSpan(0, fingerCount);

    public static int TouchCount => fingerCount;

    /// <summary>The characters typed since the last frame.</summary>
    public static string TypedText { get; private set; } = "";

    /// <summary>Set by a text field while it has the caret, so that the host starts text entry.</summary>
    public static bool WantsText { get; set; }

    /// <summary>Whether queued events still wait for a frame.</summary>
    public static bool HasQueuedEvents => PointerEvents.Count > 0 || queuedKeys != 0 || queuedNotches != 0 || pinch != PinchStage.None;

    /// <summary>The key went down in this frame.</summary>
    public static bool KeyPressed(Key key) => (keys & (1 << (int)key)) != 0;

    public static void QueueMove(Vector2 position) => PointerEvents.Enqueue((PointerAction.Move, position));

    public static void QueuePress(Vector2 position, bool byFinger = false) =>
        PointerEvents.Enqueue((byFinger ? PointerAction.Touch : PointerAction.Press, position));

    public static void QueueRelease(Vector2 position) => PointerEvents.Enqueue((PointerAction.Release, position));

    /// <summary>Plays a pinch around the pointer; positive notches spread the fingers, which zooms in.</summary>
    public static void QueueWheel(float notches) => queuedNotches += notches;

    public static void QueueKey(Key key) => queuedKeys |= 1 << (int)key;

    public static void QueueText(string text) => queuedText += text;

    internal static void BeginFrame()
    {
        (keys, queuedKeys) = (queuedKeys, 0);
        (TypedText, queuedText) = (queuedText, "");
        PointerPressed = PointerReleased = false;
        PointerDelta = Vector2.Zero;
        fingerCount = 0;

        // A pinch has its three frames to itself; pointer events wait in the queue meanwhile.
        if (pinch != PinchStage.None)
        {
            ContinuePinch();
            return;
        }

        TakePointerEvents();
        if (PointerHeld || PointerReleased)
        {
            queuedNotches = 0;
            Fingers[fingerCount++] = new Touch(PointerPosition, PointerPressed ? Vector2.Zero : PointerDelta, PrimaryPhase());
        }
        else if (queuedNotches != 0)
        {
            pinch = PinchStage.Began;
            pinchCentre = PointerPosition;
            PlacePinchFingers(0, TouchPhase.Began);
        }
    }

    private static TouchPhase PrimaryPhase() =>
        PointerPressed ? TouchPhase.Began
        : PointerReleased ? TouchPhase.Ended
        : PointerDelta == Vector2.Zero ? TouchPhase.Stationary
        : TouchPhase.Moved;

    private static void TakePointerEvents()
    {
        var before = PointerPosition;
        while (!PointerPressed && !PointerReleased && PointerEvents.TryPeek(out var next))
        {
            // A drag gets a frame at its last position before it ends, however fast it was.
            if (next.Action == PointerAction.Release && PointerHeld && PointerPosition != before)
            {
                break;
            }

            PointerEvents.Dequeue();
            PointerPosition = next.Position;
            PointerPressed = next.Action is PointerAction.Press or PointerAction.Touch && !PointerHeld;
            PointerIsFinger = PointerPressed ? next.Action == PointerAction.Touch : PointerIsFinger;
            PointerReleased = next.Action == PointerAction.Release && PointerHeld;
            PointerHeld = PointerPressed || (PointerHeld && !PointerReleased);
        }

        PointerDelta = PointerPosition - before;
    }

    private static void ContinuePinch()
    {
        if (pinch == PinchStage.Moved)
        {
            pinch = PinchStage.None;
            return;
        }

        pinch = PinchStage.Moved;
        PlacePinchFingers(Math.Clamp(queuedNotches, -MaxNotchesPerPinch, MaxNotchesPerPinch) * PinchPerNotch, TouchPhase.Moved);
        queuedNotches = 0;
    }

    private static void PlacePinchFingers(float spread, TouchPhase phase)
    {
        var offset = new Vector2((PinchSpan + spread) / 2, 0);
        var delta = new Vector2(spread / 2, 0);
        Fingers[0] = new Touch(pinchCentre - offset, -delta, phase);
        Fingers[1] = new Touch(pinchCentre + offset, delta, phase);
        fingerCount = 2;
    }
}
