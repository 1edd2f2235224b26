using Silk.NET.OpenGL;

namespace GaleFront.Desktop.OpenGl;

/// <summary>The off-screen colour and depth that the world is drawn into. The interface is laid over it later, without multisampling.</summary>
internal sealed class WorldBuffer : IDisposable
{
    private readonly GL gl;
    private readonly List<uint> renderbuffers = [];
    private readonly Surface resolved;

    public WorldBuffer(GL gl, int width, int height, int samples)
    {
        (this.gl, Samples) = (gl, samples);
        Surface = resolved = new Surface(gl.GenFramebuffer(), width, height);
        Attach(Surface, FramebufferAttachment.ColorAttachment0, InternalFormat.Rgba8, samples);
        Attach(Surface, FramebufferAttachment.DepthAttachment, InternalFormat.DepthComponent24, samples);

        // Samples can only be merged into a buffer of the very same format and orientation.
        if (samples > 0)
        {
            resolved = Surface with { Framebuffer = gl.GenFramebuffer() };
            Attach(resolved, FramebufferAttachment.ColorAttachment0, InternalFormat.Rgba8, 0);
        }
    }

    public Surface Surface { get; }

    public int Samples { get; }

    /// <summary>The number of the draw that used it last.</summary>
    public int LastDraw { get; set; }

    public void CopyTo(in Surface target)
    {
        if (Samples > 0)
        {
            Surface.CopyTo(gl, resolved);
        }

        resolved.CopyTo(gl, target);
    }

    public void Dispose()
    {
        gl.DeleteFramebuffers([Surface.Framebuffer, resolved.Framebuffer]);
        renderbuffers.ForEach(gl.DeleteRenderbuffer);
    }

    private void Attach(in Surface surface, FramebufferAttachment attachment, InternalFormat format, int samples)
    {
        renderbuffers.Add(gl.GenRenderbuffer());
        surface.Bind(gl);
        gl.BindRenderbuffer(RenderbufferTarget.Renderbuffer, renderbuffers[^1]);
        gl.RenderbufferStorageMultisample(RenderbufferTarget.Renderbuffer, (uint)samples, format, (uint)surface.Width, (uint)surface.Height);
        gl.FramebufferRenderbuffer(FramebufferTarget.Framebuffer, attachment, RenderbufferTarget.Renderbuffer, renderbuffers[^1]);
    }
}
