namespace GaleFront.Engine.UI.Layout;

/// <summary>Lays out what has changed, once a frame before it is drawn.</summary>
public static class Layouts
{
    private static readonly Queue<RectNode> Pending = [];

    static Layouts() => App.On(FramePhase.BeforeDraw, Flush);

    /// <summary>Brings all sizes and places up to date now, for code that reads them right after a change.</summary>
    public static void Flush()
    {
        while (Pending.TryDequeue(out var node))
        {
            node.AwaitsLayout = false;

            // A node that has joined a group since is laid out with that group.
            if (!node.IsDestroyed && !IsInGroup(node))
            {
                Arrange(node, Axis.Horizontal);
                Arrange(node, Axis.Vertical);
            }
        }
    }

    internal static void Invalidate(RectNode? node)
    {
        if (node is null)
        {
            return;
        }

        while (IsInGroup(node))
        {
            node = (RectNode)node.Parent!;
        }

        if (!node.AwaitsLayout && (node.WidthSizing == Sizing.Hug || node.HeightSizing == Sizing.Hug || node.Get<LayoutGroup>() is not null))
        {
            node.AwaitsLayout = true;
            Pending.Enqueue(node);
        }
    }

    /// <summary>The length that the node would like.</summary>
    internal static float Measure(RectNode node, Axis axis) => (node.SizingOf(axis), node.Get<IMeasurable>()) switch
    {
        (not Sizing.Fixed, { } content) => content.Measure(axis),
        (Sizing.Grow, _) => 0,
        _ => node.Size[(int)axis],
    };

    private static bool IsInGroup(RectNode node) => !node.IgnoresLayout && node.Parent is RectNode parent && parent.Get<LayoutGroup>() is { Enabled: true };

    private static void Arrange(RectNode root, Axis axis)
    {
        if (root.SizingOf(axis) == Sizing.Hug)
        {
            root.Drive(axis, Measure(root, axis));
        }

        root.Get<LayoutGroup>()?.ArrangeTree(axis);
    }
}
