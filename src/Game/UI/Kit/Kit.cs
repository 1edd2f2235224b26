namespace GaleFront.Game.UI;

/// <summary>Builds the widgets of which every screen is made. Each call gives a detached tree; <see cref="Fluent"/> sizes and places it.</summary>
public static partial class Kit
{
    /// <summary>The component on a new rectangle of its own, with these children.</summary>
    public static T Widget<T>(T component, params ReadOnlySpan<Component> children) where T : Component =>
        new RectNode(component.GetType().Name).Add(component).Holding(children);

    /// <summary>A new <typeparamref name="T"/> on a rectangle of its own, with children that may fill its fields.</summary>
    public static T Widget<T>(Func<T, Component[]> content) where T : Component, new()
    {
        var widget = Widget(new T());
        return widget.Holding(content(widget));
    }

    /// <summary>A layer that covers the screen and is at least 1920 by 1080 units.</summary>
    public static Canvas Canvas(int sortingOrder, params ReadOnlySpan<Component> children) =>
        Widget(new Canvas { SortingOrder = sortingOrder }, children).With(new CanvasScaler());

    /// <summary>Widgets standing in the world and turned to the camera, with 100 canvas units to the given world size.</summary>
    public static Canvas WorldCanvas(float worldSize, params ReadOnlySpan<Component> children) =>
        Widget(new Canvas { InWorld = true, FacesCamera = true }, children).Scaled(worldSize / 100);

    /// <summary>Its children keep their own anchors, and lie in its middle unless placed.</summary>
    public static Box Box(params ReadOnlySpan<Component> children) => Widget(new Box(), children);

    public static LinearLayout Row(params ReadOnlySpan<Component> children) => Line(Axis.Horizontal, children);

    public static LinearLayout Column(params ReadOnlySpan<Component> children) => Line(Axis.Vertical, children);

    /// <param name="columns">0 for as many as fit the width that it is given.</param>
    public static GridLayout Grid(int columns, float cellWidth, float cellHeight, params ReadOnlySpan<Component> children)
    {
        var grid = new GridLayout { Columns = columns, CellSize = new(cellWidth, cellHeight), Spacing = Theme.Gap, Alignment = Anchor.Top };
        Widget(grid, children).Hug();
        return columns > 0 ? grid : grid.GrowWidth();
    }

    /// <summary>Takes the room that is left in a row or column.</summary>
    public static Box Spacer() => Box().Grow();

    public static Box Space(float length) => Box().Size(length, length);

    /// <summary>Shows a column that scrolls up and down, or a row sideways. A grid scrolls the way it grows.</summary>
    public static ScrollView Scroll(Axis axis, Component content) => Scroll(new ScrollView(), axis, content);

    /// <inheritdoc cref="Scroll(Axis, Component)"/>
    public static T Scroll<T>(T view, Axis axis, Component content) where T : ScrollView
    {
        (view.Content, view.Vertical, view.Horizontal) = (content.RectNode, axis == Axis.Vertical, axis == Axis.Horizontal);
        content.Along(view.Vertical ? Anchor.Top : Anchor.Left);
        return Widget(view, content).With(new HitArea()).With(new ClipMask()).Grow();
    }

    private static LinearLayout Line(Axis axis, ReadOnlySpan<Component> children) =>
        Widget(new LinearLayout(axis) { Spacing = Theme.Gap }, children).Hug();
}
