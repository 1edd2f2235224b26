namespace GaleFront.Engine.Rendering;

/// <summary>
/// A picture of a model, taken off screen the first time that it is drawn and then kept. The model is a detached tree that never enters a
/// scene, and it is framed by its own vertices, so that a new one needs no tuning. Without a window nothing is ever built.
/// </summary>
public sealed class ModelPicture(int width, int height, Func<Node> buildModel) : RenderTexture(width, height)
{
    private const int FramingRounds = 4;
    private const float FieldOfView = 28;

    /// <summary>How far the camera sees, in multiples of its distance from the model.</summary>
    private const float DepthInDistances = 4;

    /// <summary>The model's turn: at 180 its front (+z) faces the viewer, at 145 it looks past the viewer's right.</summary>
    public float Yaw { get; init; } = 145;

    /// <summary>How many degrees the camera looks down.</summary>
    public float Pitch { get; init; } = 18;

    /// <summary>The part of the picture that the model spans on its tighter axis; above 1 it is cropped.</summary>
    public float Fill { get; init; } = 0.9f;

    /// <summary>Moves the model in the picture, in picture widths and heights, y up.</summary>
    public Vector2 Offset { get; init; }

    /// <summary>A picture behind the model.</summary>
    public Sprite? Scenery { get; init; }

    /// <summary>Draws a line round the model and its parts, whether or not it has one in the world.</summary>
    public InkPen? Ink { get; init; }

    /// <summary>The camera looks along +z, so the sun's direction is as the viewer sees it.</summary>
    public Lighting Lighting { get; init; } = Lighting.Studio;

    /// <summary>The name of the node to frame, such as a head; null frames the whole model. What lies outside it is drawn all the same.</summary>
    public string? Focus { get; init; }

    public bool IsPainted { get; private set; }

    internal void Compose(Frame frame)
    {
        IsPainted = true;
        var stand = new Node("Stand") { LocalRotation = Rotations.Euler(0, Yaw, 0) };
        stand.AddChild(buildModel());
        var viewpoint = Framing(RenderersOf((Focus is null ? null : stand.Find(Focus)) ?? stand).OfType<MeshRenderer>());
        var pass = frame.AddPass(viewpoint, Lighting, Color.Clear);
        if (Scenery?.Texture is { } behind)
        {
            Vector3 Corner(float x, float y) => viewpoint.ToWorld(new Vector3(x, y, viewpoint.Far * 0.99f));
            pass.Quads.Begin(stand.Add(new SpriteRenderer { SortingLayer = short.MinValue }), behind, BlendMode.Alpha);
            pass.Quads.Add(Corner(0, 0), Corner(0, 1), Corner(1, 1), Corner(1, 0), Color.White);
        }

        pass.Ink.Pen = Ink ?? InkPen.Field;
        foreach (var renderer in RenderersOf(stand))
        {
            renderer.Inked = Ink is not null;
            renderer.Submit(pass);
        }

        pass.Finish();
    }

    private static IEnumerable<Renderer> RenderersOf(Node node) =>
        node.ActiveSelf ? node.GetAll<Renderer>().Where(renderer => renderer.Enabled).Concat(node.Children.SelectMany(RenderersOf)) : [];

    private Viewpoint Framing(IEnumerable<MeshRenderer> renderers)
    {
        var points = renderers.Where(renderer => renderer.Mesh is not null)
            .SelectMany(renderer => renderer.Mesh!.Silhouette.Points.ToArray().Select(renderer.Node.TransformPoint))
            .DefaultIfEmpty().ToList();
        var bounds = points.Aggregate(Box3.Empty, (box, point) => box.With(point));
        var radius = MathF.Max(bounds.Size.Length() / 2, 0.01f);
        var rotation = Rotations.Euler(Pitch, 0, 0);
        var halfHeight = MathF.Tan(FieldOfView * Maths.DegToRad / 2);
        var distance = radius / MathF.Sin(FieldOfView * Maths.DegToRad / 2);
        var viewpoint = new Viewpoint(
            bounds.Center - rotation.Apply(Vector3.UnitZ) * distance, rotation, halfHeight, (float)Width / Height, distance / 10, distance * DepthInDistances, false);

        // Perspective shifts the outline as the camera slides, so centring takes a few rounds.
        for (var round = 0; round < FramingRounds; round++)
        {
            var seen = points.Aggregate(Box3.Empty, (box, point) => box.With(viewpoint.ToViewport(point)));
            var span = MathF.Max(seen.Size.X, seen.Size.Y);
            viewpoint = viewpoint with
            {
                Position = viewpoint.Position + viewpoint.ToWorld(seen.Center with { Z = distance })
                    - viewpoint.ToWorld(new Vector3(new Vector2(0.5f) + Offset * span / Fill, distance)),
                HalfHeight = viewpoint.HalfHeight * (span > 0 ? span / Fill : 1),
            };
        }

        return viewpoint;
    }
}
