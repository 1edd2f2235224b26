namespace GaleFront.Engine.UI.Layout;

/// <summary>Content with a size of its own, which a rectangle can hug.</summary>
public interface IMeasurable
{
    /// <summary>Widths are settled first, so a height may depend on the node's width.</summary>
    float Measure(Axis axis);
}
