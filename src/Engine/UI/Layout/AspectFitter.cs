/*
 * Derives one side of the rectangle from the other in late update: at a Ratio of 2, a width of 200
 * gives a height of 100. An unchanged result queues no layout.
 */
namespace GaleFront.Engine.UI.Layout;

public enum AspectMode
{
    WidthControlsHeight,
    HeightControlsWidth,
}

/// <summary>Keeps its rectangle in one shape.</summary>
public sealed class AspectFitter : UiComponent
{
    public AspectMode Mode { get; set; }

    /// <summary>Width over height.</summary>
    public float Ratio { get; set; } = 1;

    protected override void LateUpdate()
    {
        if (Mode == AspectMode.WidthControlsHeight)
        {
            RectNode.Height = RectNode.Width / Ratio;
        }
        else
        {
            RectNode.Width = RectNode.Height * Ratio;
        }
    }
}
