namespace GaleFront.Engine.Rendering;

/// <summary>A box along the axes, by its lowest and highest corner.</summary>
public readonly record struct Box3(Vector3 Min, Vector3 Max)
{
    public static Box3 Empty { get; } = new(new Vector3(float.MaxValue), new Vector3(float.MinValue));

    public bool IsEmpty => Min.X > Max.X;

    public Vector3 Center => (Min + Max) / 2;

    public Vector3 Size => Max - Min;

    public Box3 With(Vector3 point) => new(Vector3.Min(Min, point), Vector3.Max(Max, point));

    public Box3 With(in Box3 other) => new(Vector3.Min(Min, other.Min), Vector3.Max(Max, other.Max));

    /// <summary>The smallest box that holds this one after it was moved, turned and scaled.</summary>
    public Box3 Transformed(in Matrix4x4 matrix)
    {
        var center = Vector3.Transform(Center, matrix);
        var half = Size / 2;
        var reach = Vector3.Abs(matrix.X.AsVector3()) * half.X + Vector3.Abs(matrix.Y.AsVector3()) * half.Y
            + Vector3.Abs(matrix.Z.AsVector3()) * half.Z;
        return new Box3(center - reach, center + reach);
    }
}
