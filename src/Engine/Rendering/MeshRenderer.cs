namespace GaleFront.Engine.Rendering;

/// <summary>Draws a mesh at its node.</summary>
public sealed class MeshRenderer : Renderer
{
    public Mesh? Mesh { get; set; }

    /// <summary>Switch it off for the ground, which has nothing beneath it to shade.</summary>
    public bool CastShadows { get; set; } = true;

    /// <summary>Says that it hardly ever moves, so that its shadow is kept from frame to frame.</summary>
    public bool IsScenery { get; set; }

    /// <summary>Added to the material's texture offset.</summary>
    public Vector2 TextureOffset { get; set; }

    protected internal override void Submit(CameraPass pass)
    {
        if (Mesh is { TriangleCount: > 0 } mesh)
        {
            pass.Meshes.Add(this, mesh, new MeshInstance(Node.LocalToWorld, MainColor, Tint, TextureOffset), CastShadows);
        }
    }
}
