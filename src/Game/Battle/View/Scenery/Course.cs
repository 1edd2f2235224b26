namespace GaleFront.Game.Battle.View.Scenery;

/// <summary>The winding line of a road or a river.</summary>
public sealed record Course(float Width, Vector2[] Points)
{
    private const int Smoothings = 3;

    /// <summary>Reads a width and the points to steer by, and rounds off the bends.</summary>
    public static Course Read(Outline.Reader words)
    {
        var width = words.Number();
        List<Vector2> points = [];
        while (words.Take("|") || words.HasMore)
        {
            points.Add(words.Vector2());
        }

        for (var i = 0; i < Smoothings; i++)
        {
            points = [points[0], .. points.Zip(points.Skip(1)).SelectMany(CutCorners), points[^1]];
        }

        return new Course(width, [.. points]);

        static Vector2[] CutCorners((Vector2 From, Vector2 To) leg) => [Vector2.Lerp(leg.From, leg.To, 0.25f), Vector2.Lerp(leg.From, leg.To, 0.75f)];
    }

    public bool Covers(Vector2 point, float margin)
    {
        for (var i = 1; i < Points.Length; i++)
        {
            var leg = Points[i] - Points[i - 1];
            var nearest = Maths.Lerp(Points[i - 1], Points[i], Vector2.Dot(point - Points[i - 1], leg) / leg.LengthSquared());
            if (Vector2.Distance(point, nearest) < Width / 2 + margin)
            {
                return true;
            }
        }

        return false;
    }

    /// <summary>The line that runs beside this one, to its left for a positive distance.</summary>
    public Vector2[] Beside(float distance) => [.. Points.Select((point, i) =>
    {
        var ahead = (Points[Math.Min(i + 1, Points.Length - 1)] - Points[Math.Max(i - 1, 0)]).Normalized();
        return point + new Vector2(-ahead.Y, ahead.X) * distance;
    })];
}
