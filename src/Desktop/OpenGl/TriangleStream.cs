/*
 * Uploads points and indices anew at each Draw and draws them in one call. The caller chooses the
 * shader and the drawing state beforehand, as ShadowMap does.
 */
using Silk.NET.OpenGL;

namespace GaleFront.Desktop.OpenGl;

/// <summary>Draws bare triangles that the processor has placed anew for this frame.</summary>
internal sealed unsafe class TriangleStream
{
    private readonly GL gl;
    private readonly FrameStatistics statistics;
    private readonly uint layout;
    private readonly uint pointBuffer;

    public TriangleStream(GL gl, FrameStatistics statistics)
    {
        (this.gl, this.statistics) = (gl, statistics);
        (layout, pointBuffer) = (gl.GenVertexArray(), gl.GenBuffer());
        gl.BindVertexArray(layout);
        gl.BindBuffer(BufferTargetARB.ArrayBuffer, pointBuffer);
        gl.BindBuffer(BufferTargetARB.ElementArrayBuffer, gl.GenBuffer());
        gl.EnableVertexAttribArray(0);
        // A stride of 0 means tightly packed, which fits the 12 bytes of a Vector3.
        gl.VertexAttribPointer(0, 3, VertexAttribPointerType.Float, false, 0, null);
    }

    public void Draw(ReadOnlySpan<Vector3> points, ReadOnlySpan<int> indices)
    {
        // Comes first because the index buffer's binding belongs to the layout. Without it, the
        // indices would go into the buffer of whichever vertex array was bound last.
        gl.BindVertexArray(layout);
        gl.BindBuffer(BufferTargetARB.ArrayBuffer, pointBuffer);
        gl.BufferData(BufferTargetARB.ArrayBuffer, points, BufferUsageARB.StreamDraw);
        gl.BufferData(BufferTargetARB.ElementArrayBuffer, indices, BufferUsageARB.StreamDraw);
        gl.DrawElements(PrimitiveType.Triangles, (uint)indices.Length, DrawElementsType.UnsignedInt, null);
        statistics.Count(indices.Length / 3);
    }
}
