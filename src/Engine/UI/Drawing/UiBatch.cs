namespace GaleFront.Engine.UI.Drawing;

/// <summary>A run of quads that share a texture and a clip rectangle: one draw call.</summary>
/// <param name="Clip">In pixels from the bottom left of the screen; null when nothing clips the run.</param>
public readonly record struct UiBatch(Texture Texture, Rect? Clip, int FirstQuad, int QuadCount);
