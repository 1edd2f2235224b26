using GaleFront.Game.UI.Framework.Windows;

namespace GaleFront.Game.UI.Progress.Chests.Hints;

/// <summary>A framed column with an arrow, which stands over or under a point and never leaves its parent.</summary>
public sealed class Bubble : Component
{
    private const float horizontalOffset = 24;
    private const float ArrowHeight = 32;

    /// <summary>How far the arrow keeps from the corners.</summary>
    private const float ArrowInset = 56;

    /// <summary>How far the arrow reaches into the frame, to hide the edge there.</summary>
    private const float ArrowOverlap = 6;

    private RectNode arrowRect = null!;

    /// <summary>A press of this frame missed the bubble.</summary>
    public bool PressedOutside => Input.PointerPressed && !this.RectNode.Contains(Input.PointerPosition);

    private RectNode Area => (RectNode)Node.Parent!;

    public static Bubble Build(float width, params ReadOnlySpan<Component> rows)
    {
        var bubble = Kit.Column(rows).Width(width).Pad(24).On(PanelStyle.Accent).At(Anchor.BottomLeft).Tagged(Canvases.OverMapTag).Appearing(0.8f).As(new Bubble());
        return bubble.Holding(Kit.Image("chest_bubble_arrow").Size(64, ArrowHeight).At(Anchor.Bottom).Pivot(Anchor.Top).Into(out bubble.arrowRect));
    }

    /// <summary>A screen point in the units of <see cref="PointAt"/>.</summary>
    public Vector2 FromScreen(Vector3 pixels) => Area.ToLocal(pixels.XY()) - Area.Rect.Min;

    /// <param name="point">In canvas units from the bottom left.</param>
    /// <param name="verticalOffset">From the point to the bubble's nearer edge.</param>
    public void PointAt(Vector2 point, float verticalOffset, bool preferBelow = false)
    {
        Layouts.Flush();
        var (body, area) = (this.RectNode, Area.Size);
        var needed = verticalOffset + body.Height;
        var below = preferBelow ? point.Y > needed : point.Y > area.Y - needed;
        var half = body.Width / 2 + horizontalOffset;
        var x = MathF.Max(half, MathF.Min(point.X, area.X - half));
        var y = below ? MathF.Max(point.Y - verticalOffset, body.Height) : MathF.Min(point.Y + verticalOffset, area.Y - body.Height);
        body.Pivot = arrowRect.AnchorMin = arrowRect.AnchorMax = new(0.5f, below ? 1 : 0);
        body.AnchoredPosition = new(x, y);

        var (arrowPositionClamp, upright) = (body.Width / 2 - ArrowInset, below ? -1 : 1);
        arrowRect.LocalScale = new(1, upright, 1);
        arrowRect.AnchoredPosition = new(Math.Clamp(point.X - x, -arrowPositionClamp, arrowPositionClamp), upright * ArrowOverlap);
    }
}
