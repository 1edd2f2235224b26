using System.Runtime.InteropServices;

namespace GaleFront.Engine.UI.Drawing;

/// <summary>
/// One corner of an interface quad, 28 bytes. The looks travel with the vertex so that they never split a batch. With a premultiplied
/// texel <c>t</c>, the renderer blends (one, one minus source alpha) this colour:
/// <code>
/// rgb = t.rgb * Color.rgb;
/// rgb = mix(rgb, dot(rgb, (0.30, 0.59, 0.11)), Grey) + Highlight * t.a * 0.6;
/// out = (rgb * Color.a, t.a * Color.a * (1 - Additive));
/// </code>
/// </summary>
/// <param name="Position">Pixels from the bottom left of the screen, or a world point for a world-space canvas.</param>
/// <param name="Uv">(0, 0) is the top left of the picture.</param>
/// <param name="Color">Bytes in memory: red, green, blue, alpha; not premultiplied.</param>
/// <param name="Look">Bytes in memory: grey, highlight, additive, unused; 255 is the full effect.</param>
[StructLayout(LayoutKind.Sequential, Pack = 4)]
public readonly record struct UiVertex(Vector3 Position, Vector2 Uv, uint Color, uint Look);
