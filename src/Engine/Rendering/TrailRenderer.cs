using System.Runtime.InteropServices;

namespace GaleFront.Engine.Rendering;

/// <summary>A band along the way that its node has just come. Its start is at the node.</summary>
public sealed class TrailRenderer : Ribbon
{
    private const float MinPointDistance = 0.1f;

    // Newest first. The first point rides on the node; the others stay where they were dropped.
    private readonly List<Vector3> points = [];
    private readonly List<float> ages = [];

    /// <summary>Seconds for which a point of the trail stays.</summary>
    public float Lifetime { get; set; } = 0.3f;

    /// <summary>Forgets the way so far; call it after putting the node somewhere else.</summary>
    public void Clear()
    {
        points.Clear();
        ages.Clear();
    }

    protected internal override void Submit(CameraPass pass) => Submit(pass, CollectionsMarshal.AsSpan(points));

    protected override void WhenDisabled()
    {
        base.WhenDisabled();
        Clear();
    }

    protected override void LateUpdate()
    {
        foreach (ref var age in CollectionsMarshal.AsSpan(ages))
        {
            age += Clock.DeltaTime;
        }

        if (points.Count < 2 || Vector3.Distance(points[0], points[1]) >= MinPointDistance)
        {
            points.Insert(0, default);
            ages.Insert(0, 0);
        }

        (points[0], ages[0]) = (Node.Position, 0);
        while (points.Count > 1 && ages[^2] >= Lifetime)
        {
            points.RemoveAt(points.Count - 1);
            ages.RemoveAt(ages.Count - 1);
        }

        // Draw the tail in smoothly instead of dropping a whole piece at a time.
        if (ages[^1] > Lifetime)
        {
            points[^1] = Vector3.Lerp(points[^1], points[^2], (ages[^1] - Lifetime) / (ages[^1] - ages[^2]));
            ages[^1] = Lifetime;
        }
    }
}
