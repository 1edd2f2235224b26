namespace GaleFront.Engine.Rendering.Drawing;

/// <summary>Everything that one camera shows in one frame. Renderers add to it; the device draws it.</summary>
public sealed class CameraPass
{
    private readonly Frustum frustum = new();
    private Viewpoint viewpoint;

    internal CameraPass()
    {
        Meshes = new MeshList(this);
        Quads = new QuadList(this);
    }

    public MeshList Meshes { get; }

    public QuadList Quads { get; }

    public ShadowList Shadows { get; } = new();

    /// <summary>Drawn after the opaque meshes.</summary>
    public InkList Ink { get; } = new();

    /// <summary>Canvases that stand in the world, drawn after the blended things.</summary>
    public List<UiDrawList> WorldCanvases { get; } = [];

    /// <summary>Canvases that are bound to the camera, drawn over its view.</summary>
    public List<UiDrawList> ScreenCanvases { get; } = [];

    public Lighting Lighting { get; private set; } = Lighting.Daylight;

    /// <summary>The colour to start from; null keeps what earlier passes drew.</summary>
    public Color? Background { get; private set; }

    public Matrix4x4 ViewProjection { get; private set; }

    public Vector3 Position => viewpoint.Position;

    public Vector3 Right { get; private set; }

    public Vector3 Up { get; private set; }

    public Vector3 Forward { get; private set; }

    public bool ShowsWorld => Meshes.Batches.Length + Quads.Batches.Length + WorldCanvases.Count > 0;

    public bool Sees(in Box3 bounds) => frustum.Touches(bounds);

    public bool Sees(Vector3 center, float radius) => Sees(new Box3(center - new Vector3(radius), center + new Vector3(radius)));

    internal static long OrderOf(Renderer renderer, int stage) => ((long)renderer.SortingLayer << 36) + ((long)renderer.SortingOrder << 2) + stage;

    internal float DistanceTo(Vector3 point) => Vector3.Dot(point - Position, Forward);

    internal void Begin(in Viewpoint from, Lighting lighting, Color? background)
    {
        (viewpoint, Lighting, Background) = (from, lighting, background);
        Right = Vector3.Transform(Vector3.UnitX, from.Rotation);
        Up = Vector3.Transform(Vector3.UnitY, from.Rotation);
        Forward = Vector3.Transform(Vector3.UnitZ, from.Rotation);
        ViewProjection = from.View * from.Projection;
        frustum.Set(ViewProjection);
        Meshes.Clear();
        Quads.Clear();
        Shadows.Clear(lighting);
        Ink.Clear(from);
        WorldCanvases.Clear();
        ScreenCanvases.Clear();
    }

    internal void Finish()
    {
        Meshes.Finish();
        Quads.Finish();
        Shadows.Finish(viewpoint, Lighting.ShadowDistance);
    }
}
