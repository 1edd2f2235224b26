using GaleFront.Game.Core.Timing;
using GaleFront.Game.UI.Framework.Windows;

namespace GaleFront.Game.Tutorial.Overlay;

/// <summary>The hand that shows where to tap, hold or drag. It runs on real time, as a message stops the game's.</summary>
public sealed partial class HandPointer : Component
{
    /// <summary>Seconds for each canvas unit of a drag.</summary>
    private const float handDragSpeed = 0.002f;

    /// <summary>Nearer to the top than this, the hand comes from below.</summary>
    private const float handHeight = 360;
    private const float TapHoldTime = 0.16f;

    private Routine? gesture;
    private Func<Window?, bool>? isTargetWindow;
    private Action? showInTargetWindow;

    /// <summary>Where the hand presses; null while it is hidden or fading out.</summary>
    public ScreenTarget? Target { get; private set; }

    /// <summary>Where it lets go, if it shows a drag.</summary>
    public ScreenTarget? DragTarget { get; private set; }

    /// <summary>Null lets the target's height choose.</summary>
    public HandPoseType? ForcedPose { get; set; }

    /// <param name="playActivity">The hand taps there for ever.</param>
    public void ShowPointerInMenu(ScreenTarget positionOnScreen, bool playActivity)
    {
        Show(positionOnScreen, dragTarget: null);
        SetPointerActivity(playActivity);
    }

    /// <param name="positionOnScreen">From the middle of the hand's parent.</param>
    public void ShowPointerInMenu(Vector2 positionOnScreen, bool playActivity) =>
        ShowPointerInMenu(ScreenTarget.Within((RectNode)Node.Parent!, positionOnScreen), playActivity);

    /// <summary>Shows the hand whenever a <typeparamref name="T"/> is the current window, until <see cref="HidePointerInMenu"/>.</summary>
    public void ShowPointerInMenu<T>(ScreenTarget positionOnScreen, bool playActivity) where T : Window
    {
        HidePointerInMenu();
        isTargetWindow = window => window is T;
        showInTargetWindow = () => ShowPointerInMenu(positionOnScreen, playActivity);
        ManagerUtility.EventManager.OnWindowOpened += FollowWindow;
        ManagerUtility.EventManager.OnWindowClosed += FollowWindow;
        FollowWindow(null);
    }

    /// <param name="interval">Real seconds between two passes.</param>
    public void ShowPointerDragCard(ScreenTarget from, ScreenTarget to, float interval)
    {
        Show(from, to);
        gesture = StartRoutine(DragLoop(interval));
    }

    public void ShowPointerLongPress(ScreenTarget positionOnScreen, float pressTime)
    {
        Show(positionOnScreen, dragTarget: null);
        gesture = StartRoutine(PressLoop(pressTime));
    }

    public void SetPointerPosition(ScreenTarget position)
    {
        if (Target is not null)
        {
            Target = position;
        }
    }

    public void SetPointerActivity(bool pointerActive)
    {
        Rest();
        if (pointerActive)
        {
            gesture = StartRoutine(PressLoop(TapHoldTime));
        }
    }

    public void StopPointerDrag()
    {
        if (DragTarget is not null)
        {
            DragTarget = null;
            Rest();
        }
    }

    /// <summary>A hand that is bound to a window comes back with that window.</summary>
    public void HidePointer()
    {
        StopRoutine(gesture);
        Target = DragTarget = null;
        alphaTween.SetOnFinished(() => spriteObject.SetActive(false));
        alphaTween.PlayReverse();
    }

    public void HidePointerInMenu()
    {
        Unbind();
        HidePointer();
    }

    // Switching a window off ends its routines, and the hand's with them.
    protected override void WhenEnabled()
    {
        if (Target is not null && gesture is not null)
        {
            SetPointerActivity(true);
        }
    }

    protected override void LateUpdate() => Place();

    protected override void WhenDestroyed() => Unbind();

    private static Wait Through(Tween tween) => Wait.RealSeconds(tween.Duration);

    private void Unbind()
    {
        isTargetWindow = null;
        ManagerUtility.EventManager.OnWindowOpened -= FollowWindow;
        ManagerUtility.EventManager.OnWindowClosed -= FollowWindow;
    }

    private void FollowWindow(EventDataBase? change)
    {
        switch (isTargetWindow?.Invoke(ManagerUtility.WindowManager.currentOpenedWindow))
        {
            case true: showInTargetWindow!(); break;
            case false: HidePointer(); break;
        }
    }

    private void Show(ScreenTarget target, ScreenTarget? dragTarget)
    {
        Target = target;
        DragTarget = dragTarget;
        spriteObject.SetActive(true);
        Rest();
        alphaTween.ClearOnFinished();
        alphaTween.Restart();
        Place();
    }

    private void Rest()
    {
        CoroutineTools.StopAndNullCoroutine(ref gesture, this);
        dragTween.StopAtBeginning();
        cardAlphaTween.StopAtBeginning();
        clickAlphaTween.StopAtEnd();
        pressRotationTween.StopAtEnd();
        pressLiftTween.StopAtEnd();
    }

    private void Place()
    {
        if (Target is not { Point: var point })
        {
            return;
        }

        if (DragTarget is { Point: var end })
        {
            point = Vector2.Lerp(point, end, dragTween.Progress);
        }

        Node.Position = new Vector3(point, 0);
        var roomAbove = (Screen.Height - point.Y) / Node.WorldScale.Y;
        SetHandPose(ForcedPose ?? (DragTarget is null && roomAbove < handHeight ? HandPoseType.Upside : HandPoseType.Normal));
    }

    private void SetHandPose(HandPoseType pose)
    {
        ((RectNode)spriteObject).AnchoredPosition = handPosePositions[(int)pose];
        handRect.LocalEulerAngles = new Vector3(0, 0, handPoseRotations[(int)pose]);
        handRect.LocalScale = new Vector3(pose == HandPoseType.Normal ? -1 : 1, 1, 1);
    }

    private IEnumerator<Wait> PressLoop(float holdTime)
    {
        while (true)
        {
            yield return Wait.For(Release());
            yield return Wait.For(Press());
            yield return Wait.RealSeconds(holdTime);
        }
    }

    private IEnumerator<Wait> DragLoop(float interval)
    {
        pressRotationTween.StopAtBeginning();
        pressLiftTween.StopAtBeginning();
        while (true)
        {
            yield return Through(alphaTween);
            yield return Wait.For(Press());

            dragTween.Duration = Vector2.Distance(Target!.Point, DragTarget!.Point) / Node.WorldScale.X * handDragSpeed;
            dragTween.Restart();
            cardAlphaTween.PlayForward();
            yield return Through(dragTween);

            cardAlphaTween.PlayReverse();
            clickAlphaTween.Restart();
            yield return Wait.For(Release());

            alphaTween.PlayReverse();
            yield return Wait.RealSeconds(interval);

            dragTween.StopAtBeginning();
            alphaTween.Restart();
        }
    }

    private IEnumerator<Wait> Press()
    {
        pressRotationTween.PlayForward();
        pressLiftTween.PlayForward();
        yield return Through(pressRotationTween);
        clickAlphaTween.Restart();
    }

    private IEnumerator<Wait> Release()
    {
        pressRotationTween.PlayReverse();
        pressLiftTween.PlayReverse();
        yield return Through(pressRotationTween);
    }

    /// <summary>The share of the way between two targets that may both be moving.</summary>
    private sealed class DragTween : Tween
    {
        public float Progress { get; private set; }

        protected override void OnUpdate(float factor, bool isFinished) => Progress = factor;
    }

    /// <summary>A ring that spreads from the fingertip and fades.</summary>
    private sealed class RippleTween : Tween
    {
        protected override void OnUpdate(float factor, bool isFinished)
        {
            Node.LocalScale = new Vector3(Maths.Lerp(0.2f, 1, factor));
            Require<Image>().Alpha = 1 - factor * factor;
        }
    }
}
