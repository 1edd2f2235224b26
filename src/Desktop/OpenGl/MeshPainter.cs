/*
 * Uploads a pass's instance data once, then draws its batches from that one buffer. Begin must
 * come before the pass's first Draw, since it fills the buffer and forgets which programs hold the
 * pass's values. Draw derives a shader variant from the material, has Use make it current, sets
 * the material's values and the drawing state, and draws the cached mesh. Sweep is for letting go
 * of mesh copies that have gone idle.
 */
using Silk.NET.OpenGL;

namespace GaleFront.Desktop.OpenGl;

/// <summary>Draws batches of meshes, each with the cheapest variant of the shader that its material allows.</summary>
internal sealed class MeshPainter(GL gl, Quality quality, TextureBinder textures, FrameStatistics statistics)
{
    // In shadow texels. Enough to keep a face from shading itself under the widest filter.
    private const float ShadowLift = 1.6f;

    // In frames. A mesh is quick to copy again, and the menu's are of no use in a battle.
    private const int LongestIdle = 150;

    private readonly CopyCache<Mesh, GlMesh> meshes = new(mesh => new GlMesh(gl, mesh), (_, copy) => Clock.Frame - copy.LastFrame > LongestIdle);
    /// <summary>
    /// Indexed by the combined flags: four flags give the values 0 to 15, so twice the highest flag
    /// is the length. A new flag must take its place in this size.
    /// </summary>
    private readonly ShaderProgram?[] programs = new ShaderProgram?[(int)Variant.EdgeFog * 2];
    private readonly uint instanceBuffer = gl.GenBuffer();
    /// <summary>
    /// One bit for each variant whose program already holds the values of the current pass.
    /// </summary>
    private int programsSetUp;

    [Flags]
    private enum Variant
    {
        Lit = 1,
        Shadowed = 2,
        Textured = 4,
        EdgeFog = 8,
    }

    public void Begin(CameraPass pass)
    {
        programsSetUp = 0;
        gl.BindBuffer(BufferTargetARB.ArrayBuffer, instanceBuffer);
        gl.BufferData(BufferTargetARB.ArrayBuffer, pass.Meshes.Instances, BufferUsageARB.StreamDraw);
    }

    public void Draw(CameraPass pass, in MeshBatch batch)
    {
        var material = batch.Material;
        var fogWidth = material.GetFloat(ShaderValues.FogWidth);
        // Shadows need a lit material that receives them and at least one caster. A lit, textured
        // material without fog in a pass without casters gives 1 + 4 = 5.
        var variant = (material.Lit ? Variant.Lit : 0)
            | (material is { Lit: true, ReceiveShadows: true } && !pass.Shadows.Casters.IsEmpty ? Variant.Shadowed : 0)
            | (material.Texture is null ? 0 : Variant.Textured)
            | (fogWidth > 0 ? Variant.EdgeFog : 0);
        var program = Use(variant, pass);

        var additive = material.Blend == BlendMode.Additive;
        program.Set("surface", new Vector4(additive ? 0 : 1, batch.Blended ? 0 : 1, 1f / quality.ShadowMapSize, 0));
        program.Set("hazeColor", material.Hazy && !additive ? pass.Lighting.HazeColor : Color.Clear);
        if (material.Texture is not null)
        {
            var offset = material.TextureOffset + material.Drift * material.GetFloat(ShaderValues.TimeProgress);
            program.Set("uvTransform", new Vector4(material.TextureScale, offset.X, offset.Y));
            textures.Bind(material);
        }

        if (fogWidth > 0)
        {
            // The alpha carries the reciprocal of the width, so 4 becomes 0.25. The check above
            // keeps the divisor over zero.
            program.Set("fogColor", (additive ? Color.Black : material.GetColor(ShaderValues.FogColor)).WithAlpha(1 / fogWidth));
            program.Set("fogBox", new Vector4(
                material.GetFloat(ShaderValues.XMin), material.GetFloat(ShaderValues.YMin),
                material.GetFloat(ShaderValues.XMax), material.GetFloat(ShaderValues.YMax)));
        }

        // A solid thing that is fading still hides its own far side.
        gl.DepthMask(material.Blend == BlendMode.Opaque);
        gl.Switch(EnableCap.DepthTest, true);
        gl.Switch(EnableCap.PolygonOffsetFill, material.Blend != BlendMode.Opaque);
        gl.Switch(EnableCap.Blend, batch.Blended);
        gl.Switch(EnableCap.CullFace, !material.DoubleSided);
        // Mirroring reverses the winding of a mesh, so the front side must swap too, or culling
        // would remove the wrong faces.
        gl.FrontFace(batch.Mirrored ? FrontFaceDirection.Ccw : FrontFaceDirection.CW);
        meshes[batch.Mesh].Draw(instanceBuffer, batch.First, batch.Count);
        statistics.Count(batch.Mesh.TriangleCount * batch.Count);
    }

    public void Sweep() => meshes.Sweep();

    private ShaderProgram Use(Variant variant, CameraPass pass)
    {
        var program = programs[(int)variant] ??= new ShaderProgram(gl, "mesh", SwitchesOf(variant));
        program.Use();
        // Uniforms stay with their program, so the values below are set once per variant and pass.
        // Variant 5 is tested with bit 32.
        if ((programsSetUp & 1 << (int)variant) != 0)
        {
            return program;
        }

        programsSetUp |= 1 << (int)variant;
        var light = pass.Lighting;
        // The floor keeps the division below finite when the haze starts and ends at the same
        // distance.
        var hazeDepth = MathF.Max(light.HazeEnd - light.HazeStart, 0.001f);
        program.Set("viewProjection", pass.ViewProjection);
        program.Set("toShadowMap", pass.Shadows.ViewProjection);
        program.Set("eye", new Vector4(pass.Position, 1));
        // The lift is turned from texels into the units of the map's size: 1.6 texels of a 1024
        // map with size 64 make 0.1.
        program.Set("toSun", new Vector4(-Vector3.Normalize(light.SunDirection), ShadowLift * pass.Shadows.Size / quality.ShadowMapSize));
        program.Set("sunColor", light.SunColor);
        program.Set("skyColor", light.SkyColor);
        program.Set("bounceColor", light.BounceColor);
        program.Set("rimColor", light.RimColor);
        // The dot product of this plane and a point (x, y, z, 1) is 0 where the haze starts and 1
        // where it ends. With a range of 20 to 70 and a unit forward vector, a point 45 ahead
        // gives 0.5.
        program.Set("hazePlane", new Vector4(pass.Forward, -Vector3.Dot(pass.Forward, pass.Position) - light.HazeStart) / hazeDepth);
        return program;
    }

    private string[] SwitchesOf(Variant variant) =>
    [
        variant.HasFlag(Variant.Lit) ? "LIT" : "UNLIT",
        variant.HasFlag(Variant.Shadowed) ? "SHADOWED" : "UNSHADOWED",
        variant.HasFlag(Variant.Textured) ? "TEXTURED" : "PLAIN",
        variant.HasFlag(Variant.EdgeFog) ? "EDGE_FOG" : "CLEAR",
        quality.SoftShadows ? "SOFT_SHADOWS" : "HARD_SHADOWS",
    ];
}
