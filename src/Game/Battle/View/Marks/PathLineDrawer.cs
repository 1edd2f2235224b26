namespace GaleFront.Game.Battle.View.Marks;

/// <summary>A route as a smooth line on the ground. It follows its unit and its end markers without being told.</summary>
public sealed class PathLineDrawer : Component
{
    private const float SelectedRadius = 0.06f;
    private const float DeselectedRadius = 0.04f;
    private const float LongestLeadIn = 0.5f;
    private const float WidthPerRadius = 5.5f;
    private const int detailLevel = 7;

    /// <summary>The coloured core is half of the band; its dark edges keep it clear on any ground, and fade out so that they need no multisampling.</summary>
    private static readonly Texture Casing = BuiltInTextures.Paint(1, 32, uv =>
    {
        var fromMiddle = MathF.Abs(uv.Y - 0.5f) * 2;
        return Color.Lerp(Color.White, Theme.Ink, Maths.InverseLerp(0.25f, 0.7f, fromMiddle)).WithAlpha(Maths.InverseLerp(1, 0.4f, fromMiddle));
    });

    private readonly List<Vector3> middlePoints = [];
    private List<Vector3>? pathPoints;
    private Marker unit;
    private Marker firstPointForLineRenderer;
    private Marker lastPointForLineRenderer;

    public required LineRenderer lineRenderer { get; init; }

    /// <summary>A path of one point is drawn only while the unit's squared distance from it is above this.</summary>
    public float drawDelay { get; init; }

    public float currentRaise { get; set; }

    public static PathLineDrawer Build()
    {
        var node = new Node("PathLine");
        var line = node.Add(new LineRenderer { LiesFlat = true, SortingOrder = GroundOrder.Path, Texture = Casing });
        return node.Add(new PathLineDrawer { lineRenderer = line });
    }

    public void Init()
    {
        lineRenderer.Width = WidthPerRadius * SelectedRadius;
        SetLineColor(Color.White);
    }

    public void DrawPath(List<Vector3> path, Node unit, Node firstPoint, Node lastPoint, bool selectedPath) =>
        Draw(path, new Marker(unit), new Marker(firstPoint), new Marker(lastPoint), selectedPath ? SelectedRadius : DeselectedRadius);

    public void DrawPath(List<Vector3> path, Vector3 unit, Vector3 firstPoint, Vector3 lastPoint) =>
        Draw(path, new Marker(null, unit), new Marker(null, firstPoint), new Marker(null, lastPoint), SelectedRadius);

    /// <summary>Stops drawing. The path is its owner's list, so it is let go and not emptied.</summary>
    public void Reset()
    {
        pathPoints = null;
        lineRenderer.Points.Clear();
    }

    public void SetLineColor(Color colour) => lineRenderer.Color = colour;

    public void SetCurrentRaise(float raise) => currentRaise = raise;

    protected override void LateUpdate()
    {
        if (pathPoints is null)
        {
            return;
        }

        lineRenderer.Points.Clear();
        if (pathPoints.Count > 1 && middlePoints.Count > 0)
        {
            DrawCurves(pathPoints);
        }
        else if (pathPoints.Count == 1 && Vector2.DistanceSquared(unit.Position.XZ(), pathPoints[0].XZ()) > drawDelay)
        {
            lineRenderer.SetEnds(Raised(firstPointForLineRenderer), Raised(lastPointForLineRenderer));
        }
    }

    private void Draw(List<Vector3> path, Marker owner, Marker first, Marker last, float radius)
    {
        if (path.Count == 0)
        {
            return;
        }

        lineRenderer.Width = WidthPerRadius * radius;
        (pathPoints, unit, firstPointForLineRenderer, lastPointForLineRenderer) = (path, owner, first, last);
        middlePoints.Clear();
        for (var i = 0; i < path.Count; i++)
        {
            path[i] = path[i] with { Y = currentRaise };
            if (i > 0)
            {
                middlePoints.Add((path[i - 1] + path[i]) / 2);
            }
        }
    }

    private void DrawCurves(List<Vector3> points)
    {
        // The line leaves the start marker straight on from the unit, then rounds each corner between two midpoints.
        var (start, join) = (Raised(firstPointForLineRenderer), middlePoints[0]);
        var leadIn = MathF.Min(Vector3.Distance(start, join) / 4, LongestLeadIn);
        var straightOn = (start - Raised(unit)).Normalized();
        lineRenderer.AddCurve(start, start + straightOn * leadIn, join + (points[0] - join).Normalized() * (2 * leadIn), join, detailLevel);

        for (var i = 1; i < Math.Min(middlePoints.Count, points.Count); i++)
        {
            lineRenderer.AddCurve(middlePoints[i - 1], (points[i] + middlePoints[i - 1]) / 2, points[i], middlePoints[i], detailLevel);
        }

        lineRenderer.Points.Add(Raised(lastPointForLineRenderer));
    }

    private Vector3 Raised(Marker marker) => marker.Position with { Y = currentRaise };

    /// <summary>A node that may move, or a point that does not.</summary>
    private readonly record struct Marker(Node? Node, Vector3 Point = default)
    {
        public Vector3 Position => Node?.Position ?? Point;
    }
}
