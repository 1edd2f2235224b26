namespace GaleFront.Game.Battle.View.Bars;

/// <summary>What the bars and signs over units are made of.</summary>
public static class BarParts
{
    /// <summary>The inside of a health strip.</summary>
    public static readonly Vector2 StripSize = new(33, 10);

    public static readonly Vector2 StripPlace = new(3, 0);

    private static readonly Vector2 Frame = new(4);
    private static readonly Color Ink = Color.Hex("#10161F");
    private static readonly TextMaterial Outlined = new() { Outline = Ink, OutlineWidth = 0.1f };

    /// <summary>A point of the canvas, counted from its lower left corner.</summary>
    public static RectNode Root(string name) => new(name) { AnchorMin = Vector2.Zero, AnchorMax = Vector2.Zero, Size = Vector2.Zero };

    public static RectNode AddRect(this Node parent, string name, Vector2 size = default, Vector2 place = default) =>
        parent.AddChild(new RectNode(name) { Size = size, AnchoredPosition = place });

    public static Image AddPicture(this Node parent, string? picture, Vector2 size, Vector2 place = default) =>
        parent.AddRect(picture ?? "Picture", size, place).Add(new Image { Sprite = picture is null ? null : Pictures.Get(picture) });

    public static Image AddStripFrame(this Node parent) => parent.AddPicture("bar_frame", StripSize + Frame, StripPlace);

    public static Label AddText(this Node parent, float fontSize, Vector2 size, Vector2 place = default) =>
        parent.AddRect("Text", size, place).Add(new Label { FontSize = fontSize, Weight = FontWeight.Black, Material = Outlined });

    /// <summary>Where the lines across a strip go, from 0 to 1. A sturdier unit has more of them.</summary>
    public static IEnumerable<float> SeparateLines(float maxHealth)
    {
        var segments = MathF.Pow(maxHealth, 0.2f) * 1.4f;
        for (var i = 1; i < segments; i++)
        {
            yield return i / segments;
        }
    }
}
