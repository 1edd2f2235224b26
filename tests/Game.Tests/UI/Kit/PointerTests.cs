/*
 * Sends presses, drags, wheel turns and keys through UiDriver and checks which widget or world
 * object answers. Each test builds its own canvas inside Isolated.Run and counts the callbacks it
 * gets, so a missing event and a surplus one both fail. Coordinates have y upwards: a drag with a
 * positive y moves a list towards its end.
 */
namespace GaleFront.Game.Tests.UI;

public sealed class PointerTests
{
    /// <summary>
    /// The centre of a screen of 1920 by 1080, where centred widgets are hit.
    /// </summary>
    private static readonly Vector2 Middle = new(960, 540);

    [Fact]
    public Task A_click_bubbles_from_a_child_and_needs_its_release_on_the_same_button() => Isolated.Run(() =>
    {
        var (ui, clicks) = (new UiDriver(), 0);
        // The child blocks the pointer and so takes the hit itself. The click has to travel up to
        // the button.
        var button = Kit.Button("", ButtonStyle.Primary, () => clicks++).Holding(Kit.Box().Named("Child").Size(40, 40).At(Anchor.Center).Blocking());
        Kit.Canvas(0, button).Spawn();

        ui.Press(Middle);
        Assert.Equal(0, clicks);
        ui.Release();
        Assert.Equal(1, clicks);

        // Leaving the button before the release and arriving on it with a press from elsewhere
        // both count for nothing, and so does a tap once the button is disabled. The count stays
        // at one.
        ui.Drag(Middle, Vector2.Zero);
        ui.Drag(Vector2.Zero, Middle);
        button.Interactable = false;
        ui.Tap("Child");
        Assert.Equal(1, clicks);
    });

    [Fact]
    public Task A_press_that_misses_the_interface_reaches_the_world() => Isolated.Run(() =>
    {
        var (ui, presses) = (new UiDriver(), 0);
        var curtain = Kit.Box().Fill().Blocking().Hidden();
        Kit.Canvas(0, curtain).Spawn();
        // Ten units in front of a camera at the origin, so a ray through the middle of the screen
        // meets it.
        var ball = new Node { LocalPosition = new(0, 0, 10) }.Spawn();
        ball.Add<Engine.Collision.SphereCollider>();
        ball.Add<PointerRelay>().Pressed += () => presses++;
        UiPointer.WorldCamera = new Node().Spawn().Add<Camera>();

        // The first drag starts on the ball and counts at the press, wherever it is released. The
        // second starts beside it, and the last press is caught by the curtain, which leaves one.
        ui.Drag(Middle, Vector2.Zero);
        ui.Drag(Vector2.Zero, Middle);
        curtain.SetActive(true);
        ui.Press(Middle);
        Assert.Equal(1, presses);
    });

    [Fact]
    public Task Hits_are_listed_from_the_top_and_a_tap_fails_on_what_a_player_could_not_reach() => Isolated.Run(() =>
    {
        Kit.Canvas(5, Target("Upper"), Target("Far").At(Anchor.Left, -500), Target("Off").Hidden()).Spawn();
        Kit.Canvas(
            0,
            Target("Lower").Holding(Target("Mirrored").Scaled(-1)),
            Kit.Box(Target("Clipped").At(Anchor.Center, 0, -200)).At(Anchor.Center, 0, 200).With(new ClipMask()),
            Kit.Box(Target("Ghost")).With(new FadeGroup { TakesPointer = false })).Spawn();

        List<Node> hits = [];
        UiPointer.RaycastAll(Middle, hits);
        // The canvas with the higher order comes first, then a child before its parent. Mirroring
        // does not take a widget out of the hits, but a mask and a fade group that refuses the
        // pointer do.
        Assert.Equal(["Upper", "Mirrored", "Lower"], hits.Select(hit => hit.Name));

        foreach (var (name, reason) in new[] { ("Lower", "covered by Canvas/Upper"), ("Far", "off screen"), ("Off", "No widget") })
        {
            Assert.Contains(reason, Assert.Throws<InvalidOperationException>(() => new UiDriver().Tap(name)).Message);
        }

        static Box Target(string name) => Kit.Box().Named(name).Blocking();
    });

    [Fact]
    public Task A_drag_from_a_button_scrolls_without_clicking_glides_on_and_springs_back_from_the_end() => Isolated.Run(() =>
    {
        var (ui, clicked) = (new UiDriver(), new List<int>());
        var view = List(clicked.Add);
        Kit.Canvas(0, view).Spawn();
        Frames.Step();
        // Position 1 is the top of the list and 0 its end.
        Assert.Equal(1, view.VerticalPosition);

        ui.Drag("Item1", new(0, 120));
        var released = view.VerticalPosition;
        Frames.Pass(3);
        Assert.Empty(clicked);
        // The list goes on moving after the release by at least 0.02, yet stops before the end.
        // The drag began on a button and must not click it.
        Assert.InRange(view.VerticalPosition, 0.1f, released - 0.02f);

        // Pulling down by 900 at the top drags the list past its limit, so the position exceeds 1
        // until it springs back.
        ui.Drag(Middle, Middle - new Vector2(0, 900));
        Assert.True(view.VerticalPosition > 1);
        Frames.Pass(1);
        Assert.Equal(1, view.VerticalPosition, 0.0001f);

        ui.Wheel(Middle, -1);
        Assert.True(view.VerticalPosition < 1);
        ui.ScrollTo("Item19");
        ui.Tap("Item19");
        Assert.Equal([19], clicked);
    });

    [Fact]
    public Task Nested_views_share_drags_by_direction() => Isolated.Run(() =>
    {
        var (ui, inner) = (new UiDriver(), List(_ => { }));
        var outer = Kit.Scroll(Axis.Horizontal, Kit.Row(inner, Kit.Space(400))).Size(400, 400);
        Kit.Canvas(0, outer).Spawn();

        // Mostly sideways, so the outer view takes the whole drag and the inner one stays at its
        // top, despite the 20 units upwards.
        ui.Drag(Middle, Middle + new Vector2(-100, 20));
        Assert.Equal((true, 1), (outer.HorizontalPosition > 0, inner.VerticalPosition));

        outer.HorizontalPosition = 0;
        // Now mostly upwards: the inner view moves and the outer one stays at 0.
        ui.Drag(Middle, Middle + new Vector2(-20, 100));
        Assert.Equal((0, true), (outer.HorizontalPosition, inner.VerticalPosition < 1));
    });

    [Fact]
    public Task Controls_report_what_the_player_chose() => Isolated.Run(() =>
    {
        var (ui, heard) = (new UiDriver(), new List<object>());
        Kit.Canvas(0, Kit.Column(
            Kit.Switch(on => heard.Add(on)),
            Kit.Slider(value => heard.Add(value)).Set(slider => (slider.Max, slider.WholeNumbers) = (2, true)),
            Kit.Tabs(tab => heard.Add($"tab {tab}"), "A", "B"),
            Kit.Input(characterLimit: 5).Set(input => input.EditEnded += heard.Add),
            Kit.Dropdown(option => heard.Add($"option {option}")).Set(list => list.SetOptions(["A", "B", "C"]))).At(Anchor.Bottom)).Spawn();

        ui.Tap("Toggle");
        ui.Drag("Slider", new(900, 0));
        // The first tab is already chosen, so tapping it reports nothing.
        ui.Tap("Tab0");
        ui.Tap("Tab1");
        ui.Tap("TextInput");
        // Five of the six letters fit the limit. The caret then moves one to the left, and
        // Backspace removes the fourth letter, not the last. The text is reported when the tap on
        // the dropdown ends the editing.
        ui.Type("Шквалы");
        ui.PressKey(Key.Left);
        ui.PressKey(Key.Backspace);
        ui.Tap("Dropdown");
        ui.Tap("Option2");

        Assert.Equal([true, 1f, 2f, "tab 1", "Шквл", "option 2"], heard);
        Assert.False(ui.IsShown("Option2") || Input.WantsText);
    });

    /// <summary>
    /// Twenty buttons are far more than a view of 400 units shows, so there is something to scroll.
    /// Their names let a test reach one by its index.
    /// </summary>
    private static ScrollView List(Action<int> clicked) => Kit.Scroll(
        Axis.Vertical,
        Kit.Column([.. Enumerable.Range(0, 20).Select(i => Kit.Button("", ButtonStyle.Secondary, () => clicked(i)).Named($"Item{i}"))])).Size(400, 400);
}
