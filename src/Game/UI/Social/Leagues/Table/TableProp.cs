namespace GaleFront.Game.UI.Social.Leagues.Table;

/// <summary>A model that stands on the war table.</summary>
/// <param name="Height">Null stands it on the ground, which is levelled for it.</param>
/// <param name="IsStill">It is baked into the scenery even if its model can move.</param>
public sealed record TableProp(string Model, Vector2 Point, float Yaw, float Size, Color Tint, float? Height = null, bool IsStill = false)
{
    private const float FacingTheViewer = 180;

    public static TableProp Read(Outline.Reader words)
    {
        var prop = new TableProp(words.Word(), words.Vector2(), FacingTheViewer, 1, Color.White);
        while (words.HasMore)
        {
            prop = words.Word() switch
            {
                "turn" => prop with { Yaw = words.Number() },
                "size" => prop with { Size = words.Number() },
                "height" => prop with { Height = words.Number() },
                "still" => prop with { IsStill = true },
                var word => prop with { Tint = Color.TryParse(word, out var tint) ? tint : throw words.Unknown(word) },
            };
        }

        return prop;
    }
}
