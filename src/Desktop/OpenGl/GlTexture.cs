/*
 * Keeps one OpenGL texture in step with an engine texture, doing the work when it is bound. The
 * first Bind makes the storage, and each Bind uploads waiting patches and then renews the mipmaps
 * if they are wanted and out of date. BeginDrawing goes through Bind as well, so the storage
 * exists before a framebuffer is attached to it.
 */
using Silk.NET.OpenGL;

namespace GaleFront.Desktop.OpenGl;

/// <summary>The graphics card's copy of a texture.</summary>
internal sealed unsafe class GlTexture : IDisposable
{
    private readonly GL gl;
    private readonly uint handle;
    private uint framebuffer;
    private bool hasMipmaps;
    /// <summary>
    /// Zero until the storage is made. At 256 by 256 it is 65536, which makes Bytes 262144, or
    /// 349525 with mipmaps.
    /// </summary>
    private long pixelCount;

    public GlTexture(GL gl)
    {
        this.gl = gl;
        handle = gl.GenTexture();
    }

    /// <summary>Mipmaps add a third.</summary>
    public long Bytes => pixelCount * 4 * (hasMipmaps ? 4 : 3) / 3;

    /// <summary>Binds the copy, brought up to date.</summary>
    public void Bind(Texture source, bool mipmapped)
    {
        gl.BindTexture(TextureTarget.Texture2D, handle);
        if (pixelCount == 0)
        {
            pixelCount = (long)source.Width * source.Height;

            // Some drivers refuse to draw into a texture whose own filter asks for mipmaps that it lacks.
            gl.TexParameter(TextureTarget.Texture2D, GLEnum.TextureMinFilter, (int)GLEnum.Linear);
            // Without pixels, waiting patches are expected to supply the content, so a null
            // pointer merely reserves the storage. With neither, zeros are uploaded, because
            // reserved storage has undefined content.
            fixed (byte* pixels = source.Pixels ?? (source.HasPatches ? null : new byte[pixelCount * 4]))
            {
                gl.TexImage2D(
                    TextureTarget.Texture2D, 0, InternalFormat.Rgba8, (uint)source.Width, (uint)source.Height, 0,
                    PixelFormat.Rgba, PixelType.UnsignedByte, pixels);
            }
        }

        while (source.TryTakePatch(out var patch))
        {
            // A patch changes only the full-size level, so the smaller ones no longer match it.
            hasMipmaps = false;
            using var raster = patch.Raster;
            gl.TexSubImage2D<byte>(
                TextureTarget.Texture2D, 0, patch.X, patch.Y, (uint)raster.Width, (uint)raster.Height, PixelFormat.Rgba, PixelType.UnsignedByte, raster.Pixels);
        }

        if (mipmapped && !hasMipmaps)
        {
            gl.GenerateMipmap(TextureTarget.Texture2D);
            hasMipmaps = true;
        }
    }

    /// <summary>The framebuffer that draws into the texture.</summary>
    public uint BeginDrawing(Texture source)
    {
        Bind(source, mipmapped: false);
        // What the caller is about to draw will outdate the mipmaps; the next mipmapped Bind makes
        // them again.
        hasMipmaps = false;
        if (framebuffer == 0)
        {
            framebuffer = gl.GenFramebuffer();
            gl.BindFramebuffer(FramebufferTarget.Framebuffer, framebuffer);
            gl.FramebufferTexture2D(FramebufferTarget.Framebuffer, FramebufferAttachment.ColorAttachment0, TextureTarget.Texture2D, handle, 0);
        }

        // It is left bound only when newly made, so callers must bind it themselves.
        return framebuffer;
    }

    public void Dispose()
    {
        // OpenGL ignores the zero of a texture that was never drawn into.
        gl.DeleteFramebuffer(framebuffer);
        gl.DeleteTexture(handle);
    }
}
