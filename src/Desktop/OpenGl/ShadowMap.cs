using System.Runtime.InteropServices;
using Silk.NET.OpenGL;

namespace GaleFront.Desktop.OpenGl;

/// <summary>
/// The depth of the scene as the sun sees it. The casters' welded shapes are placed on the processor and drawn in one call, which costs
/// less than a call for each of the many small parts that units are made of. The scenery has a layer of its own, which is drawn again
/// only when the view moves.
/// </summary>
internal sealed unsafe class ShadowMap
{
    private readonly GL gl;
    private readonly ShaderProgram program;
    private readonly Surface sceneryLayer;
    private readonly Surface surface;
    private readonly TriangleStream triangles;
    private readonly List<Vector3> points = [];
    private readonly List<int> indices = [];
    private (Matrix4x4 View, int Casters) sceneryDrawn;

    public ShadowMap(GL gl, int size, FrameStatistics statistics)
    {
        this.gl = gl;
        triangles = new TriangleStream(gl, statistics);
        program = new ShaderProgram(gl, "shadow");

        // The one made last stays bound to the map's unit for good.
        gl.ActiveTexture(TextureUnit.Texture0 + ShaderProgram.ShadowMapUnit);
        sceneryLayer = MakeDepthSurface(size);
        surface = MakeDepthSurface(size);
        gl.ActiveTexture(TextureUnit.Texture0 + ShaderProgram.PictureUnit);
    }

    public void Draw(ShadowList shadows)
    {
        gl.DepthMask(true);
        gl.Enable(EnableCap.DepthTest);
        gl.Disable(EnableCap.CullFace);
        gl.Disable(EnableCap.PolygonOffsetFill);
        if (FingerprintOfScenery(shadows) is not { } scenery)
        {
            surface.Bind(gl);
            gl.Clear(ClearBufferMask.DepthBufferBit);
        }
        else
        {
            if (sceneryDrawn != (shadows.ViewProjection, scenery))
            {
                sceneryDrawn = (shadows.ViewProjection, scenery);
                sceneryLayer.Bind(gl);
                gl.Clear(ClearBufferMask.DepthBufferBit);
                DrawCasters(shadows, scenery: true);
            }

            sceneryLayer.CopyTo(gl, surface, ClearBufferMask.DepthBufferBit);
            surface.Bind(gl);
        }

        DrawCasters(shadows, scenery: false);
    }

    private static int? FingerprintOfScenery(ShadowList shadows)
    {
        int? fingerprint = null;
        foreach (ref readonly var caster in shadows.Casters)
        {
            // A sum, because the order of the casters changes as others come and go.
            if (caster.IsScenery)
            {
                fingerprint = (fingerprint ?? 0) + HashCode.Combine(caster.Mesh, caster.World);
            }
        }

        return fingerprint;
    }

    private Surface MakeDepthSurface(int size)
    {
        var texture = gl.GenTexture();
        gl.BindTexture(TextureTarget.Texture2D, texture);
        gl.TexImage2D(
            TextureTarget.Texture2D, 0, InternalFormat.DepthComponent16, (uint)size, (uint)size, 0, PixelFormat.DepthComponent, PixelType.Float, null);
        gl.TexParameter(TextureTarget.Texture2D, GLEnum.TextureMinFilter, (int)GLEnum.Linear);
        gl.TexParameter(TextureTarget.Texture2D, GLEnum.TextureMagFilter, (int)GLEnum.Linear);
        gl.TexParameter(TextureTarget.Texture2D, GLEnum.TextureWrapS, (int)GLEnum.ClampToEdge);
        gl.TexParameter(TextureTarget.Texture2D, GLEnum.TextureWrapT, (int)GLEnum.ClampToEdge);
        gl.TexParameter(TextureTarget.Texture2D, GLEnum.TextureCompareMode, (int)GLEnum.CompareRefToTexture);

        var made = new Surface(gl.GenFramebuffer(), size, size);
        made.Bind(gl);
        gl.FramebufferTexture2D(FramebufferTarget.Framebuffer, FramebufferAttachment.DepthAttachment, TextureTarget.Texture2D, texture, 0);
        gl.DrawBuffer(DrawBufferMode.None);
        gl.ReadBuffer(ReadBufferMode.None);
        return made;
    }

    private void DrawCasters(ShadowList shadows, bool scenery)
    {
        points.Clear();
        indices.Clear();
        foreach (ref readonly var caster in shadows.Casters)
        {
            if (caster.IsScenery == scenery)
            {
                Add(caster.Mesh.Silhouette, caster.World * shadows.ViewProjection, caster.Mirrored);
            }
        }

        // The rim stays empty, so that whatever lies outside the map is in the sun.
        gl.Enable(EnableCap.ScissorTest);
        gl.Scissor(1, 1, (uint)surface.Width - 2, (uint)surface.Height - 2);
        program.Use();
        triangles.Draw(CollectionsMarshal.AsSpan(points), CollectionsMarshal.AsSpan(indices));
        gl.Disable(EnableCap.ScissorTest);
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

            // Faces that look away from the sun or fall between the texels are dropped here, where it is cheapest.
            if (ab.X * ac.Y < ab.Y * ac.X && SpansTexel(placed[a].AsVector2(), placed[b].AsVector2(), placed[c].AsVector2()))
            {
                indices.Add(first + a);
                indices.Add(first + b);
                indices.Add(first + c);
            }
        }
    }

    private bool SpansTexel(Vector2 a, Vector2 b, Vector2 c)
    {
        var low = Vector2.Round(Vector2.MinNative(Vector2.MinNative(a, b), c) * (surface.Width / 2f));
        var high = Vector2.Round(Vector2.MaxNative(Vector2.MaxNative(a, b), c) * (surface.Width / 2f));
        return low.X < high.X && low.Y < high.Y;
    }
}
