/*
 * Uploads a mesh once, when constructed, and then draws any number of instances of it from a
 * buffer that the caller owns. The constructor records in a vertex array what stays the same
 * between draws, and Draw fills in only where the instance data begins. Later changes to the
 * mesh's vertices or indices do not reach the copy.
 */
using Silk.NET.OpenGL;

namespace GaleFront.Desktop.OpenGl;

/// <summary>The graphics card's copy of a mesh.</summary>
internal sealed unsafe class GlMesh : IDisposable
{
    /// <summary>
    /// Attributes 0 to 3 come from the vertex and 4 to 10 from the instance; the shaders must use
    /// the same numbers.
    /// </summary>
    private const uint FirstInstanceAttribute = 4, InstanceAttributes = 7;

    private readonly GL gl;
    private readonly uint layout;
    private readonly uint vertices;
    private readonly uint indices;
    private readonly uint indexCount;

    public GlMesh(GL gl, Mesh mesh)
    {
        this.gl = gl;
        (layout, vertices, indices, indexCount) = (gl.GenVertexArray(), gl.GenBuffer(), gl.GenBuffer(), (uint)mesh.Indices.Length);
        gl.BindVertexArray(layout);
        gl.BindBuffer(BufferTargetARB.ArrayBuffer, vertices);
        gl.BufferData(BufferTargetARB.ArrayBuffer, mesh.Vertices, BufferUsageARB.StaticDraw);
        // The vertex array remembers this binding, so it has to be bound by now; Draw relies on
        // that and never binds the indices itself.
        gl.BindBuffer(BufferTargetARB.ElementArrayBuffer, indices);
        gl.BufferData(BufferTargetARB.ElementArrayBuffer, mesh.Indices, BufferUsageARB.StaticDraw);

        var (attribute, offset) = (0u, 0);
        // Floats per attribute, in the field order of MeshVertex: the offsets come to 0, 12, 24
        // and 40 bytes. A change to that struct must be matched here.
        foreach (var floats in (ReadOnlySpan<int>)[3, 3, 4, 4])
        {
            gl.EnableVertexAttribArray(attribute);
            gl.VertexAttribPointer(attribute++, floats, VertexAttribPointerType.Float, false, (uint)sizeof(MeshVertex), (void*)offset);
            offset += floats * sizeof(float);
        }

        for (var i = 0u; i < InstanceAttributes; i++)
        {
            gl.EnableVertexAttribArray(FirstInstanceAttribute + i);
            gl.VertexAttribDivisor(FirstInstanceAttribute + i, 1);
        }
    }

    /// <summary>The frame in which it was last drawn.</summary>
    public int LastFrame { get; private set; }

    /// <summary>Draws a run of the instances in a buffer. OpenGL 3.3 has no first-instance argument, so the attributes move instead.</summary>
    public void Draw(uint instanceBuffer, int first, int count)
    {
        LastFrame = Clock.Frame;
        gl.BindVertexArray(layout);
        // The pointers set below refer to whichever buffer is bound at that moment, so this comes
        // first.
        gl.BindBuffer(BufferTargetARB.ArrayBuffer, instanceBuffer);
        for (var i = 0u; i < InstanceAttributes; i++)
        {
            // With first = 10, the attribute for i = 2 starts 32 bytes into the eleventh instance.
            // The last attribute, at byte 96, has only two floats.
            var offset = first * sizeof(MeshInstance) + i * sizeof(Vector4);
            var floats = i == InstanceAttributes - 1 ? 2 : 4;
            gl.VertexAttribPointer(FirstInstanceAttribute + i, floats, VertexAttribPointerType.Float, false, (uint)sizeof(MeshInstance), (void*)offset);
        }

        gl.DrawElementsInstanced(PrimitiveType.Triangles, indexCount, DrawElementsType.UnsignedInt, null, (uint)count);
    }

    public void Dispose()
    {
        gl.DeleteVertexArray(layout);
        gl.DeleteBuffer(vertices);
        gl.DeleteBuffer(indices);
    }
}
