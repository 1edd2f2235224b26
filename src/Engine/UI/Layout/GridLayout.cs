/*
 * Gives its children equal cells of CellSize, whatever their own sizing asks for. Shape turns the
 * child count into columns and rows. Measure makes a length of them and Arrange places the
 * children by them, so both agree.
 */
namespace GaleFront.Engine.UI.Layout;

/// <summary>Cells of one size, filled row by row; with a count of <see cref="Rows"/>, column by column.</summary>
public sealed class GridLayout : LayoutGroup
{
    public Vector2 CellSize { get; set => SetLayoutValue(ref field, value); } = new(100);

    /// <summary>0 for as many as fit.</summary>
    public int Columns { get; set => SetLayoutValue(ref field, value); }

    /// <summary>For a grid that grows sideways; 0 otherwise.</summary>
    public int Rows { get; set => SetLayoutValue(ref field, value); }

    protected override float Measure(Axis axis, List<RectNode> children)
    {
        var (columns, rows) = Shape(children.Count);
        var count = axis == Axis.Horizontal ? columns : rows;
        return count * CellSize[(int)axis] + Gaps(count);
    }

    protected override void Arrange(Axis axis, List<RectNode> children, float room)
    {
        var (columns, rows) = Shape(children.Count);
        // Both lengths leave out the padding, which Start adds.
        var start = Start(axis, room - Measure(axis, children));
        var size = CellSize[(int)axis];
        for (var i = 0; i < children.Count; i++)
        {
            var (column, row) = Rows > 0 ? (i / rows, i % rows) : (i % columns, i / columns);
            children[i].Drive(axis, start + (axis == Axis.Horizontal ? column : row) * (size + Spacing), size);
        }
    }

    /// <summary>
    /// Rows wins over Columns when both are set. Divisions round up, so 7 children in 3 columns
    /// take 3 rows.
    /// </summary>
    private (int Columns, int Rows) Shape(int count)
    {
        if (Rows > 0)
        {
            return ((count + Rows - 1) / Rows, Rows);
        }

        // The last cell needs no gap after it, hence the added Spacing; 0.01 absorbs rounding.
        // Three cells of 100 with gaps of 10 fit in 320: 330.01 / 110 gives 3.
        var fitting = (int)((RectNode.Width - Padding.Total(Axis.Horizontal) + Spacing + 0.01f) / (CellSize.X + Spacing));
        var columns = Columns > 0 ? Columns : Math.Max(fitting, 1);
        return (columns, (count + columns - 1) / columns);
    }
}
