namespace GaleFront.Engine.Rendering;

/// <summary>A view of the world along its node's +z. Screen points are pixels from the bottom left; viewport points run from 0 to 1.</summary>
public sealed class Camera : Component
{
    public const string MainTag = "MainCamera";

    private static readonly List<Camera> enabled = [];

    /// <summary>The first enabled camera whose node has <see cref="MainTag"/>, looked up anew each time.</summary>
    public static Camera? Main
    {
        get
        {
            foreach (var camera in enabled)
            {
                if (camera.Node.Tag == MainTag)
                {
                    return camera;
                }
            }

            return null;
        }
    }

    public static IReadOnlyList<Camera> All => enabled;

    /// <summary>From the bottom edge to the top, in degrees.</summary>
    public float FieldOfView { get; set; } = 60;

    public bool Orthographic { get; set; }

    /// <summary>Half the height of an orthographic view.</summary>
    public float OrthographicSize { get; set; } = 5;

    public float NearClip { get; set; } = 0.3f;

    public float FarClip { get; set; } = 1000;

    /// <summary>Cameras are drawn from the lowest depth to the highest.</summary>
    public float Depth { get; set; }

    public LayerMask CullingMask { get; set; } = LayerMask.All;

    public ClearMode ClearMode { get; set; }

    public Color BackgroundColor { get; set; } = Color.Black;

    /// <summary>A light of the camera's own, in place of the scene's.</summary>
    public Lighting? Lighting { get; set; }

    /// <summary>Where the camera draws; null for the screen.</summary>
    public RenderTexture? TargetTexture { get; set; }

    public Vector2 PixelSize => TargetTexture is { } target ? new(target.Width, target.Height) : Screen.Size;

    public float Aspect => PixelSize.X / PixelSize.Y;

    internal Viewpoint Viewpoint => new(Node.Position, Node.Rotation, HalfHeight, Aspect, NearClip, FarClip, Orthographic);

    private float HalfHeight => Orthographic ? OrthographicSize : MathF.Tan(float.DegreesToRadians(FieldOfView) / 2);

    /// <summary>The z of the result is the distance in front of the camera, negative behind it.</summary>
    public Vector3 WorldToViewportPoint(Vector3 point) => Viewpoint.ToViewport(point);

    /// <inheritdoc cref="WorldToViewportPoint"/>
    public Vector3 WorldToScreenPoint(Vector3 point) => WorldToViewportPoint(point) * new Vector3(PixelSize, 1);

    /// <summary>The z of the point is the distance in front of the camera.</summary>
    public Vector3 ViewportToWorldPoint(Vector3 point) => Viewpoint.ToWorld(point);

    /// <summary>The ray from the near plane through a point of the view.</summary>
    public Ray ViewportPointToRay(Vector2 point)
    {
        var viewpoint = Viewpoint;
        var origin = viewpoint.ToWorld(new Vector3(point, NearClip));
        return new Ray(origin, Vector3.Normalize(viewpoint.ToWorld(new Vector3(point, FarClip)) - origin));
    }

    public Ray ScreenPointToRay(Vector2 point) => ViewportPointToRay(point / PixelSize);

    /// <summary>Paints <see cref="TargetTexture"/> now, with this camera's view and the canvases that are bound to it.</summary>
    public void Render() => Graphics.Render(this, TargetTexture ?? throw new InvalidOperationException("The camera has no target texture."));

    protected override void WhenEnabled() => enabled.Add(this);

    protected override void WhenDisabled() => enabled.Remove(this);
}
