/*
 * Lines up children along one direction and aligns each by itself across it. Measure adds up
 * lengths along the direction and takes the largest across it. Arrange runs once per axis:
 * ArrangeAlong shares out the room between the children, while ArrangeAcross gives each child the
 * whole of it.
 */
namespace GaleFront.Engine.UI.Layout;

/// <summary>A row from left to right, or a column from top to bottom.</summary>
public sealed class LinearLayout(Axis direction) : LayoutGroup
{
    protected override float Measure(Axis axis, List<RectNode> children)
    {
        var (sum, largest) = (Gaps(children.Count), 0f);
        foreach (var child in children)
        {
            var size = Layouts.Measure(child, axis);
            (sum, largest) = (sum + size, MathF.Max(largest, size));
        }

        return axis == direction ? sum : largest;
    }

    protected override void Arrange(Axis axis, List<RectNode> children, float room)
    {
        if (axis == direction)
        {
            ArrangeAlong(children, room);
        }
        else
        {
            ArrangeAcross(axis, children, room);
        }
    }

    private void ArrangeAlong(List<RectNode> children, float room)
    {
        var (spare, hugged, growers) = (room - Gaps(children.Count), 0f, 0);
        foreach (var child in children)
        {
            var sizing = child.SizingOf(direction);
            // A growing child counts as 0 here even if its content has a size, since it lives on
            // what the others leave.
            var size = sizing == Sizing.Grow ? 0 : Layouts.Measure(child, direction);
            spare -= size;
            hugged += sizing == Sizing.Hug ? size : 0;
            growers += sizing == Sizing.Grow ? 1 : 0;
        }

        // Only hugging children shrink, in proportion: two of 60 in a room of 100 without gaps
        // leave spare at -20, so squeeze is 1 - 20 / 120 and each gets 50.
        var squeeze = spare < 0 && hugged > 0 ? MathF.Max(1 + spare / hugged, 0) : 1;
        var share = growers > 0 ? MathF.Max(spare, 0) / growers : 0;
        // What squeezing wins back and growers take is settled first; only the remainder is left
        // to the alignment.
        var pen = Start(direction, spare + hugged * (1 - squeeze) - share * growers);
        foreach (var child in children)
        {
            var size = child.SizingOf(direction) switch
            {
                Sizing.Grow => share,
                Sizing.Hug => Layouts.Measure(child, direction) * squeeze,
                _ => child.Size[(int)direction],
            };
            child.Drive(direction, pen, size);
            pen += size + Spacing;
        }
    }

    private void ArrangeAcross(Axis axis, List<RectNode> children, float room)
    {
        foreach (var child in children)
        {
            // Hugging stops at the room, but a fixed size may exceed it and then overhangs
            // according to the alignment.
            var size = child.SizingOf(axis) switch
            {
                Sizing.Grow => room,
                Sizing.Hug => MathF.Min(Layouts.Measure(child, axis), room),
                _ => child.Size[(int)axis],
            };
            child.Drive(axis, Start(axis, room - size), size);
        }
    }
}
