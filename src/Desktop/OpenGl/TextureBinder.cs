/*
 * Keeps a graphics copy of each texture and binds it to the picture unit along with one of three
 * shared samplers. The public Bind methods choose the sampler, and the private one prepares the
 * copy to match. A bound sampler overrides the texture's own filter and wrap settings, so one
 * texture can be used in several ways.
 */
using Silk.NET.OpenGL;

namespace GaleFront.Desktop.OpenGl;

/// <summary>Hands textures to the shaders, each sampled as its use needs.</summary>
internal sealed class TextureBinder(GL gl, Quality quality)
{
    // Models' pictures are taken large and shown at many sizes; a slight bias keeps them crisp.
    private const float PictureSharpness = -0.5f;

    private readonly CopyCache<Texture, GlTexture> copies = new(_ => new GlTexture(gl), (texture, _) => texture.IsDisposed);
    private readonly uint plain = MakeSampler(gl, GLEnum.Linear, GLEnum.ClampToEdge, 0);
    private readonly uint picture = MakeSampler(gl, GLEnum.LinearMipmapLinear, GLEnum.ClampToEdge, PictureSharpness);
    private readonly uint tiles = MakeSampler(gl, quality.Mipmaps ? GLEnum.LinearMipmapLinear : GLEnum.Linear, GLEnum.Repeat, 0);

    public long Bytes => copies.Copies.Sum(copy => copy.Bytes);

    public void Bind(Texture texture, bool tiled = false) => Bind(texture, tiled ? tiles : texture is ModelShot ? picture : plain);

    /// <summary>
    /// The material must have a texture, which MeshPainter checks before it calls.
    /// </summary>
    public void Bind(Material material) => Bind(material.Texture!, material.TextureRepeats ? tiles : quality.Mipmaps ? picture : plain);

    public uint FramebufferOf(RenderTexture texture) => copies[texture].BeginDrawing(texture);

    public void Sweep() => copies.Sweep();

    private void Bind(Texture texture, uint sampler)
    {
        // Must agree with the sampler's filter: one that reads mipmaps finds a texture without
        // them incomplete and gets no picture from it.
        copies[texture].Bind(texture, mipmapped: sampler == picture || (sampler == tiles && quality.Mipmaps));
        gl.BindSampler(ShaderProgram.PictureUnit, sampler);
    }

    private static uint MakeSampler(GL gl, GLEnum minFilter, GLEnum wrap, float bias)
    {
        var sampler = gl.GenSampler();
        gl.SamplerParameter(sampler, GLEnum.TextureMinFilter, (int)minFilter);
        gl.SamplerParameter(sampler, GLEnum.TextureMagFilter, (int)GLEnum.Linear);
        gl.SamplerParameter(sampler, GLEnum.TextureWrapS, (int)wrap);
        gl.SamplerParameter(sampler, GLEnum.TextureWrapT, (int)wrap);
        // Added to the mipmap level that is computed, so -0.5 picks a level half a step finer.
        gl.SamplerParameter(sampler, GLEnum.TextureLodBias, bias);
        return sampler;
    }
}
