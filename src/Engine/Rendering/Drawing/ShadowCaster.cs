namespace GaleFront.Engine.Rendering.Drawing;

/// <summary>One placed mesh as the sun sees it.</summary>
public readonly record struct ShadowCaster(Mesh Mesh, Matrix4x4 World, Box3 Bounds, bool Mirrored, bool IsScenery);
