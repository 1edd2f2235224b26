using System.Runtime.InteropServices;

namespace GaleFront.Engine.Rendering.Drawing;

/// <summary>What the sun sees of one view: the casters that can shade it, and a square fitted round the part where shadows can fall.</summary>
public sealed class ShadowList
{
    /// <summary>
    /// The square moves in steps of this part of its side: whole texels of any map, so that shadow edges don't crawl, and long ones, so
    /// that the scenery's shadows seldom have to be drawn again.
    /// </summary>
    private const int Grid = 32;

    /// <summary>The square grows and shrinks by this factor at a time, for the same reason.</summary>
    private const float SizeStep = 1.1f;

    private readonly List<ShadowCaster> casters = [];
    private readonly Frustum frustum = new();
    private Matrix4x4 toSun;
    private Box3 casterBounds;
    private Box3 receiverBounds;

    internal ShadowList()
    {
    }

    /// <summary>Empty when the view has no shadows.</summary>
    public ReadOnlySpan<ShadowCaster> Casters => CollectionsMarshal.AsSpan(casters);

    /// <summary>From the world to the shadow map's clip space.</summary>
    public Matrix4x4 ViewProjection { get; private set; }

    /// <summary>The side of the shadow map in world units.</summary>
    public float Size { get; private set; }

    internal void Clear(Lighting lighting)
    {
        casters.Clear();
        casterBounds = receiverBounds = Box3.Empty;
        var direction = Vector3.Normalize(lighting.SunDirection);
        toSun = Matrix4x4.CreateLookToLeftHanded(Vector3.Zero, direction, MathF.Abs(direction.Z) < 0.99f ? Vector3.UnitZ : Vector3.UnitY);
    }

    internal void AddCaster(in ShadowCaster caster)
    {
        casters.Add(caster);
        casterBounds = casterBounds.With(caster.Bounds.Transformed(toSun));
    }

    internal void AddReceiver(in Box3 bounds) => receiverBounds = receiverBounds.With(bounds);

    internal void Finish(in Viewpoint viewpoint, float shadowDistance)
    {
        var seen = casters.Count == 0 || receiverBounds.IsEmpty ? Box3.Empty : SeenFromSun(viewpoint, shadowDistance);
        var min = Vector2.Max(seen.Min.AsVector2(), casterBounds.Min.AsVector2());
        var max = Vector2.Min(seen.Max.AsVector2(), casterBounds.Max.AsVector2());
        if (min.X >= max.X || min.Y >= max.Y)
        {
            casters.Clear();
            return;
        }

        var needed = MathF.Max(max.X - min.X, max.Y - min.Y) * (1 + 1.2f / Grid);
        Size = MathF.Pow(SizeStep, MathF.Ceiling(MathF.Log(needed, SizeStep)));
        var center = Vector2.Round((min + max) / 2 / (Size / Grid)) * (Size / Grid);
        var near = (MathF.Floor(casterBounds.Min.Z / Size) - 1f / Grid) * Size;
        var far = (MathF.Ceiling(MathF.Max(casterBounds.Max.Z, seen.Max.Z) / Size) + 1f / Grid) * Size;
        var square = new Viewpoint(new Vector3(center, 0), Quaternion.Identity, Size / 2, 1, near, far, Orthographic: true);
        ViewProjection = toSun * square.View * square.Projection;

        frustum.Set(ViewProjection);
        var kept = 0;
        foreach (ref var caster in CollectionsMarshal.AsSpan(casters))
        {
            if (frustum.Touches(caster.Bounds))
            {
                CollectionsMarshal.AsSpan(casters)[kept++] = caster;
            }
        }

        casters.RemoveRange(kept, casters.Count - kept);
    }

    /// <summary>The sun-space box round the part of the view that lies between the lowest and the highest receiver.</summary>
    private Box3 SeenFromSun(in Viewpoint viewpoint, float shadowDistance)
    {
        var far = MathF.Min(MathF.Min(viewpoint.Far, shadowDistance), receiverBounds.Transformed(viewpoint.View).Max.Z);
        Span<Vector3> corners = stackalloc Vector3[8];
        for (var i = 0; i < corners.Length; i++)
        {
            corners[i] = viewpoint.ToWorld(new Vector3(i & 1, i >> 1 & 1, i < 4 ? viewpoint.Near : far));
        }

        var box = Box3.Empty;
        for (var i = 0; i < corners.Length; i++)
        {
            for (var axis = 1; axis < corners.Length; axis *= 2)
            {
                var (low, high) = (corners[i], corners[i ^ axis]);
                if (low.Y <= high.Y && high.Y >= receiverBounds.Min.Y && low.Y <= receiverBounds.Max.Y)
                {
                    var rise = high.Y - low.Y;
                    var enters = low.Y < receiverBounds.Min.Y ? (receiverBounds.Min.Y - low.Y) / rise : 0;
                    var leaves = high.Y > receiverBounds.Max.Y ? (receiverBounds.Max.Y - low.Y) / rise : 1;
                    box = box.With(Vector3.Transform(Vector3.Lerp(low, high, enters), toSun))
                        .With(Vector3.Transform(Vector3.Lerp(low, high, leaves), toSun));
                }
            }
        }

        return box;
    }
}
