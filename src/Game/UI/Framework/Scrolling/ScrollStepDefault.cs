/*
 * Moves a scroll view between evenly spaced positions. Buttons and recognised swipes both end in
 * OnButtonClick, which checks the range, sets the new position and starts the Step routine. While
 * swipeCoroutine is set, further steps and presses are ignored, and FinishStep clears it. Update
 * follows a press from start to release, keeping the view's own sideways scrolling locked until a
 * swipe is recognised.
 */
using GaleFront.Game.Core.Sound;

namespace GaleFront.Game.UI.Framework.Scrolling;

/// <summary>Steps a scroll view sideways one position at a time: by two buttons, and by swipes if a subclass says what a swipe is.</summary>
public class ScrollStepDefault : Component, IPointerDownHandler
{
    public ScrollView scrollRect = null!;
    public Button? LeftButton;
    public Button? RightButton;

    /// <summary>Moves evenly, where it otherwise slows towards the end.</summary>
    public bool linearScroller;
    /// <summary>
    /// Added to the step's factor per second, so at 1 an even step takes one second.
    /// </summary>
    public float scrollSpeed = 1;
    public float scrollEndTrheshold = 0.001f;
    public int _swipePixelThreshold = 20;

    /// <summary>
    /// Pointer movement since the press, renewed each frame it is held, for a subclass to judge the
    /// swipe by.
    /// </summary>
    protected float deltaXPosition;
    protected float deltaYPosition;
    protected int currentScrollPosition;

    private bool swipeEnabled = true;
    private Routine? swipeCoroutine;
    private Vector2? startMousePosition;
    private bool isSwipeStarted;
    /// <summary>
    /// Set by a press on this node and cleared on release, so a press that began elsewhere cannot
    /// become a swipe.
    /// </summary>
    private bool lookAtSwipe;

    /// <summary>A position was set, or a step towards it began.</summary>
    public event Action<int>? OnPositionChanged;

    public event Action<int>? OnMoveEnd;

    public bool SwipeEnabled
    {
        get => swipeEnabled;
        // Also locks or frees the view's own dragging; when false, the buttons do nothing either.
        set => scrollRect.Horizontal = swipeEnabled = value;
    }

    protected virtual int startScrollPosition => 0;

    protected virtual int maxScrollPosition => scrollPositionCount - 1;

    protected virtual int minScrollPosition => 0;

    /// <summary>Every press clears it, so only a subclass that works it out from the deltas can be swiped.</summary>
    protected virtual bool isHorisontalSwipe { get; set; }

    protected virtual int scrollingThreshold => _swipePixelThreshold;

    protected virtual int scrollPositionCount => scrollRect.Content.Children.Count;

    /// <summary>
    /// The count is the highest position plus one: with five children, position 2 lies at 2 / 4 =
    /// 0.5. A single position gives 0.
    /// </summary>
    private float targetValue => Paging.PositionOf(currentScrollPosition, maxScrollPosition + 1);

    public virtual void OnPointerDown(PointerEvent pointer) => lookAtSwipe = true;

    /// <summary>
    /// Jumps without easing, and runs again each time the component is enabled. The position is
    /// stored as given, so callers must keep it in range.
    /// </summary>
    public virtual void SetStartScrollPosition(int position)
    {
        currentScrollPosition = position;
        scrollRect.HorizontalPosition = targetValue;
        OnPositionChanged?.Invoke(position);
    }

    public virtual void OnLeftButtonClick() => OnButtonClick(-1);

    public virtual void OnRightButtonClick() => OnButtonClick(1);

    protected static void ChangeButtonActivity(Button? button, bool active) => button?.SetActive(active);

    protected virtual void SubscribeToButton()
    {
        LeftButton?.OnClick += OnLeftButtonClick;
        RightButton?.OnClick += OnRightButtonClick;
    }

    protected virtual void ChangeButtonsActivity(int position)
    {
    }

    protected override void WhenCreated() => SubscribeToButton();

    protected override void WhenEnabled() => SetStartScrollPosition(startScrollPosition);

    protected override void Update()
    {
        if (!swipeEnabled || swipeCoroutine is not null)
        {
            return;
        }

        if (Input.PointerPressed)
        {
            startMousePosition = Input.PointerPosition;
            // The view stays locked until FollowPress has seen a swipe, so small movements do not
            // shift it.
            isHorisontalSwipe = isSwipeStarted = scrollRect.Horizontal = false;
        }
        else if (Input.PointerHeld && startMousePosition is { } start)
        {
            FollowPress(Input.PointerPosition - start);
        }
        else if (Input.PointerReleased)
        {
            EndPress();
        }
    }

    protected override void WhenDisabled()
    {
        // A step cut short is put at its target, without OnMoveEnd. Were swipeCoroutine left set,
        // no later step could start.
        if (swipeCoroutine is not null)
        {
            FinishStep();
        }
    }

    private void FollowPress(Vector2 moved)
    {
        (deltaXPosition, deltaYPosition) = (moved.X, moved.Y);
        // The deltas are stored before this test because an overriding isHorisontalSwipe may read
        // them.
        if (!isHorisontalSwipe || isSwipeStarted || !lookAtSwipe)
        {
            return;
        }

        isSwipeStarted = true;
        if (MathF.Abs(moved.Y) < MathF.Abs(moved.X))
        {
            isHorisontalSwipe = true;
        }

        // At the first position a pull to the right has nothing to reveal, so the view stays
        // locked.
        scrollRect.Horizontal = currentScrollPosition != minScrollPosition || moved.X <= 0;
    }

    private void EndPress()
    {
        lookAtSwipe = false;
        if (!isSwipeStarted)
        {
            return;
        }

        isSwipeStarted = scrollRect.Horizontal = false;
        // Moving left brings in the next position, as the right button does.
        if (deltaXPosition < 0)
        {
            OnRightButtonClick();
        }
        else
        {
            OnLeftButtonClick();
        }
    }

    private void OnButtonClick(int offset)
    {
        var target = currentScrollPosition + offset;
        // There is no wrapping: a step past either end is dropped, and so is one asked for during
        // a step.
        if (!swipeEnabled || swipeCoroutine is not null || target < minScrollPosition || target > maxScrollPosition)
        {
            return;
        }

        // Position and event come before the movement, so listeners learn the target at the start
        // of the step.
        currentScrollPosition = target;
        OnPositionChanged?.Invoke(target);
        ChangeButtonsActivity(target);
        swipeCoroutine = StartRoutine(Step());
    }

    private IEnumerator<Wait> Step()
    {
        SoundUtils.PlaySfx(SoundNames.WindowOpen);
        var (start, factor) = (scrollRect.HorizontalPosition, 0f);
        do
        {
            factor += scrollSpeed * Clock.DeltaTime;
            // From 0 to 1 with factors 0.1 and 0.2, the even way gives 0.1 and 0.2. The other
            // starts from where the view is now and gives 0.1, then 0.28.
            scrollRect.HorizontalPosition = Maths.Lerp(linearScroller ? start : scrollRect.HorizontalPosition, targetValue, factor);
            yield return Wait.Frame;
        }
        while (factor < 1 && MathF.Abs(scrollRect.HorizontalPosition - targetValue) > scrollEndTrheshold);

        // Clearing the routine before the event lets a listener start the next step from
        // OnMoveEnd.
        FinishStep();
        OnMoveEnd?.Invoke(currentScrollPosition);
    }

    private void FinishStep()
    {
        scrollRect.HorizontalPosition = targetValue;
        (swipeCoroutine, startMousePosition) = (null, null);
    }
}
