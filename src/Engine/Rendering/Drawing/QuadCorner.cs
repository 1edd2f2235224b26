namespace GaleFront.Engine.Rendering.Drawing;

/// <summary>One corner of a world quad. The uv (0, 0) is the top left of the texture.</summary>
public readonly record struct QuadCorner(Vector3 Position, Vector2 Uv, Color Color);
