namespace GaleFront.Engine.UI.Drawing;

/// <summary>Walks a canvas and turns the quads of its graphics, given in their own space, into a draw list.</summary>
public sealed class Painter
{
    private const float WorldPixelsPerUnit = 1.5f;

    /// <summary>How far outside its rectangle a graphic may draw before it is culled with it.</summary>
    private const float Overhang = 96;

    /// <summary>In pixels. A smaller cover costs more than it saves.</summary>
    private const float SmallestCover = 64 * 64;

    private static readonly Painter Shared = new();

    private UiDrawList list = null!;
    private Node canvasNode = null!;
    private float canvasScale;
    private PaintState state;
    private Matrix4x4 toWorld;
    private uint look;

    private Painter()
    {
    }

    /// <summary>The sharpness at which to paint. It follows a node's scale only in coarse steps, so a tween does not paint anew each frame.</summary>
    public float PixelsPerUnit { get; private set; }

    public void Quad(Texture texture, Rect rect, Rect uv, Color color) => Quad(texture, rect, uv, color, color);

    public void Quad(Texture texture, Rect rect, Rect uv, Color bottom, Color top)
    {
        var (lower, upper) = (Pack(bottom), Pack(top));
        list.AddQuad(
            texture,
            state.Clip,
            Vertex(rect.Min, uv.Min, lower),
            Vertex(new(rect.XMax, rect.Y), new(uv.XMax, uv.Y), lower),
            Vertex(rect.Max, uv.Max, upper),
            Vertex(new(rect.X, rect.YMax), new(uv.X, uv.YMax), upper));
    }

    /// <summary>Any four corners, each with its texture coordinate.</summary>
    public void Quad(Texture texture, ReadOnlySpan<Vector2> corners, ReadOnlySpan<Vector2> uvs, Color color)
    {
        var packed = Pack(color);
        list.AddQuad(
            texture,
            state.Clip,
            Vertex(corners[0], uvs[0], packed),
            Vertex(corners[1], uvs[1], packed),
            Vertex(corners[2], uvs[2], packed),
            Vertex(corners[3], uvs[3], packed));
    }

    /// <summary>The nearest height that falls between two rows of pixels, which keeps letters crisp.</summary>
    public float SnapY(float y) =>
        list.InWorld || toWorld.M12 != 0 || toWorld.M22 == 0 ? y : (MathF.Round(y * toWorld.M22 + toWorld.M42) - toWorld.M42) / toWorld.M22;

    internal static void Paint(Canvas canvas, UiDrawList into)
    {
        into.Clear();
        (Shared.list, Shared.canvasNode, Shared.canvasScale) = (into, canvas.Node, canvas.ScaleFactor);

        var alpha = 1f;
        for (var node = canvas.Node.Parent; node is not null; node = node.Parent)
        {
            alpha *= node.Get<FadeGroup>()?.Alpha ?? 1;
        }

        Shared.Visit(canvas.Node, new PaintState(alpha, 0, 0, null, Matrix4x4.Identity));
    }

    /// <summary>Says that the picture just drawn is opaque within a rectangle, so that the world need not be drawn there.</summary>
    internal void Cover(Rect rect, Graphic graphic)
    {
        if (list.InWorld || graphic.Additive || graphic.Alpha * state.Alpha < 1 || toWorld.M12 != 0 || toWorld.M21 != 0)
        {
            return;
        }

        var bounds = RectNode.Bounds(rect, toWorld);
        bounds = state.Clip?.Intersect(bounds) ?? bounds;
        if (!bounds.IsEmpty && bounds.Width * bounds.Height >= SmallestCover)
        {
            list.AddCover(bounds);
        }
    }

    private void Visit(Node node, PaintState inherited)
    {
        var components = node.Components;
        for (var i = 0; i < components.Count; i++)
        {
            if (components[i] is Canvas && node != canvasNode)
            {
                return;
            }

            if (components[i] is IPaintModifier modifier && components[i].Enabled)
            {
                modifier.Modify(ref inherited);
            }
        }

        if (inherited.Alpha <= 0 || inherited.Clip is { IsEmpty: true })
        {
            return;
        }

        for (var i = 0; i < components.Count; i++)
        {
            if (components[i] is Graphic { Enabled: true, Color.A: > 0 } graphic)
            {
                Draw(graphic, inherited);
            }
        }

        for (var i = 0; i < node.Children.Count; i++)
        {
            if (node.Children[i].ActiveSelf)
            {
                Visit(node.Children[i], inherited);
            }
        }
    }

    private void Draw(Graphic graphic, in PaintState inherited)
    {
        state = inherited;
        toWorld = graphic.Node.LocalToWorld * state.Transform;
        if (list.InWorld)
        {
            (PixelsPerUnit, state.Clip) = (WorldPixelsPerUnit, null);
        }
        else
        {
            var bounds = RectNode.Bounds(graphic.RectNode.Rect.Inflate(Overhang), toWorld);
            if (graphic.KeepsToRect && !bounds.Overlaps(state.Clip ?? new Rect(Vector2.Zero, Screen.Size)))
            {
                return;
            }

            var zoom = new Vector2(toWorld.M21, toWorld.M22).Length() / canvasScale;
            PixelsPerUnit = canvasScale * zoom switch { < 0.55f => 0.5f, < 0.8f => 0.75f, < 1.25f => 1, < 1.75f => 1.5f, _ => 2.5f };
        }

        look = new Color(MathF.Max(state.Grey, graphic.Grey), state.Highlight + graphic.Highlight, graphic.Additive ? 1 : 0, 0).Pack();
        try
        {
            graphic.Draw(this);
        }
        catch (Exception exception)
        {
            graphic.Enabled = false;
            Log.Exception(exception, graphic.ToString());
        }
    }

    private uint Pack(Color color) => color.WithAlpha(color.A * state.Alpha).Pack();

    private UiVertex Vertex(Vector2 point, Vector2 uv, uint color)
    {
        var position = Vector3.Transform(new Vector3(point, 0), toWorld);
        return new UiVertex(list.InWorld ? position : position with { Z = 0 }, uv, color, look);
    }
}
