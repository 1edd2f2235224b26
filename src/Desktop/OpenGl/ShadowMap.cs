using System.Runtime.InteropServices;
using Silk.NET.OpenGL;

namespace GaleFront.Desktop.OpenGl;

/// <summary>
/// The depth of the scene as the sun sees it. The casters' welded shapes are placed on the processor and drawn in one call, which costs
/// less than a call for each of the many small parts that units are made of.
/// </summary>
internal sealed unsafe class ShadowMap
{
    private readonly GL gl;
    private readonly FrameStatistics statistics;
    private readonly ShaderProgram program;
    private readonly Surface surface;
    private readonly uint layout;
    private readonly uint pointBuffer;
    private readonly List<Vector3> points = [];
    private readonly List<int> indices = [];

    public ShadowMap(GL gl, int size, FrameStatistics statistics)
    {
        (this.gl, this.statistics) = (gl, statistics);
        program = new ShaderProgram(gl, "shadow");

        // The map stays bound to its own unit for good.
        var texture = gl.GenTexture();
        gl.ActiveTexture(TextureUnit.Texture0 + ShaderProgram.ShadowMapUnit);
        gl.BindTexture(TextureTarget.Texture2D, texture);
        gl.TexImage2D(
            TextureTarget.Texture2D, 0, InternalFormat.DepthComponent32f, (uint)size, (uint)size, 0, PixelFormat.DepthComponent, PixelType.Float, null);
        gl.TexParameter(TextureTarget.Texture2D, GLEnum.TextureMinFilter, (int)GLEnum.Linear);
        gl.TexParameter(TextureTarget.Texture2D, GLEnum.TextureMagFilter, (int)GLEnum.Linear);
        gl.TexParameter(TextureTarget.Texture2D, GLEnum.TextureWrapS, (int)GLEnum.ClampToEdge);
        gl.TexParameter(TextureTarget.Texture2D, GLEnum.TextureWrapT, (int)GLEnum.ClampToEdge);
        gl.TexParameter(TextureTarget.Texture2D, GLEnum.TextureCompareMode, (int)GLEnum.CompareRefToTexture);
        gl.ActiveTexture(TextureUnit.Texture0 + ShaderProgram.PictureUnit);

        surface = new Surface(gl.GenFramebuffer(), size, size);
        surface.Bind(gl);
        gl.FramebufferTexture2D(FramebufferTarget.Framebuffer, FramebufferAttachment.DepthAttachment, TextureTarget.Texture2D, texture, 0);
        gl.DrawBuffer(DrawBufferMode.None);
        gl.ReadBuffer(ReadBufferMode.None);

        (layout, pointBuffer) = (gl.GenVertexArray(), gl.GenBuffer());
        gl.BindVertexArray(layout);
        gl.BindBuffer(BufferTargetARB.ArrayBuffer, pointBuffer);
        gl.BindBuffer(BufferTargetARB.ElementArrayBuffer, gl.GenBuffer());
        gl.EnableVertexAttribArray(0);
        gl.VertexAttribPointer(0, 3, VertexAttribPointerType.Float, false, 0, null);
    }

    public void Draw(ShadowList shadows)
    {
        points.Clear();
        indices.Clear();
        foreach (ref readonly var caster in shadows.Casters)
        {
            Add(caster.Mesh.Silhouette, caster.World * shadows.ViewProjection, caster.Mirrored);
        }

        surface.Bind(gl);
        gl.DepthMask(true);
        gl.Clear(ClearBufferMask.DepthBufferBit);
        gl.Enable(EnableCap.DepthTest);
        gl.Disable(EnableCap.CullFace);
        gl.Disable(EnableCap.PolygonOffsetFill);

        // The rim stays empty, so that whatever lies outside the map is in the sun.
        gl.Enable(EnableCap.ScissorTest);
        gl.Scissor(1, 1, (uint)surface.Width - 2, (uint)surface.Height - 2);
        program.Use();
        gl.BindVertexArray(layout);
        gl.BindBuffer(BufferTargetARB.ArrayBuffer, pointBuffer);
        gl.BufferData<Vector3>(BufferTargetARB.ArrayBuffer, CollectionsMarshal.AsSpan(points), BufferUsageARB.StreamDraw);
        gl.BufferData<int>(BufferTargetARB.ElementArrayBuffer, CollectionsMarshal.AsSpan(indices), BufferUsageARB.StreamDraw);
        gl.DrawElements(PrimitiveType.Triangles, (uint)indices.Count, DrawElementsType.UnsignedInt, null);
        gl.Disable(EnableCap.ScissorTest);
        statistics.Count(indices.Count / 3);
    }

    private void Add(Silhouette shape, Matrix4x4 toMap, bool mirrored)
    {
        var first = points.Count;
        foreach (var point in shape.Points)
        {
            points.Add(Vector3.Transform(point, toMap));
        }

        var placed = CollectionsMarshal.AsSpan(points)[first..];
        var source = shape.Indices;
        for (var i = 0; i < source.Length; i += 3)
        {
            var (a, b, c) = (source[i], source[i + (mirrored ? 2 : 1)], source[i + (mirrored ? 1 : 2)]);
            var (ab, ac) = (placed[b] - placed[a], placed[c] - placed[a]);

            // Faces that look away from the sun are dropped here, where it is cheapest.
            if (ab.X * ac.Y < ab.Y * ac.X)
            {
                indices.Add(first + a);
                indices.Add(first + b);
                indices.Add(first + c);
            }
        }
    }
}
