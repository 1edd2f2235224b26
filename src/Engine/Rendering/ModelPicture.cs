using GaleFront.Engine.Modelling;

namespace GaleFront.Engine.Rendering;

/// <summary>
/// A picture of a model, taken off screen the first time that it is drawn, no larger than it is shown, and then kept. The model is a detached
/// tree that never enters a scene, and it is framed by its own vertices, so that a new one needs no tuning. Without a window nothing is ever built.
/// </summary>
/// <param name="readModel">Runs on another thread.</param>
public sealed class ModelPicture(string name, Vector2 size, Func<Model> readModel) : Sprite(name, size)
{
    /// <summary>Pixels to a canvas unit in the largest shot.</summary>
    private const float FinestScale = 1.25f;

    /// <summary>A shot has at least this many pixels across for each that shows it, which keeps its lines smooth.</summary>
    private const float Oversampling = 1.15f;

    private const float StepsPerHalving = 2;
    private const int CoarsestStep = 5;
    private const int FramingRounds = 4;
    private const float FieldOfView = 28;

    /// <summary>How far the camera sees, in multiples of its distance from the model.</summary>
    private const float DepthInDistances = 4;

    private Task<Model>? reading;
    private ModelShot? shot;
    private int shotStep = int.MaxValue;

    /// <summary>Colours and poses the model once it is built.</summary>
    public Action<Node>? Dress { get; init; }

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

    public override Texture Texture => ShotAt(0);

    private Task<Model> Reading => reading ??= Task.Run(() =>
    {
        _ = Scenery?.Texture;
        return readModel().Prepare(inked: Ink is not null);
    });

    internal override TextureRegion RegionAt(float pixelsPerUnit)
    {
        var spare = FinestScale / MathF.Max(pixelsPerUnit * Oversampling, 0.01f);
        var step = Math.Clamp(Maths.FloorToInt(MathF.Log2(spare) * StepsPerHalving), 0, CoarsestStep);
        if (!PaintBudget.IsLimited || (step >= shotStep && shot!.IsTaken))
        {
            return TextureRegion.Whole(ShotAt(step));
        }

        if (Reading.IsCompleted && PaintBudget.HasTime)
        {
            // At once, so that its time counts against the pictures after it.
            Graphics.TakeIfNew(ShotAt(step));
        }
        else
        {
            PaintBudget.FellShort = true;
        }

        return shot is { IsTaken: true } ? TextureRegion.Whole(shot) : TextureRegion.Nothing;
    }

    internal void Compose(Frame frame)
    {
        var stand = new Node("Stand") { LocalRotation = Rotations.Euler(0, Yaw, 0) };
        var model = Reading.GetAwaiter().GetResult().Build();
        Dress?.Invoke(model);
        stand.AddChild(model);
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

    /// <summary>A shot serves every smaller size too.</summary>
    private ModelShot ShotAt(int step)
    {
        if (step < shotStep)
        {
            shotStep = step;
            shot = new ModelShot(this, Size * FinestScale / MathF.Pow(2, step / StepsPerHalving));
        }

        return shot!;
    }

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
            bounds.Center - rotation.Apply(Vector3.UnitZ) * distance, rotation, halfHeight, Size.X / Size.Y, distance / 10, distance * DepthInDistances, false);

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
