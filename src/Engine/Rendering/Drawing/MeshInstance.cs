using System.Runtime.InteropServices;

namespace GaleFront.Engine.Rendering.Drawing;

/// <summary>One placed copy of a mesh, laid out as the device reads it.</summary>
[StructLayout(LayoutKind.Sequential, Pack = 4)]
public readonly record struct MeshInstance(Matrix4x4 World, Color Color, Color Tint, Vector2 TextureOffset);
