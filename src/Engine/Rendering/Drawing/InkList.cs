using System.Runtime.InteropServices;

namespace GaleFront.Engine.Rendering.Drawing;

/// <summary>
/// The outlines of one view, as triangles in the world for a single draw call: the far side of each mesh, swollen across the line of
/// sight, shows only where it sticks out behind the mesh.
/// </summary>
public sealed class InkList
{
    /// <summary>The ink lies this many line widths further from the eye, so that faces and badges are not scribbled over.</summary>
    private const float SetBack = 4;

    /// <summary>In line widths. A smaller solid would be more line than colour.</summary>
    private const float SmallestSolid = 7.5f;

    /// <summary>In line widths: the ink clears the plates and marks that lie on the ground.</summary>
    private const float GroundClearance = 1.2f;

    /// <summary>The sine of the flattest line of sight along which the ink is drawn back out of the ground.</summary>
    private const float FlattestSight = 0.3f;

    private readonly List<Vector3> points = [];
    private readonly List<int> indices = [];
    private Vector3[] fromEye = [];
    private Viewpoint viewpoint;

    internal InkList()
    {
    }

    public InkPen Pen { get; internal set; } = InkPen.Field;

    public ReadOnlySpan<Vector3> Points => CollectionsMarshal.AsSpan(points);

    public ReadOnlySpan<int> Indices => CollectionsMarshal.AsSpan(indices);

    internal void Clear(in Viewpoint from)
    {
        viewpoint = from;
        Pen = InkPen.Field;
        points.Clear();
        indices.Clear();
    }

    internal void Add(Mesh mesh, in Matrix4x4 world, Vector3 center, bool mirrored)
    {
        var hull = mesh.InkHull;
        var viewHeight = viewpoint.SizeAt(Vector3.Distance(center, viewpoint.Position)).Y;
        var width = MathF.Min(Pen.Width * viewHeight, Pen.MostWorldWidth);
        var (cornerCount, indexCount) = hull.DownTo(SmallestSolid * width / world.X.AsVector3().Length());
        if (fromEye.Length < cornerCount)
        {
            fromEye = new Vector3[cornerCount * 2];
        }

        var first = points.Count;
        for (var i = 0; i < cornerCount; i++)
        {
            var point = Vector3.Transform(hull.Corners[i].Point, world);
            fromEye[i] = point - viewpoint.Position;
            points.Add(Swollen(point, Vector3.TransformNormal(hull.Corners[i].Outwards, world), Vector3.Normalize(fromEye[i]), width));
        }

        for (var i = 0; i < indexCount; i += 3)
        {
            var (a, b, c) = (hull.Indices[i], hull.Indices[i + 1], hull.Indices[i + 2]);
            var looksAway = Vector3.Dot(Vector3.Cross(fromEye[b] - fromEye[a], fromEye[c] - fromEye[a]), fromEye[a]) > 0;
            if (looksAway != mirrored)
            {
                indices.Add(first + a);
                indices.Add(first + b);
                indices.Add(first + c);
            }
        }
    }

    private Vector3 Swollen(Vector3 point, Vector3 outwards, Vector3 sight, float width)
    {
        var swollen = point + (outwards - sight * Vector3.Dot(outwards, sight)).Normalized() * width;

        // What has sunk into the ground takes its line with it.
        var room = point.Y < Pen.Ground - width ? float.MaxValue
            : (swollen.Y - Pen.Ground - GroundClearance * width) / MathF.Max(-sight.Y, FlattestSight);
        return swollen + sight * MathF.Min(SetBack * width, room);
    }
}
