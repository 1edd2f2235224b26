namespace GaleFront.Game.UI.Social.Leagues.Table;

/// <summary>A line of changing thickness on the ground plan: a landmass, a river, a mountain range.</summary>
/// <param name="Knots">Each is an x, a z and a radius.</param>
public sealed record Stroke(Vector3[] Knots)
{
    /// <summary>A stroke of one knot is a disc.</summary>
    public IEnumerable<(Vector3 From, Vector3 To)> Legs => Knots.Length == 1 ? [(Knots[0], Knots[0])] : Knots.Zip(Knots.Skip(1));

    public static Stroke Read(Outline.Reader words)
    {
        List<Vector3> knots = [];
        while (words.Take("|") || words.HasMore)
        {
            knots.Add(words.Vector3());
        }

        return new Stroke([.. knots]);
    }
}
