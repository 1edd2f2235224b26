namespace GaleFront.Engine.UI;

/// <summary>
/// A rectangle of the interface, held by two anchors that are shares of its parent's rectangle. Under a screen canvas, world
/// positions are screen pixels.
/// </summary>
public sealed class RectNode(string name = "Rect") : Node(name)
{
    private static readonly Vector2 Middle = new(0.5f);

    private Vector2 anchorMin = Middle;
    private Vector2 anchorMax = Middle;
    private Vector2 pivot = Middle;
    private Vector2 anchoredPosition;
    private Vector2 sizeDelta = new(100);
    private float depth;
    private Sizing widthSizing;
    private Sizing heightSizing;
    private bool ignoresLayout;

    public Vector2 AnchorMin
    {
        get => anchorMin;
        set => Reshape(ref anchorMin, value);
    }

    public Vector2 AnchorMax
    {
        get => anchorMax;
        set => Reshape(ref anchorMax, value);
    }

    /// <summary>The share of its own rectangle at which the node's origin lies, and about which it turns and scales.</summary>
    public Vector2 Pivot
    {
        get => pivot;
        set => Reshape(ref pivot, value);
    }

    /// <summary>The way from the anchors to the pivot.</summary>
    public Vector2 AnchoredPosition
    {
        get => anchoredPosition;
        set
        {
            anchoredPosition = value;
            InvalidatePose();
        }
    }

    /// <summary>The size beyond the span of the anchors: the whole size, when they lie together.</summary>
    public Vector2 SizeDelta
    {
        get => sizeDelta;
        set => Reshape(ref sizeDelta, value);
    }

    public Vector2 Size
    {
        get => AnchorSpan + sizeDelta;
        set => SizeDelta = value - AnchorSpan;
    }

    public float Width
    {
        get => Size.X;
        set => Size = Size with { X = value };
    }

    public float Height
    {
        get => Size.Y;
        set => Size = Size with { Y = value };
    }

    public Sizing WidthSizing
    {
        get => widthSizing;
        set => Relayout(ref widthSizing, value);
    }

    public Sizing HeightSizing
    {
        get => heightSizing;
        set => Relayout(ref heightSizing, value);
    }

    /// <summary>Keeps to its own anchors inside a row, column or grid.</summary>
    public bool IgnoresLayout
    {
        get => ignoresLayout;
        set => Relayout(ref ignoresLayout, value);
    }

    /// <summary>In the node's own space.</summary>
    public Rect Rect => new(-Size * pivot, Size);

    /// <summary>The upright box round the rectangle in world space: in pixels, under a screen canvas.</summary>
    public Rect WorldRect => Bounds(Rect, LocalToWorld);

    public override Vector3 LocalPosition
    {
        get => new(AnchorPoint + anchoredPosition, depth);
        set => (depth, AnchoredPosition) = (value.Z, value.XY() - AnchorPoint);
    }

    internal bool AwaitsLayout { get; set; }

    private Vector2 AnchorSpan => anchorMin != anchorMax && Parent is RectNode parent ? parent.Size * (anchorMax - anchorMin) : Vector2.Zero;

    private Vector2 AnchorPoint => Parent is RectNode parent ? parent.Size * (anchorMin + (anchorMax - anchorMin) * pivot - parent.pivot) : Vector2.Zero;

    public void SetOffsets(Vector2 min, Vector2 max)
    {
        SizeDelta = max - min;
        AnchoredPosition = min + sizeDelta * pivot;
    }

    /// <summary>A screen point in the node's own space.</summary>
    public Vector2 ToLocal(Vector2 screenPoint) => InverseTransformPoint(new Vector3(screenPoint, Position.Z)).XY();

    public bool Contains(Vector2 screenPoint) =>
        WorldRect.Contains(screenPoint) && WorldScale is { X: not 0, Y: not 0 } && Rect.Contains(ToLocal(screenPoint));

    internal static Rect Bounds(Rect rect, in Matrix4x4 matrix)
    {
        var center = Vector2.Transform(rect.Center, matrix);
        var size = Vector2.Abs(new Vector2(matrix.M11, matrix.M12) * rect.Width) + Vector2.Abs(new Vector2(matrix.M21, matrix.M22) * rect.Height);
        return new Rect(center - size / 2, size);
    }

    internal Sizing SizingOf(Axis axis) => axis == Axis.Horizontal ? widthSizing : heightSizing;

    /// <summary>Sets one side for the layout in progress, which needs no telling.</summary>
    internal void Drive(Axis axis, float size)
    {
        var delta = size - AnchorSpan[(int)axis];
        if (sizeDelta[(int)axis] == delta)
        {
            return;
        }

        sizeDelta[(int)axis] = delta;
        InvalidatePose();
        ResizeStretchedChildren();
    }

    /// <summary>Puts the rectangle at a distance from its parent's left or top edge.</summary>
    internal void Drive(Axis axis, float start, float size)
    {
        anchorMin = anchorMax = Vector2.UnitY;
        Drive(axis, size);
        anchoredPosition[(int)axis] = axis == Axis.Horizontal ? start + size * pivot.X : -start - size * (1 - pivot.Y);
        InvalidatePose();
    }

    protected override void WhenChildrenChanged()
    {
        if (Get<LayoutGroup>() is not null)
        {
            Layouts.Invalidate(this);
        }
    }

    protected override void WhenParentChanged() => Resized();

    private void Reshape(ref Vector2 field, Vector2 value)
    {
        if (field == value)
        {
            return;
        }

        field = value;
        InvalidatePose();
        Resized();
    }

    private void Relayout<T>(ref T field, T value)
    {
        field = value;
        Layouts.Invalidate(this);
        (Parent as RectNode)?.WhenChildrenChanged();
    }

    private void Resized()
    {
        Layouts.Invalidate(this);
        ResizeStretchedChildren();
    }

    private void ResizeStretchedChildren()
    {
        for (var i = 0; i < Children.Count; i++)
        {
            if (Children[i] is RectNode child && child.anchorMin != child.anchorMax)
            {
                child.Resized();
            }
        }
    }
}
