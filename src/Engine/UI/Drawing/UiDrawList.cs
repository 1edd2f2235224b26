using System.Runtime.InteropServices;

namespace GaleFront.Engine.UI.Drawing;

/// <summary>What one canvas shows this frame, back to front. A quad is four vertices: triangles 0-1-2 and 2-3-0, never culled.</summary>
public sealed class UiDrawList
{
    private readonly List<UiVertex> vertices = [];
    private readonly List<UiBatch> batches = [];
    private readonly List<Rect> covers = [];

    /// <summary>True when the vertices are world points, which cameras draw with their scene; false when they are screen pixels.</summary>
    public bool InWorld { get; internal set; }

    /// <summary>The camera right after which a screen canvas is drawn; null for one that lies over every camera.</summary>
    public Camera? Camera { get; internal set; }

    /// <summary>The canvas's layer, for the cameras' culling masks.</summary>
    public int Layer { get; internal set; }

    public ReadOnlySpan<UiVertex> Vertices => CollectionsMarshal.AsSpan(vertices);

    public ReadOnlySpan<UiBatch> Batches => CollectionsMarshal.AsSpan(batches);

    /// <summary>Rectangles of the screen, in pixels, that the canvas hides wholly.</summary>
    public ReadOnlySpan<Rect> Covers => CollectionsMarshal.AsSpan(covers);

    internal void Clear()
    {
        vertices.Clear();
        batches.Clear();
        covers.Clear();
    }

    internal void AddCover(Rect cover)
    {
        foreach (var other in covers)
        {
            if (other.Contains(cover.Min) && other.Contains(cover.Max))
            {
                return;
            }
        }

        covers.Add(cover);
    }

    internal void AddQuad(Texture texture, Rect? clip, in UiVertex a, in UiVertex b, in UiVertex c, in UiVertex d)
    {
        if (batches.Count > 0 && batches[^1] is var last && last.Texture == texture && last.Clip == clip)
        {
            batches[^1] = last with { QuadCount = last.QuadCount + 1 };
        }
        else
        {
            batches.Add(new UiBatch(texture, clip, vertices.Count / 4, 1));
        }

        vertices.AddRange(a, b, c, d);
    }
}
