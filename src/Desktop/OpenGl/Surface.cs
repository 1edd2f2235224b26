using Silk.NET.OpenGL;

namespace GaleFront.Desktop.OpenGl;

/// <summary>Something to draw on.</summary>
/// <param name="TopRowFirst">True for textures, which are stored the other way up from OpenGL's own buffers.</param>
internal readonly record struct Surface(uint Framebuffer, int Width, int Height, bool TopRowFirst = false)
{
    public void Bind(GL gl)
    {
        gl.BindFramebuffer(FramebufferTarget.Framebuffer, Framebuffer);
        gl.Viewport(0, 0, (uint)Width, (uint)Height);
    }

    public void CopyTo(GL gl, in Surface other, ClearBufferMask what = ClearBufferMask.ColorBufferBit)
    {
        var (bottom, top) = TopRowFirst == other.TopRowFirst ? (0, other.Height) : (other.Height, 0);
        gl.BindFramebuffer(FramebufferTarget.ReadFramebuffer, Framebuffer);
        gl.BindFramebuffer(FramebufferTarget.DrawFramebuffer, other.Framebuffer);
        gl.BlitFramebuffer(0, 0, Width, Height, 0, bottom, other.Width, top, what, BlitFramebufferFilter.Nearest);
    }
}
