namespace GaleFront.Engine.Rendering.Drawing;

/// <summary>Where a view is taken from, and through what lens.</summary>
/// <param name="HalfHeight">Half the view's height: at a distance of 1, or everywhere when it is orthographic.</param>
internal readonly record struct Viewpoint(
    Vector3 Position, Quaternion Rotation, float HalfHeight, float Aspect, float Near, float Far, bool Orthographic)
{
    public Matrix4x4 View => Matrix4x4.CreateTranslation(-Position) * Matrix4x4.CreateFromQuaternion(Quaternion.Conjugate(Rotation));

    /// <summary>From the left-handed view space to clip space, where depth runs from -1 to 1.</summary>
    public Matrix4x4 Projection
    {
        get
        {
            var (x, y, depth) = (1 / (HalfHeight * Aspect), 1 / HalfHeight, Far - Near);
            return Orthographic
                ? new Matrix4x4(x, 0, 0, 0, 0, y, 0, 0, 0, 0, 2 / depth, 0, 0, 0, -(Far + Near) / depth, 1)
                : new Matrix4x4(x, 0, 0, 0, 0, y, 0, 0, 0, 0, (Far + Near) / depth, 1, 0, 0, -2 * Far * Near / depth, 0);
        }
    }

    public Vector3 ToViewport(Vector3 world)
    {
        var local = Vector3.Transform(world - Position, Quaternion.Conjugate(Rotation));
        var size = SizeAt(local.Z);
        return size.Y == 0 ? new Vector3(0.5f, 0.5f, 0) : new Vector3(local.AsVector2() / size + new Vector2(0.5f), local.Z);
    }

    public Vector3 ToWorld(Vector3 viewport)
    {
        var local = new Vector3((viewport.AsVector2() - new Vector2(0.5f)) * SizeAt(viewport.Z), viewport.Z);
        return Position + Vector3.Transform(local, Rotation);
    }

    public Vector2 SizeAt(float distance) => new Vector2(Aspect, 1) * (2 * HalfHeight * (Orthographic ? 1 : distance));
}
