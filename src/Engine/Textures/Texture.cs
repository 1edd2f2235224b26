namespace GaleFront.Engine.Textures;

/// <summary>A picture that can be drawn. The host uploads its pixels when first needed, and each patch before the next use.</summary>
public class Texture(int width, int height, byte[]? pixels = null) : IDisposable
{
    private static int lastId;

    private readonly Queue<TexturePatch> patches = [];

    public static Texture White { get; } = new(1, 1, [255, 255, 255, 255]);

    public static Texture Clear { get; } = new(1, 1, [0, 0, 0, 0]);

    public int Width { get; } = width;

    public int Height { get; } = height;

    /// <summary>Premultiplied RGBA; the first row is the top and lies at v = 0. Null for a picture that only exists on the graphics card.</summary>
    public byte[]? Pixels { get; } = pixels;

    public bool HasPatches => patches.Count > 0;

    public bool IsDisposed { get; private set; }

    internal int Id { get; } = Interlocked.Increment(ref lastId);

    /// <summary>A picture that nobody will read back: its pixels are let go of as soon as the host has them.</summary>
    public static Texture HandedOver(Raster raster)
    {
        var texture = new Texture(raster.Width, raster.Height);
        texture.Patch(new TexturePatch(0, 0, raster));
        return texture;
    }

    /// <summary>Paints a part of a texture that has no <see cref="Pixels"/>. What no patch has covered must not be drawn.</summary>
    public void Patch(TexturePatch patch) => patches.Enqueue(patch);

    public bool TryTakePatch(out TexturePatch patch) => patches.TryDequeue(out patch);

    /// <summary>Lets the host free its copy.</summary>
    public void Dispose()
    {
        IsDisposed = true;
        GC.SuppressFinalize(this);
    }
}
