namespace GaleFront.Engine.Textures;

/// <summary>A picture that can be drawn. The host uploads its pixels when first needed, and again whenever its version changes.</summary>
public class Texture(int width, int height, byte[]? pixels = null) : IDisposable
{
    private static int lastId;

    public static Texture White { get; } = new(1, 1, [255, 255, 255, 255]);

    public int Width { get; protected set; } = width;

    public int Height { get; protected set; } = height;

    /// <summary>Premultiplied RGBA; the first row is the top and lies at v = 0. Null for a picture that only exists on the graphics card.</summary>
    public byte[]? Pixels { get; protected set; } = pixels;

    public int Version { get; private set; }

    /// <summary>Tiles, where other textures stretch their edge.</summary>
    public bool Repeats { get; init; }

    public bool IsDisposed { get; private set; }

    internal int Id { get; } = Interlocked.Increment(ref lastId);

    public void MarkChanged() => Version++;

    /// <summary>Lets the host free its copy.</summary>
    public void Dispose()
    {
        IsDisposed = true;
        GC.SuppressFinalize(this);
    }
}
