namespace GaleFront.Engine.Rendering;

/// <summary>One corner of a mesh.</summary>
/// <param name="Tint">How far the colour is multiplied by the renderer's "_TintColor": 1 on a light grey gives the side's colour.</param>
/// <param name="Glow">How far the corner ignores light and shadow: 1 for lamps, embers and coils.</param>
/// <param name="Uv">(0, 0) is the top left of the material's texture.</param>
public readonly record struct MeshVertex(Vector3 Position, Vector3 Normal, Color Color, float Tint = 0, float Glow = 0, Vector2 Uv = default);
