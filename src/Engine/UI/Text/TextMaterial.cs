namespace GaleFront.Engine.UI.Text;

/// <summary>How letters are finished: a tint, an outline and a drop shadow. Lengths are shares of the font size.</summary>
public sealed record TextMaterial
{
    public static TextMaterial Plain { get; } = new();

    public Color Face { get; init; } = Color.White;

    public Color Outline { get; init; } = Color.Black;

    public float OutlineWidth { get; init; }

    public Color Shadow { get; init; } = Color.Black;

    public float ShadowDrop { get; init; }
}
