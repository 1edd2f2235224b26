namespace GaleFront.Engine.Rendering;

/// <summary>Outlines for a still picture: a swollen copy of the meshes, turned inside out, shows only where it sticks out behind them.</summary>
internal static class InkLines
{
    /// <summary>The copy stands this many line widths further from the eye, so that badges and faces are not scribbled over.</summary>
    private const float SetBack = 4;

    private static readonly Material Ink = new() { Name = "Ink", Lit = false, Hazy = false };

    /// <param name="width">In world units.</param>
    public static MeshRenderer Around(IEnumerable<MeshRenderer> renderers, Vector3 eye, float width, Color color)
    {
        var hull = new MeshBuilder { Color = color };
        foreach (var renderer in renderers)
        {
            if (renderer.Mesh?.Silhouette is not { } shape)
            {
                continue;
            }

            var points = Swollen([.. shape.Points.ToArray().Select(renderer.Node.TransformPoint)], shape.Indices, width)
                .Select(point => point + (point - eye).Normalized() * (width * SetBack)).ToArray();
            for (var i = 0; i < shape.Indices.Length; i += 3)
            {
                hull.Triangle(points[shape.Indices[i]], points[shape.Indices[i + 2]], points[shape.Indices[i + 1]]);
            }
        }

        return new Node("Ink").Add(new MeshRenderer { Mesh = hull.Build(), Material = Ink, CastShadows = false });
    }

    private static Vector3[] Swollen(Vector3[] points, ReadOnlySpan<int> indices, float width)
    {
        // Each face counts by its angle at the corner, so that how it was cut into triangles does not matter.
        var outwards = new Vector3[points.Length];
        for (var i = 0; i < indices.Length; i++)
        {
            var first = i - i % 3;
            var toNext = (points[indices[first + (i + 1) % 3]] - points[indices[i]]).Normalized();
            var toLast = (points[indices[first + (i + 2) % 3]] - points[indices[i]]).Normalized();
            outwards[indices[i]] += Vector3.Cross(toNext, toLast).Normalized() * MathF.Acos(Math.Clamp(Vector3.Dot(toNext, toLast), -1, 1));
        }

        return [.. points.Zip(outwards, (point, way) => point + way.Normalized() * width)];
    }
}
