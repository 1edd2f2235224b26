using System.Runtime.InteropServices;

namespace GaleFront.Engine.Rendering.Drawing;

/// <summary>
/// The unlit, blended quads of one view: sprites, lines and particles. Within a sorting order they are grouped by texture, and only then
/// sorted from back to front, which keeps a battle's effects to a few draw calls.
/// </summary>
public sealed class QuadList
{
    private const uint AdditiveLook = 0x00FF0000;
    private const int FlatStage = 1, SmokeStage = 2, GlowStage = 3;

    private static readonly Rect WholeTexture = new(0, 1, 1, -1);

    private static readonly Comparison<Run> InDrawOrder = static (a, b) =>
        a.Order != b.Order ? a.Order.CompareTo(b.Order)
        : a.Texture != b.Texture ? a.Texture.Id.CompareTo(b.Texture.Id)
        : a.Style != b.Style ? a.Style - b.Style
        : a.Distance != b.Distance ? b.Distance.CompareTo(a.Distance)
        : a.First.CompareTo(b.First);

    private readonly CameraPass pass;
    private readonly List<UiVertex> added = [];
    private readonly List<Run> runs = [];
    private readonly List<UiVertex> vertices = [];
    private readonly List<QuadBatch> batches = [];
    private Color tint;
    private uint look;

    internal QuadList(CameraPass pass) => this.pass = pass;

    public ReadOnlySpan<UiVertex> Vertices => CollectionsMarshal.AsSpan(vertices);

    public ReadOnlySpan<QuadBatch> Batches => CollectionsMarshal.AsSpan(batches);

    /// <summary>Starts a run of quads, with the renderer's sorting order and colour values. Without a texture they are plain.</summary>
    public void Begin(Renderer renderer, Texture? texture, BlendMode blend, QuadStyle style = QuadStyle.None)
    {
        var stage = style.HasFlag(QuadStyle.Flat) ? FlatStage : blend == BlendMode.Additive ? GlowStage : SmokeStage;
        var distance = pass.DistanceTo(renderer.Node.Position);
        runs.Add(new Run(texture ?? Texture.White, style, CameraPass.OrderOf(renderer, stage), distance, added.Count, 0));
        tint = renderer.MainColor * renderer.Tint;
        look = blend == BlendMode.Additive ? AdditiveLook : 0;
    }

    /// <summary>Adds a quad by its centre and the vectors from there to its right and top edges.</summary>
    public void Add(Vector3 center, Vector3 right, Vector3 up, Color color, Rect? uv = null) =>
        Add(center - right - up, center - right + up, center + right + up, center + right - up, color, uv);

    /// <summary>Adds a quad by its bottom left, top left, top right and bottom right corners. The uv is as a sprite's.</summary>
    public void Add(Vector3 a, Vector3 b, Vector3 c, Vector3 d, Color color, Rect? uv = null)
    {
        var area = uv ?? WholeTexture;
        var (left, bottom, right, top) = (area.X, area.Y, area.XMax, area.YMax);
        var packed = Pack(color);
        Add(new UiVertex(a, new(left, bottom), packed, look), new UiVertex(b, new(left, top), packed, look),
            new UiVertex(c, new(right, top), packed, look), new UiVertex(d, new(right, bottom), packed, look));
    }

    public void Add(in QuadCorner a, in QuadCorner b, in QuadCorner c, in QuadCorner d) => Add(Vertex(a), Vertex(b), Vertex(c), Vertex(d));

    internal void Clear()
    {
        added.Clear();
        runs.Clear();
        vertices.Clear();
        batches.Clear();
    }

    internal void Finish()
    {
        CollectionsMarshal.AsSpan(runs).Sort(InDrawOrder);
        foreach (var run in runs)
        {
            if (batches.Count > 0 && batches[^1] is var last && last.Texture == run.Texture && last.Style == run.Style && last.Order == run.Order)
            {
                batches[^1] = last with { QuadCount = last.QuadCount + run.Quads };
            }
            else if (run.Quads > 0)
            {
                batches.Add(new QuadBatch(run.Texture, run.Style, run.Order, vertices.Count / 4, run.Quads));
            }

            vertices.AddRange(CollectionsMarshal.AsSpan(added).Slice(run.First, run.Quads * 4));
        }
    }

    private void Add(in UiVertex a, in UiVertex b, in UiVertex c, in UiVertex d)
    {
        CollectionsMarshal.AsSpan(runs)[^1].Quads++;
        added.AddRange(a, b, c, d);
    }

    private UiVertex Vertex(in QuadCorner corner) => new(corner.Position, corner.Uv, Pack(corner.Color), look);

    private uint Pack(Color color) => (color * tint).Pack();

    private record struct Run(Texture Texture, QuadStyle Style, long Order, float Distance, int First, int Quads);
}
