/*
 * Draws quads of four vertices each through one vertex buffer and an index buffer that repeats the
 * same pattern for every quad. Begin uploads the vertices and sets the matrix, and must precede
 * the Draw calls for batches that refer to them. DrawInWorld and DrawOnScreen call Begin
 * themselves for each canvas they are given. All paths set the shared state through SetState and
 * end in the private Draw, which turns quad numbers into index ranges.
 */
using Silk.NET.OpenGL;

namespace GaleFront.Desktop.OpenGl;

/// <summary>Draws textured quads: the world's sprites, lines and particles, and the canvases.</summary>
internal sealed unsafe class QuadPainter
{
    private const int IndicesPerQuad = 6;

    private readonly GL gl;
    private readonly TextureBinder textures;
    private readonly FrameStatistics statistics;
    private readonly ShaderProgram program;
    private readonly uint layout;
    private readonly uint vertexBuffer;
    /// <summary>
    /// How many quads the index buffer covers. It only grows, as the pattern suits any vertices.
    /// </summary>
    private int indexedQuads;

    public QuadPainter(GL gl, TextureBinder textures, FrameStatistics statistics)
    {
        (this.gl, this.textures, this.statistics) = (gl, textures, statistics);
        program = new ShaderProgram(gl, "quad");
        (layout, vertexBuffer) = (gl.GenVertexArray(), gl.GenBuffer());
        gl.BindVertexArray(layout);
        gl.BindBuffer(BufferTargetARB.ArrayBuffer, vertexBuffer);
        // The vertex array remembers this binding, so the buffer's handle needn't be kept. It is
        // reachable only while the layout is bound.
        gl.BindBuffer(BufferTargetARB.ElementArrayBuffer, gl.GenBuffer());
        // These offsets must match the fields of UiVertex: three floats fill bytes 0 to 11, two
        // more 12 to 19, and two groups of four bytes follow at 20 and 24.
        Attribute(0, 3, VertexAttribPointerType.Float, 0);
        Attribute(1, 2, VertexAttribPointerType.Float, 12);
        Attribute(2, 4, VertexAttribPointerType.UnsignedByte, 20);
        Attribute(3, 4, VertexAttribPointerType.UnsignedByte, 24);
    }

    /// <summary>Takes the vertices that the following batches refer to.</summary>
    public void Begin(ReadOnlySpan<UiVertex> vertices, in Matrix4x4 viewProjection)
    {
        program.Use();
        program.Set("viewProjection", viewProjection);
        gl.BindVertexArray(layout);
        gl.BindBuffer(BufferTargetARB.ArrayBuffer, vertexBuffer);
        gl.BufferData(BufferTargetARB.ArrayBuffer, vertices, BufferUsageARB.StreamDraw);
        // Room is made for twice the need, so that a slowly growing scene seldom rebuilds it: 400
        // vertices are 100 quads and get indices for 200.
        if (vertices.Length / 4 > indexedQuads)
        {
            GrowIndices(vertices.Length / 4 * 2);
        }
    }

    public void Draw(in QuadBatch batch)
    {
        SetState(inWorld: !batch.Style.HasFlag(QuadStyle.OnTop));
        textures.Bind(batch.Texture, batch.Style.HasFlag(QuadStyle.Tiled));
        Draw(batch.FirstQuad, batch.QuadCount);
    }

    public void DrawInWorld(UiDrawList canvas, in Matrix4x4 viewProjection)
    {
        Begin(canvas.Vertices, viewProjection);
        SetState(inWorld: true);
        foreach (var batch in canvas.Batches)
        {
            textures.Bind(batch.Texture);
            Draw(batch.FirstQuad, batch.QuadCount);
        }
    }

    public void DrawOnScreen(List<UiDrawList> canvases, Vector2 screenSize, in Surface surface)
    {
        // Maps 0 to the screen's size onto -1 to 1: on a screen 800 wide, x = 600 becomes 600 * 2
        // / 800 - 1 = 0.5. The flip comes last, so it mirrors the finished picture about its
        // middle.
        var toClip = Matrix4x4.CreateScale(2 / screenSize.X, 2 / screenSize.Y, 0) * Matrix4x4.CreateTranslation(-1, -1, 0)
            * Matrix4x4.CreateScale(1, surface.TopRowFirst ? -1 : 1, 1);
        SetState(inWorld: false);
        foreach (var canvas in canvases)
        {
            Begin(canvas.Vertices, toClip);
            foreach (var batch in canvas.Batches)
            {
                Clip(batch.Clip, screenSize, surface);
                textures.Bind(batch.Texture);
                Draw(batch.FirstQuad, batch.QuadCount);
            }
        }

        // The scissor would otherwise also cut whatever is cleared or drawn next.
        gl.Disable(EnableCap.ScissorTest);
    }

    private void Clip(Rect? clip, Vector2 screenSize, in Surface surface)
    {
        gl.Switch(EnableCap.ScissorTest, clip.HasValue);
        if (clip is { } area)
        {
            var scale = new Vector2(surface.Width, surface.Height) / screenSize;
            var min = Vector2.Round(area.Min * scale);
            // A clip with its edges crossed becomes empty here. A negative size could not be cast
            // to the unsigned one that the scissor takes.
            var max = Vector2.Max(Vector2.Round(area.Max * scale), min);
            // With the top row first, the lower edge is measured from the other end: a bottom of
            // 200 on a surface 600 high starts at 400.
            gl.Scissor((int)min.X, (int)(surface.TopRowFirst ? surface.Height - max.Y : min.Y), (uint)(max.X - min.X), (uint)(max.Y - min.Y));
        }
    }

    private void SetState(bool inWorld)
    {
        program.Use();
        gl.BindVertexArray(layout);
        // Quads leave no depth behind, so among themselves the order of drawing decides. In the
        // world they are still tested against the depth already there.
        gl.DepthMask(false);
        gl.Enable(EnableCap.Blend);
        gl.Disable(EnableCap.CullFace);
        gl.Switch(EnableCap.DepthTest, inWorld);
        gl.Switch(EnableCap.PolygonOffsetFill, inWorld);
    }

    private void Draw(int firstQuad, int quads)
    {
        // In bytes, as OpenGL expects: quad 10 starts at 10 * 6 * 4 = 240.
        var offset = firstQuad * IndicesPerQuad * sizeof(int);
        gl.DrawElements(PrimitiveType.Triangles, (uint)(quads * IndicesPerQuad), DrawElementsType.UnsignedInt, (void*)offset);
        statistics.Count(quads * 2);
    }

    private void Attribute(uint index, int size, VertexAttribPointerType type, int offset)
    {
        gl.EnableVertexAttribArray(index);
        // Bytes are normalized, so the shader reads 255 as 1. Floats pass unchanged.
        gl.VertexAttribPointer(index, size, type, type == VertexAttribPointerType.UnsignedByte, (uint)sizeof(UiVertex), (void*)offset);
    }

    private void GrowIndices(int quads)
    {
        ReadOnlySpan<int> corners = [0, 1, 2, 2, 3, 0];
        var indices = new int[quads * IndicesPerQuad];
        for (var i = 0; i < indices.Length; i++)
        {
            // Index 8 belongs to quad 1 and is its third corner: 1 * 4 + 2 = 6. The whole quad
            // reads 4, 5, 6, 6, 7, 4.
            indices[i] = i / IndicesPerQuad * 4 + corners[i % IndicesPerQuad];
        }

        // Goes to the index buffer of the bound vertex array, so the layout must be bound before
        // this method is called.
        gl.BufferData<int>(BufferTargetARB.ElementArrayBuffer, indices, BufferUsageARB.StaticDraw);
        indexedQuads = quads;
    }
}
