namespace GaleFront.Game.Battle.View.Scenery;

/// <summary>A rule that strews props over the cells of a zone.</summary>
/// <param name="Count">To a cell; a fraction is the chance of one more.</param>
/// <param name="Reach">How far from the cell's middle they stand.</param>
/// <param name="Yaw">The range of their turn, in degrees.</param>
/// <param name="Tints">For the tinted faces; each prop takes a blend of two neighbours in the list.</param>
public sealed record Scatter(bool IsPlant, float Count, List<string> Models, float Reach, Vector2 Size, Vector2 Yaw, List<Color> Tints)
{
    public static Scatter Read(Outline line)
    {
        var words = line.Read();
        var rule = new Scatter(line.Keyword == "plant", words.Number(), [], 0.55f, Vector2.One, new Vector2(0, 360), []);
        while (words.HasMore)
        {
            switch (words.Word())
            {
                case "reach": rule = rule with { Reach = words.Number() }; break;
                case "size": rule = rule with { Size = words.Range() }; break;
                case "turn": rule = rule with { Yaw = words.Range() }; break;
                case ['#', ..] hex: rule.Tints.Add(Color.Hex(hex)); break;
                case var model: rule.Models.Add(model); break;
            }
        }

        return rule;
    }

    public Color PickTint(Random random)
    {
        if (Tints.Count == 0)
        {
            return Color.White;
        }

        var first = random.Next(Tints.Count);
        return Color.Lerp(Tints[first], Tints[Math.Min(first + 1, Tints.Count - 1)], random.NextSingle() / 2);
    }
}
