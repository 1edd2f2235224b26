namespace GaleFront.Game.UI;

public static partial class Fluent
{
    public static T Size<T>(this T widget, float width, float height) where T : Component => widget.Width(width).Height(height);

    public static T Width<T>(this T widget, float width) where T : Component =>
        widget.Shaped(rect => (rect.WidthSizing, rect.Width) = (Sizing.Fixed, width));

    public static T Height<T>(this T widget, float height) where T : Component =>
        widget.Shaped(rect => (rect.HeightSizing, rect.Height) = (Sizing.Fixed, height));

    /// <inheritdoc cref="Sizing.Grow"/>
    public static T Grow<T>(this T widget) where T : Component => widget.GrowWidth().GrowHeight();

    public static T GrowWidth<T>(this T widget) where T : Component => widget.Shaped(rect => rect.WidthSizing = Sizing.Grow);

    public static T GrowHeight<T>(this T widget) where T : Component => widget.Shaped(rect => rect.HeightSizing = Sizing.Grow);

    /// <inheritdoc cref="Sizing.Hug"/>
    public static T Hug<T>(this T widget) where T : Component => widget.HugWidth().HugHeight();

    public static T HugWidth<T>(this T widget) where T : Component => widget.Shaped(rect => rect.WidthSizing = Sizing.Hug);

    public static T HugHeight<T>(this T widget) where T : Component => widget.Shaped(rect => rect.HeightSizing = Sizing.Hug);

    /// <summary>Pins the widget to a place of its parent. The distances run inwards from an edge, and right and up from a middle.</summary>
    public static T At<T>(this T widget, Anchor anchor, float x = 0, float y = 0) where T : Component => widget.Shaped(rect =>
    {
        rect.IgnoresLayout = true;
        rect.AnchorMin = rect.AnchorMax = rect.Pivot = anchor.Point;
        rect.AnchoredPosition = new Vector2(anchor.Point.X == 1 ? -x : x, anchor.Point.Y == 1 ? -y : y);
    });

    /// <summary>Covers the parent, less the insets.</summary>
    public static T Fill<T>(this T widget, Insets insets = default) where T : Component => widget.Shaped(rect =>
    {
        (rect.IgnoresLayout, rect.WidthSizing, rect.HeightSizing) = (true, Sizing.Fixed, Sizing.Fixed);
        (rect.AnchorMin, rect.AnchorMax) = (Vector2.Zero, Vector2.One);
        rect.SetOffsets(new Vector2(insets.Left, insets.Bottom), -new Vector2(insets.Right, insets.Top));
    });

    /// <summary>Stretches the widget along an edge of its parent, or across its middle, and keeps its thickness.</summary>
    /// <param name="distance">From that edge.</param>
    /// <param name="margin">Left free at both ends.</param>
    public static T Along<T>(this T widget, Anchor edge, float distance = 0, float margin = 0) where T : Component
    {
        var upright = edge is Anchor.Left or Anchor.Right;
        var rect = (upright ? widget.At(edge, distance, 0).Height(0) : widget.At(edge, 0, distance).Width(0)).RectNode;
        var axis = upright ? 1 : 0;
        (rect.AnchorMin, rect.AnchorMax) = (rect.AnchorMin.WithElement(axis, 0), rect.AnchorMax.WithElement(axis, 1));
        rect.SizeDelta = rect.SizeDelta.WithElement(axis, -2 * margin);
        return widget;
    }

    /// <summary>The point of the widget that lies at its place, and about which it turns and scales.</summary>
    public static T Pivot<T>(this T widget, Anchor pivot) where T : Component => widget.Shaped(rect => rect.Pivot = pivot.Point);

    public static T Scaled<T>(this T widget, float scale) where T : Component => widget.Shaped(rect => rect.LocalScale = new Vector3(scale));

    /// <summary>Anticlockwise.</summary>
    public static T Rotated<T>(this T widget, float degrees) where T : Component => widget.Shaped(rect => rect.LocalEulerAngles = new Vector3(0, 0, degrees));

    /// <summary>The room inside the edges of a row, column or grid.</summary>
    public static T Pad<T>(this T group, Insets padding) where T : Component => group.Set(_ => group.Require<LayoutGroup>().Padding = padding);

    /// <summary>The room between the children of a row, column or grid.</summary>
    public static T Gap<T>(this T group, float spacing) where T : Component => group.Set(_ => group.Require<LayoutGroup>().Spacing = spacing);

    /// <summary>Where a label's text or a group's children gather.</summary>
    public static T Aligned<T>(this T widget, Anchor alignment) where T : Component
    {
        widget.Get<Label>()?.Alignment = alignment;
        widget.Get<LayoutGroup>()?.Alignment = alignment;
        return widget;
    }

    private static T Shaped<T>(this T widget, Action<RectNode> change) where T : Component
    {
        change(widget.RectNode);
        return widget;
    }
}
