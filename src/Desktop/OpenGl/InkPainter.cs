/*
 * Draws a pass's outlines as one indexed list of triangles in a single colour, and does nothing
 * when there are none.
 */
using Silk.NET.OpenGL;

namespace GaleFront.Desktop.OpenGl;

/// <summary>Draws all the outlines of a view at once.</summary>
internal sealed class InkPainter(GL gl, FrameStatistics statistics)
{
    private readonly ShaderProgram program = new(gl, "ink");
    private readonly TriangleStream triangles = new(gl, statistics);

    public void Draw(CameraPass pass)
    {
        if (pass.Ink.Indices.IsEmpty)
        {
            return;
        }

        program.Use();
        program.Set("viewProjection", pass.ViewProjection);
        program.Set("ink", pass.Ink.Pen.Color);
        // OpenGL keeps whatever state the previous painter left, so all that matters here is set
        // again: depth tested and written, no offset or blending, and both sides of a triangle
        // visible.
        gl.DepthMask(true);
        gl.Enable(EnableCap.DepthTest);
        gl.Disable(EnableCap.PolygonOffsetFill);
        gl.Disable(EnableCap.Blend);
        gl.Disable(EnableCap.CullFace);
        triangles.Draw(pass.Ink.Points, pass.Ink.Indices);
    }
}
