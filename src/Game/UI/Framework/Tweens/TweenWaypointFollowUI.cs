/*
 * Turns the tween's factor into a point on a line through waypoints. MeasurePath converts the
 * distances between them into shares of the whole length, and OnUpdate finds the segment whose
 * shares enclose the factor and interpolates inside it. Long segments thus take more of the factor
 * than short ones.
 */
namespace GaleFront.Game.UI.Framework.Tweens;

/// <summary>Moves a widget along a path at an even speed.</summary>
public sealed class TweenWaypointFollowUI : Tween
{
    private const float DegreesPerRadian = 180 / 3.14f;

    public List<Vector2> Waypoints = [];

    /// <summary>The share of the path's length at which each waypoint lies.</summary>
    public List<float> WayParts = [];

    /// <summary>Points the widget's top along the way.</summary>
    public bool RotateToTarget;

    /// <summary>A path of fewer than two points is ignored.</summary>
    public List<Vector2>? path
    {
        get => Waypoints;
        set
        {
            if (value is not { Count: >= 2 })
            {
                return;
            }

            Waypoints = value;
            MeasurePath();
        }
    }

    public void AddNewWaypointPosition() => Waypoints.Add(this.RectNode.AnchoredPosition);

    public void AddMirroredWaypoints()
    {
        // Points (-3, 0) and (-1, 2) are followed by (1, 2) and (3, 0), so the path goes on as its
        // own mirror image.
        Waypoints.AddRange([.. Enumerable.Reverse(Waypoints).Select(point => point with { X = -point.X })]);
        MeasurePath();
    }

    protected override void OnUpdate(float factor, bool isFinished)
    {
        if (factor < 0 || Waypoints.Count < 2)
        {
            return;
        }

        // AddNewWaypointPosition doesn't measure, so a differing count shows that the shares are
        // out of date.
        if (WayParts.Count != Waypoints.Count)
        {
            MeasurePath();
        }

        var segment = 0;
        // The bound keeps segment + 1 a valid index at factor 1. With shares 0, 0.25 and 1, a
        // factor of 0.5 picks segment 1, a third of the way along.
        while (segment < Waypoints.Count - 2 && factor >= WayParts[segment + 1])
        {
            segment++;
        }

        var (start, end) = (Waypoints[segment], Waypoints[segment + 1]);
        this.RectNode.AnchoredPosition = Maths.Lerp(start, end, Maths.InverseLerp(WayParts[segment], WayParts[segment + 1], factor));
        if (RotateToTarget)
        {
            // Atan2 gives 0 for a heading to the right, while an unrotated top points up, hence
            // the quarter turn back.
            Node.EulerAngles = new Vector3(0, 0, MathF.Atan2(end.Y - start.Y, end.X - start.X) * DegreesPerRadian - 90);
        }
    }

    private void MeasurePath()
    {
        List<float> distances = [0];
        for (var i = 1; i < Waypoints.Count; i++)
        {
            distances.Add(distances[^1] + Vector2.Distance(Waypoints[i - 1], Waypoints[i]));
        }

        WayParts = distances.ConvertAll(distance => Maths.InverseLerp(0, distances[^1], distance));
    }
}
