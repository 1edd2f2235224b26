namespace GaleFront.Engine.UI.Drawing;

/// <summary>What a node's parents do to the way it is drawn.</summary>
public record struct PaintState(float Alpha, float Grey, float Highlight, Rect? Clip, Matrix4x4 Transform);
