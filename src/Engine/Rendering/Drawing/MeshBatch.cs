namespace GaleFront.Engine.Rendering.Drawing;

/// <summary>A run of instances that share a mesh and a material: one draw call.</summary>
/// <param name="Order">Its place among the pass's blended batches; 0 for an opaque one.</param>
public readonly record struct MeshBatch(Mesh Mesh, Material Material, bool Blended, bool Mirrored, long Order, int First, int Count);
