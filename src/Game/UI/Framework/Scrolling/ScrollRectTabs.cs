/*
 * Adds page snapping to the plain scroll view. The end of a drag, the wheel and the public scroll
 * methods all go through ScrollToTab, which replaces the running routine with one that eases to
 * the page. TabsAmount has to be set through SetTabsCount first, because target pages are clamped
 * to it.
 */
namespace GaleFront.Game.UI.Framework.Scrolling;

/// <summary>A scroll view whose drag snaps to whole pages.</summary>
public sealed class ScrollRectTabs : ScrollView
{
    private const float Tolerance = 0.005f;

    public float scrollingSpeed = 15;

    /// <summary>The share of the screen's width that a drag must exceed to turn the page.</summary>
    public float nextTabThreshold = 0.2f;

    private Vector2 startPoint;
    private Routine? scrollCoroutine;

    public delegate void TabChanged(int tab);

    /// <summary>A scroll to a page has ended.</summary>
    public event TabChanged? OnTabChanged;

    /// <summary>
    /// Changes only when a scroll has ended, so a scroll that is cut short leaves the earlier page
    /// here.
    /// </summary>
    public int CurrentTab { get; private set; }

    public int TabsAmount { get; private set; }

    /// <param name="size">0 counts the content's children.</param>
    public void SetTabsCount(int size = 0) => TabsAmount = size == 0 ? Content.Children.Count : size;

    public void ScrollToTab(int tabNumber)
    {
        StopRoutine(scrollCoroutine);
        scrollCoroutine = StartRoutine(Scroll(Paging.Clamp(tabNumber, TabsAmount)));
    }

    public void ScrollToNextTab() => ScrollToTab(CurrentTab + 1);

    public void ScrollToPreviousTab() => ScrollToTab(CurrentTab - 1);

    public void AssumeScrollToTab() => ScrollToTab(CurrentTab);

    public override void OnBeginDrag(PointerEvent pointer)
    {
        base.OnBeginDrag(pointer);
        // A routine left running would pull the view against the finger.
        StopRoutine(scrollCoroutine);
        startPoint = pointer.PressPosition;
    }

    public override void OnEndDrag(PointerEvent pointer)
    {
        base.OnEndDrag(pointer);
        var dragged = pointer.Position.X - startPoint.X;
        // Dragging right goes back a page. On a screen 1000 wide, a drag of 300 is 0.3, above 0.2,
        // so page 2 turns to page 1; a drag of 150 returns to page 2.
        ScrollToTab(CurrentTab - (MathF.Abs(dragged) / Screen.Width > nextTabThreshold ? MathF.Sign(dragged) : 0));
    }

    public override void OnWheel(float notches) => ScrollToTab(CurrentTab - MathF.Sign(notches));

    private IEnumerator<Wait> Scroll(int tab)
    {
        yield return Wait.For(Paging.Ease(this, Paging.PositionOf(tab, TabsAmount), scrollingSpeed, Tolerance));
        CurrentTab = tab;
        OnTabChanged?.Invoke(tab);
    }
}
