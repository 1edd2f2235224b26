/*
 * Sets an OpenGL capability from a condition, which saves callers a branch; it stays so until it
 * is changed again.
 */
using Silk.NET.OpenGL;

namespace GaleFront.Desktop.OpenGl;

/// <summary>Shorthands for OpenGL state.</summary>
internal static class GlExtensions
{
    public static void Switch(this GL gl, EnableCap capability, bool on)
    {
        if (on)
        {
            gl.Enable(capability);
        }
        else
        {
            gl.Disable(capability);
        }
    }
}
