/*
 * Checks how scroll views come to rest under the components that page, step or shade them. Pages
 * builds a view with three pages, and Swipes drags it sideways, lets two seconds pass and reports
 * the resting position, so expected values are fractions of the scroll range: 0, 0.5 and 1. Swipes
 * share one view and start where the previous one ended, which makes their order part of the test.
 */
namespace GaleFront.Game.Tests.UI;

public sealed class ScrollingTests
{
    [Fact]
    public Task Tabs_turn_on_a_fifth_of_the_screen_and_stop_at_the_ends() => Isolated.Run(() =>
    {
        List<int> reached = [];
        var view = Pages(new ScrollRectTabs());
        view.SetTabsCount();
        view.OnTabChanged += reached.Add;

        // A drag of 380 falls back and one of 390 turns the page; a fifth of a 1920 wide screen
        // would be 384. The fourth swipe pushes against the last page and stays there.
        Assert.Equal([0, 0.5f, 1, 1, 0.5f], Swipes(view, -380, -390, -390, -390, 390));
        foreach (var turn in new Action[] { view.ScrollToPreviousTab, view.ScrollToPreviousTab, view.ScrollToNextTab, view.AssumeScrollToTab })
        {
            turn();
            Frames.Pass(2);
        }

        // The event also fires when the tab stays the same. The swipes give 0, 1, 2, 2, 1, then
        // the two steps back give 0, 0, and the step forward and the final settling give 1, 1.
        Assert.Equal([0, 1, 2, 2, 1, 0, 0, 1, 1], reached);
    });

    [Fact]
    public Task Watched_pages_go_round_and_snap_back_from_a_short_drag() => Isolated.Run(() =>
    {
        var view = Pages(new ScrollView());
        var pages = view.Node.Add<ScrollTabsControll>();
        pages.Init(3);

        // The third swipe leads from the last page round to the first, and the fourth goes back
        // round to the last. The drag of 100 is too short and returns to 1.
        Assert.Equal([0.5f, 1, 0, 1, 1], Swipes(view, -200, -200, -200, 200, 100));
        new UiDriver().Drag("Pages", new(30, 200));
        Assert.False(view.Horizontal);

        // The reset takes effect at once, with no frame passed, whereas AssumeScrollToTab slides
        // from 0.4 to the nearest page at 0.5 over time.
        pages.ResetToTab(0);
        Assert.Equal(0, view.HorizontalPosition);
        view.HorizontalPosition = 0.4f;
        pages.AssumeScrollToTab();
        Frames.Pass(2);
        Assert.Equal(0.5f, view.HorizontalPosition, 0.001f);
    });

    [Fact]
    public Task Steps_go_one_at_a_time_and_only_a_subclass_is_swiped() => Isolated.Run(() =>
    {
        List<string> heard = [];
        var view = Pages(new ScrollView());
        var steps = view.Node.Add(new ScrollStepDefault { scrollRect = view });
        steps.OnPositionChanged += position => heard.Add($"to {position}");
        steps.OnMoveEnd += position => heard.Add($"at {position}");

        steps.OnLeftButtonClick();
        steps.OnRightButtonClick();
        // This click comes while the first step is still moving and is ignored, as is the left
        // click at the start, so "to 1" is heard once.
        steps.OnRightButtonClick();
        Frames.Pass(2);
        Assert.Equal([0.5f], Swipes(view, -300));
        steps.OnRightButtonClick();
        // Hiding the view in mid-step puts it straight at its goal: the position is 1, but no "at
        // 2" is heard.
        view.SetActive(false);
        Assert.Equal(["to 1", "at 1", "to 2"], heard);
        Assert.Equal(1, view.HorizontalPosition);

        steps.DestroyComponentNow();
        view.With(new Swiped { scrollRect = view }).SetActive(true);
        // The view still rests at 1, yet the first swipe ends at 0, because the new component
        // starts from its first step.
        Assert.Equal([0, 0.5f, 0], Swipes(view, 300, -300, 300));
    });

    [Fact]
    public Task A_list_is_shaded_until_its_end_and_tells_of_presses() => Isolated.Run(() =>
    {
        var (ui, heard) = (new UiDriver(), new List<string>());
        var view = Kit.Scroll(Axis.Vertical, Kit.Column(Kit.Space(900))).Size(400, 400);
        var shade = ScrollShade.Build(view);
        var presses = view.Node.Add<PointerOnScrollController>();
        presses.OnPointerOnScroll += () => heard.Add("on");
        presses.OnPointerOffScroll += () => heard.Add("off");
        Kit.Canvas(0, view.Holding(shade)).Spawn();
        Frames.Pass(1);
        Assert.Equal(1, shade.Require<Image>().Alpha);

        // The content is 900 high in a view of 400, so 500 can be scrolled, and a drag of 520
        // surely reaches the end.
        ui.Drag(nameof(ScrollView), new(0, 520));
        Frames.Pass(2);
        Assert.Equal(0, shade.Require<Image>().Alpha);
        Assert.Equal(["on", "off"], heard);
    });

    private static T Pages<T>(T view) where T : ScrollView
    {
        // Three pages of 800 without gaps leave 1600 to scroll in a view of 800, so one page is
        // worth 0.5. The name is what Swipes drags by.
        Kit.Canvas(0, Kit.Scroll(view, Axis.Horizontal, Kit.Row(Kit.Space(800), Kit.Space(800), Kit.Space(800)).Gap(0)).Named("Pages").Size(800, 800)).Spawn();
        return view;
    }

    /// <summary>Where the view comes to rest after each sideways drag.</summary>
    private static float[] Swipes(ScrollView view, params float[] lengths) =>
    [
        .. lengths.Select(length =>
        {
            new UiDriver().Drag("Pages", new(length, 0));
            Frames.Pass(2);
            return MathF.Round(view.HorizontalPosition, 4);
        }),
    ];

    /// <summary>
    /// Turns on the sideways swipe through the overridden property, which the base class leaves
    /// off.
    /// </summary>
    private sealed class Swiped : ScrollStepDefault
    {
        protected override bool isHorisontalSwipe => MathF.Abs(deltaXPosition) > scrollingThreshold;
    }
}
