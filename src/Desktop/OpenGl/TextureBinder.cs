using Silk.NET.OpenGL;

namespace GaleFront.Desktop.OpenGl;

/// <summary>Hands textures to the shaders, each sampled as its use needs.</summary>
internal sealed class TextureBinder(GL gl)
{
    // Models' pictures are taken large and shown at many sizes; a slight bias keeps them crisp.
    private const float PictureSharpness = -0.5f;

    private readonly CopyCache<Texture, GlTexture> copies = new(_ => new GlTexture(gl), texture => texture.IsDisposed);
    private readonly uint plain = MakeSampler(gl, GLEnum.Linear, GLEnum.ClampToEdge, 0);
    private readonly uint picture = MakeSampler(gl, GLEnum.LinearMipmapLinear, GLEnum.ClampToEdge, PictureSharpness);
    private readonly uint tiles = MakeSampler(gl, GLEnum.LinearMipmapNearest, GLEnum.Repeat, 0);

    public void Bind(Texture texture, bool tiled = false)
    {
        var sampler = tiled || texture.Repeats ? tiles : texture is ModelPicture ? picture : plain;
        copies[texture].Bind(texture, mipmapped: sampler != plain);
        gl.BindSampler(ShaderProgram.PictureUnit, sampler);
    }

    public uint FramebufferOf(RenderTexture texture) => copies[texture].BeginDrawing(texture);

    public void Sweep() => copies.Sweep();

    private static uint MakeSampler(GL gl, GLEnum minFilter, GLEnum wrap, float bias)
    {
        var sampler = gl.GenSampler();
        gl.SamplerParameter(sampler, GLEnum.TextureMinFilter, (int)minFilter);
        gl.SamplerParameter(sampler, GLEnum.TextureMagFilter, (int)GLEnum.Linear);
        gl.SamplerParameter(sampler, GLEnum.TextureWrapS, (int)wrap);
        gl.SamplerParameter(sampler, GLEnum.TextureWrapT, (int)wrap);
        gl.SamplerParameter(sampler, GLEnum.TextureLodBias, bias);
        return sampler;
    }
}
