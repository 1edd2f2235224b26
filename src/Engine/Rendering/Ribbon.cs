namespace GaleFront.Engine.Rendering;

/// <summary>A band through a row of points, whose width and colour change from start to end: what lines and trails have in common.</summary>
public abstract class Ribbon : Renderer
{
    // A sharp corner would otherwise grow a spike.
    private const float LongestMitre = 2;

    public float StartWidth { get; set; } = 0.1f;

    public float EndWidth { get; set; } = 0.1f;

    public float Width
    {
        get => StartWidth;
        set => StartWidth = EndWidth = value;
    }

    public Color StartColor { get; set; } = Color.White;

    public Color EndColor { get; set; } = Color.White;

    public Color Color
    {
        get => StartColor;
        set => StartColor = EndColor = value;
    }

    /// <summary>Runs along the band from left to right. Without it, or one on the material, the band is plain with smooth edges.</summary>
    public Texture? Texture { get; set; }

    /// <summary>The length after which the texture repeats; 0 stretches it once over the whole band.</summary>
    public float TileLength { get; set; }

    /// <summary>True lays the band flat, as a mark on the ground; false turns it towards the camera.</summary>
    public bool LiesFlat { get; set; }

    private protected void Submit(CameraPass pass, ReadOnlySpan<Vector3> points)
    {
        var length = 0f;
        for (var i = 1; i < points.Length; i++)
        {
            length += Vector3.Distance(points[i - 1], points[i]);
        }

        if (length <= 0)
        {
            return;
        }

        var style = (LiesFlat ? QuadStyle.Flat : QuadStyle.None) | (TileLength > 0 ? QuadStyle.Tiled : QuadStyle.None);
        pass.Quads.Begin(this, Texture ?? Material.Texture ?? BuiltInTextures.Band, Material.Blend, style);
        var travelled = 0f;
        var from = EdgeAt(pass, points, 0, travelled, length);
        for (var i = 1; i < points.Length; i++)
        {
            travelled += Vector3.Distance(points[i - 1], points[i]);
            var to = EdgeAt(pass, points, i, travelled, length);
            pass.Quads.Add(from.Right, from.Left, to.Left, to.Right);
            from = to;
        }
    }

    private (QuadCorner Left, QuadCorner Right) EdgeAt(CameraPass pass, ReadOnlySpan<Vector3> points, int index, float travelled, float length)
    {
        var point = points[index];
        var normal = LiesFlat ? Vector3.UnitY : pass.Position - point;
        var before = Across(points, index, -1, normal);
        var after = -Across(points, index, 1, normal);
        var across = before + after;
        if (before != Vector3.Zero && after != Vector3.Zero)
        {
            across /= MathF.Max(across.LengthSquared() / 2, across.Length() / LongestMitre + float.Epsilon);
        }

        var portion = travelled / length;
        across *= float.Lerp(StartWidth, EndWidth, portion) / 2;
        var color = Color.Lerp(StartColor, EndColor, portion);
        var u = TileLength > 0 ? travelled / TileLength : portion;
        return (new QuadCorner(point + across, new Vector2(u, 0), color), new QuadCorner(point - across, new Vector2(u, 1), color));
    }

    /// <summary>The unit vector across the piece that joins a point to its nearest distinct neighbour on one side; zero at an end.</summary>
    private static Vector3 Across(ReadOnlySpan<Vector3> points, int index, int step, Vector3 normal)
    {
        for (var i = index + step; i >= 0 && i < points.Length; i += step)
        {
            var across = Vector3.Cross(points[index] - points[i], normal);
            if (across.LengthSquared() > 1e-12f)
            {
                return Vector3.Normalize(across);
            }
        }

        return Vector3.Zero;
    }
}
