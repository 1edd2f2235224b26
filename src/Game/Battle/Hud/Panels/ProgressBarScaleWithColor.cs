namespace GaleFront.Game.Battle.Hud.Panels;

/// <summary>A bar that shows its value by its width, and can be coloured together with its trimmings.</summary>
public sealed class ProgressBarScaleWithColor : Component
{
    public required RectNode barImageRect { get; init; }

    public float barEmptyLength { get; init; }

    public required float barFullLength { get; init; }

    public List<Image> imagesToChangeColor { get; init; } = [];

    public void SetColor(Color colour) => imagesToChangeColor.ForEach(image => image.Color = colour);

    public void SetValue(float value) => barImageRect.Width = Maths.Lerp(barEmptyLength, barFullLength, value);
}
