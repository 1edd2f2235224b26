/*
 * Reads the pointer each frame instead of taking drag events. A press stops any running scroll,
 * holding frees the view only for clearly sideways drags, and Release picks the page and eases to
 * it. Init must give the page count before paging can work. The page number changes as soon as a
 * scroll is aimed, not when it arrives.
 */
namespace GaleFront.Game.UI.Framework.Scrolling;

/// <summary>Pages a scroll view by watching the pointer, round and round, and leaves upright drags to the page. Lengths are pixels.</summary>
public sealed class ScrollTabsControll : Component
{
    private const float Tolerance = 0.001f;

    public ScrollView? scrollRect;
    public float scrollingSpeed = 10;

    /// <summary>The length from which a drag can count as sideways.</summary>
    public float scrollDelay = 10;

    /// <summary>The movement in the frame of the release that counts as a flick.</summary>
    public float fastScrollThreshold = 20;
    public float nextTabThreshold = 150;
    public Action? OnReleased;

    /// <summary>
    /// True from a press until its release has been handled.
    /// </summary>
    private bool check;
    private Routine? scrollCoroutine;
    private Vector2 startPoint;
    /// <summary>
    /// The pointer's place in the frame before, which Release needs to measure a flick.
    /// </summary>
    private Vector2 currentPoint;
    /// <summary>
    /// Start minus current, so a positive X means a drag to the left, towards the next page.
    /// </summary>
    private Vector2 dragVector;

    public int TabsAmount { get; private set; }

    public int currentTab { get; private set; }

    private ScrollView View => scrollRect ??= Require<ScrollView>();

    /// <summary>
    /// A speed of 0 or less keeps the present one.
    /// </summary>
    public void Init(int tabsAmount, float scrollingSpeed = 0)
    {
        View.Horizontal = false;
        TabsAmount = tabsAmount;
        if (scrollingSpeed > 0)
        {
            this.scrollingSpeed = scrollingSpeed;
        }

        ScrollToTab(0);
    }

    public void ScrollToTab(int tabNumber)
    {
        Aim(tabNumber);
        scrollCoroutine = StartRoutine(Paging.Ease(View, Paging.PositionOf(currentTab, TabsAmount), scrollingSpeed, Tolerance));
    }

    /// <summary>
    /// Jumps to the page at once, where ScrollToTab eases.
    /// </summary>
    public void ResetToTab(int tabNumber)
    {
        Aim(tabNumber);
        View.HorizontalPosition = Paging.PositionOf(currentTab, TabsAmount);
    }

    /// <summary>Scrolls to the nearest page.</summary>
    public void AssumeScrollToTab() => ScrollToTab(Maths.RoundToInt(View.HorizontalPosition * (TabsAmount - 1)));

    protected override void Update()
    {
        if (Input.PointerPressed)
        {
            StopRoutine(scrollCoroutine);
            check = true;
            startPoint = currentPoint = Input.PointerPosition;
        }

        if (!check)
        {
            return;
        }

        dragVector = startPoint - currentPoint;
        if (Input.PointerHeld)
        {
            // Both tests must hold: longer than scrollDelay and more sideways than upright.
            // Otherwise the view stays still.
            View.Horizontal = dragVector.Length() > scrollDelay && MathF.Abs(dragVector.X) > MathF.Abs(dragVector.Y);
        }
        else
        {
            Release();
        }

        // Must come last; set earlier, the movement in the release frame would always measure 0.
        currentPoint = Input.PointerPosition;
    }

    private void Aim(int tab)
    {
        StopRoutine(scrollCoroutine);
        currentTab = Paging.Clamp(tab, TabsAmount);
    }

    private void Release()
    {
        // Either a fast last frame or a long drag turns the page; the direction comes from the
        // whole drag.
        var turns = MathF.Abs(currentPoint.X - Input.PointerPosition.X) > fastScrollThreshold || MathF.Abs(dragVector.X) > nextTabThreshold;
        var step = !turns ? 0 : dragVector.X >= 0 ? 1 : -1;
        check = false;
        // Adding TabsAmount keeps the sum from going negative: of four pages, 0 - 1 + 4 gives 3,
        // and 3 + 1 + 4 gives 0. The Max avoids dividing by zero when there are no pages.
        ScrollToTab((currentTab + step + TabsAmount) % Math.Max(TabsAmount, 1));
        OnReleased?.Invoke();
    }
}
