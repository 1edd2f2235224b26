namespace GaleFront.Engine.UI.Layout;

/// <summary>Places the active children of its node. Disabled, it leaves them where they are.</summary>
public abstract class LayoutGroup : UiComponent, IMeasurable
{
    private readonly List<RectNode> items = [];

    public Insets Padding { get; set => SetLayoutValue(ref field, value); }

    public float Spacing { get; set => SetLayoutValue(ref field, value); }

    /// <summary>Where the children gather when there is room to spare.</summary>
    public Anchor Alignment { get; set => SetLayoutValue(ref field, value); } = Anchor.Center;

    public float Measure(Axis axis) => Measure(axis, CollectItems()) + Padding.Total(axis);

    internal void ArrangeTree(Axis axis)
    {
        if (!Enabled)
        {
            return;
        }

        Arrange(axis, CollectItems(), RectNode.Size[(int)axis] - Padding.Total(axis));
        foreach (var item in items)
        {
            item.Get<LayoutGroup>()?.ArrangeTree(axis);
        }
    }

    protected abstract float Measure(Axis axis, List<RectNode> children);

    protected abstract void Arrange(Axis axis, List<RectNode> children, float room);

    /// <summary>The distance from the left or top edge at which something starts that leaves this much room.</summary>
    protected float Start(Axis axis, float spare) => Padding.Start(axis) + spare * (axis == Axis.Horizontal ? Alignment.Point.X : 1 - Alignment.Point.Y);

    protected float Gaps(int count) => Math.Max(count - 1, 0) * Spacing;

    protected override void WhenEnabled() => Layouts.Invalidate(RectNode);

    private List<RectNode> CollectItems()
    {
        items.Clear();
        for (var i = 0; i < Node.Children.Count; i++)
        {
            if (Node.Children[i] is RectNode { ActiveSelf: true, IgnoresLayout: false } child)
            {
                items.Add(child);
            }
        }

        return items;
    }
}
