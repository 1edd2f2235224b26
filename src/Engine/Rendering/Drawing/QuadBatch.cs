namespace GaleFront.Engine.Rendering.Drawing;

/// <summary>A run of world quads that share a texture: one draw call.</summary>
/// <param name="Order">Its place among the pass's blended batches.</param>
public readonly record struct QuadBatch(Texture Texture, QuadStyle Style, long Order, int FirstQuad, int QuadCount);
