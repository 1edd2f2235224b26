/*
 * Slides a body between a lower and an upper point. The handle's relay calls Grabbed and Released,
 * while Update moves the body and also follows presses made elsewhere once the panel is fully
 * open. Released decides between open and shut and passes it to Roll, which starts the RollTo
 * routine. That routine alone marks the panel fully opened, or hides its content and raises
 * OnReleased. CloseImmediately skips the movement and is tied to the battle window's opening while
 * the panel is open.
 */
using GaleFront.Game.Core.Sound;
using GaleFront.Game.UI.Shell;

namespace GaleFront.Game.UI.Framework.Switches;

/// <summary>A panel that is pulled up by its handle or opened by a tap, and snaps open or shut when let go.</summary>
public sealed partial class RolloutWindow : Component
{
    private const float ShuttingSpeedUp = 1.5f;
    private const float SoundDelay = 0.1f;

    /// <summary>The pixels moved in the frame of the release that count as a flick.</summary>
    public float swipeSpeedRolloutDelay = 20;

    /// <summary>The squared distance in pixels beyond which a press is a drag.</summary>
    public float clickDelay = 100;
    public float rolloutSpeed = 2400;
    public float rolloutThresholdPercentToOpen = 0.5f;
    public float rolloutThresholdPercentToClose = 0.7f;
    public Tween? rollInFinishTween;
    public Tween? bodyTween;

    private Node contentHolder = null!;
    private Node closeWindowBack = null!;
    private Node interactionObject = null!;
    private RectNode body = null!;
    /// <summary>
    /// The body's two resting heights and the limits of BodyY; Build sets 0 here and minus the
    /// height below.
    /// </summary>
    private float topPointY;
    private float lowerPointY;
    private Routine? rolloutCoroutine;
    private Vector2 startMousePosition;
    private Vector2 lastMousePosition;
    /// <summary>
    /// The gap between pointer and body when taken hold of, so that the body does not jump to the
    /// finger.
    /// </summary>
    private float offset;
    private bool grabbed;
    /// <summary>
    /// True only once the opening roll has ended, whereas opened is already true when it starts.
    /// </summary>
    private bool fullyOpened;
    private bool dragged;

    /// <summary>Some panel was grabbed, or tapped open.</summary>
    public static event Action? OnGrabbed;

    /// <summary>Some panel has rolled shut.</summary>
    public static event Action? OnReleased;

    /// <summary>Open, or on its way there.</summary>
    public bool opened { get; private set; }

    /// <summary>
    /// Measured in the parent's space, so that it can be compared with the body's anchored
    /// position.
    /// </summary>
    private float PointerY => ((RectNode)body.Parent!).ToLocal(Input.PointerPosition).Y;

    private float BodyY
    {
        get => body.AnchoredPosition.Y;
        // The clamp keeps a drag from pulling the body past either resting height.
        set => body.AnchoredPosition = body.AnchoredPosition with { Y = Math.Clamp(value, lowerPointY, topPointY) };
    }

    public void SubscribeToIterectionObject()
    {
        var handle = interactionObject.GetOrAdd<PointerRelay>();
        handle.Pressed += Grabbed;
        handle.Released += Released;
    }

    public void Grabbed()
    {
        SoundUtils.PlaySfx(SoundNames.ButtonClick);
        (fullyOpened, grabbed) = (false, true);
        // A roll still under way would fight the finger for the body's height.
        StopRoutine(rolloutCoroutine);
        rollInFinishTween?.Enabled = false;
        TakeHold();
        // The content is off while the panel is shut, and has to show as soon as it can be pulled
        // up.
        contentHolder.SetActive(true);
        OnGrabbed?.Invoke();
    }

    public void Released()
    {
        // Saved before the flags are cleared, since it decides between a tap and a drag.
        var wasDragged = dragged;
        fullyOpened = grabbed = dragged = false;
        if (!wasDragged)
        {
            if (!opened)
            {
                OnGrabbed?.Invoke();
            }

            // A tap switches to the other state wherever the body is.
            Roll(open: !opened);
            return;
        }

        var flick = MathF.Abs(Input.PointerPosition.Y - lastMousePosition.Y) > swipeSpeedRolloutDelay;
        var rolloutPercent = Maths.InverseLerp(lowerPointY, topPointY, BodyY);
        // A flick changes the state, whatever its direction. Without one, take a range of -600 to
        // 0: a body at -240 is at 0.6, enough to open a shut panel (over 0.5) but too low to keep
        // an open one open (0.7).
        Roll(open: opened ? !flick && rolloutPercent >= rolloutThresholdPercentToClose : flick || rolloutPercent > rolloutThresholdPercentToOpen);
    }

    /// <summary>
    /// Shuts without sound, roll or OnReleased.
    /// </summary>
    public void CloseImmediately()
    {
        StopRoutine(rolloutCoroutine);
        grabbed = opened = fullyOpened = dragged = false;
        BodyY = lowerPointY;
        bodyTween?.ResetToBeginning();
        Hide();
    }

    protected override void WhenCreated() => SubscribeToIterectionObject();

    protected override void FirstFrame()
    {
        Hide();
        rollInFinishTween?.Enabled = false;
    }

    protected override void Update()
    {
        // An open panel follows a press anywhere on the screen.
        if (fullyOpened && Input.PointerPressed)
        {
            // Marked as a drag at once, so a mere tap on the screen does not toggle the open
            // panel.
            dragged = true;
            TakeHold();
        }

        var followsPress = grabbed || (fullyOpened && dragged);
        if (followsPress && Input.PointerHeld)
        {
            BodyY = PointerY - offset;
            lastMousePosition = Input.PointerPosition;
            dragged |= Vector2.DistanceSquared(lastMousePosition, startMousePosition) > clickDelay;
        }
        else if (followsPress && !grabbed)
        {
            // Reached when a press followed without the handle is no longer held; the handle's own
            // release comes through its relay.
            Released();
        }
    }

    /// <summary>
    /// The event belongs to MainWindow and would otherwise keep calling a destroyed panel.
    /// </summary>
    protected override void WhenDestroyed() => MainWindow.OnWindowBattleOpen -= CloseImmediately;

    private void TakeHold() => (startMousePosition, offset) = (Input.PointerPosition, PointerY - BodyY);

    private void Hide()
    {
        MainWindow.OnWindowBattleOpen -= CloseImmediately;
        contentHolder.SetActive(false);
        closeWindowBack.SetActive(false);
    }

    private void Roll(bool open)
    {
        opened = open;
        SoundUtils.PlaySfx(open ? SoundNames.TaskWindowOpen : SoundNames.TaskWindowClose, SoundDelay);
        if (open)
        {
            contentHolder.SetActive(true);
            // Removed first so that opening twice leaves one subscription; Hide takes it off
            // again.
            MainWindow.OnWindowBattleOpen -= CloseImmediately;
            MainWindow.OnWindowBattleOpen += CloseImmediately;
        }
        else
        {
            closeWindowBack.SetActive(false);
        }

        StopRoutine(rolloutCoroutine);
        // Shutting runs at 2400 * 1.5 = 3600 pixels a second: 600 pixels take a quarter of a
        // second to open and a sixth to shut.
        rolloutCoroutine = StartRoutine(open ? RollTo(topPointY, rolloutSpeed) : RollTo(lowerPointY, rolloutSpeed * ShuttingSpeedUp));
    }

    private IEnumerator<Wait> RollTo(float height, float speed)
    {
        // MoveTowards does not overshoot and lands exactly on the height, so comparing for
        // equality ends the loop.
        while ((BodyY = Maths.MoveTowards(BodyY, height, speed * Clock.DeltaTime)) != height)
        {
            yield return Wait.Frame;
        }

        if (opened)
        {
            fullyOpened = true;
            closeWindowBack.SetActive(true);
            yield break;
        }

        // Only now, so that the content stays visible while the body rolls down.
        Hide();
        OnReleased?.Invoke();
        rollInFinishTween?.Restart();
    }
}
