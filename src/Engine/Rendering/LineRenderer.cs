using System.Runtime.InteropServices;

namespace GaleFront.Engine.Rendering;

/// <summary>A line through <see cref="Points"/> of the world: a route, a beam, a road on a map.</summary>
public sealed class LineRenderer : Ribbon
{
    public List<Vector3> Points { get; } = [];

    public void SetEnds(Vector3 start, Vector3 end)
    {
        Points.Clear();
        Points.AddRange(start, end);
    }

    /// <summary>Continues the line with a cubic curve in straight pieces.</summary>
    public void AddCurve(Vector3 start, Vector3 startControl, Vector3 endControl, Vector3 end, int pieces)
    {
        for (var i = Points.Count > 0 && Points[^1] == start ? 1 : 0; i <= pieces; i++)
        {
            var t = (float)i / pieces;
            var s = 1 - t;
            Points.Add(s * s * s * start + 3 * s * s * t * startControl + 3 * s * t * t * endControl + t * t * t * end);
        }
    }

    protected internal override void Submit(CameraPass pass) => Submit(pass, CollectionsMarshal.AsSpan(Points));
}
