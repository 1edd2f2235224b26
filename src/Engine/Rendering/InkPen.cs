namespace GaleFront.Engine.Rendering;

/// <summary>What outlines are drawn with.</summary>
/// <param name="Width">In heights of the view.</param>
public sealed record InkPen(Color Color, float Width)
{
    /// <summary>The pen of every camera: bold in a close-up, and never so bold from afar that a soldier drowns in his line.</summary>
    public static InkPen Field { get; } = new(Color.Hex("#121923"), 0.0035f) { MostWorldWidth = 0.05f, Ground = 0 };

    public float MostWorldWidth { get; init; } = float.MaxValue;

    /// <summary>The height of a floor that must not swallow the line round what stands on it.</summary>
    public float Ground { get; init; } = float.NegativeInfinity;
}
