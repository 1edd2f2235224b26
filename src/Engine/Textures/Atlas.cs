using SkiaSharp;

namespace GaleFront.Engine.Textures;

/// <summary>The pages onto which pictures and letters are painted at the size they are shown, so that a screen takes few draw calls.</summary>
internal static class Atlas
{
    private const int PageSize = 2048;

    // A tall picture would take a shelf across the whole page and leave it all but empty.
    private const int WidestPacked = 640, TallestPacked = 192;
    private const int ShelfStep = 8;
    private const long PixelBudget = 8L * PageSize * PageSize;

    private static readonly List<Texture> Textures = [];
    private static readonly List<(int X, int Y, int Height)> Shelves = [];
    private static Texture? page;
    private static long pixelsInUse;
    private static bool hasLeftFirstScene;
    private static (Vector2 Screen, Scene? Scene) paintedFor;

    /// <summary>Changes when every region handed out so far has become void.</summary>
    public static int Generation { get; private set; }

    /// <summary>Starts afresh with each scene, and once the pages are full of sizes that may never be shown again. Only between frames.</summary>
    public static void Tidy()
    {
        // The first scene's pictures cover the second while it is built, and a start has no time to paint them twice.
        if (paintedFor.Scene is not null && paintedFor.Scene != Scenes.Active && !hasLeftFirstScene)
        {
            (paintedFor.Scene, hasLeftFirstScene) = (Scenes.Active, true);
        }

        if (paintedFor == (Screen.Size, Scenes.Active) && pixelsInUse <= PixelBudget)
        {
            return;
        }

        Textures.ForEach(static texture => texture.Dispose());
        Textures.Clear();
        (page, pixelsInUse, paintedFor) = (null, 0, (Screen.Size, Scenes.Active));
        Generation++;
    }

    public static TextureRegion Paint(int width, int height, Action<SKCanvas> paint)
    {
        var pixels = Rasterise(width, height, paint);
        return Store(pixels, width, height) with { Solid = SolidCore.Of(pixels, width, height) };
    }

    /// <summary>Premultiplied RGBA, top row first.</summary>
    public static byte[] Rasterise(int width, int height, Action<SKCanvas> paint)
    {
        using var bitmap = new SKBitmap(width, height, SKColorType.Rgba8888, SKAlphaType.Premul);
        using var canvas = new SKCanvas(bitmap);
        canvas.Clear(SKColors.Transparent);
        paint(canvas);
        return bitmap.Bytes;
    }

    private static TextureRegion Store(byte[] pixels, int width, int height)
    {
        if (width > WidestPacked || height > TallestPacked)
        {
            return new TextureRegion(Keep(Texture.HandedOver(width, height, pixels)), new Rect(0, 1, 1, -1));
        }

        // The edge is repeated once all round, so that filtering never reaches a neighbour.
        var (left, top) = Reserve(width + 2, height + 2);
        var framed = new byte[(width + 2) * (height + 2) * 4];
        for (var y = 0; y < height + 2; y++)
        {
            var source = pixels.AsSpan(Math.Clamp(y - 1, 0, height - 1) * width * 4, width * 4);
            var row = framed.AsSpan(y * (width + 2) * 4, (width + 2) * 4);
            source.CopyTo(row[4..]);
            source[..4].CopyTo(row);
            source[^4..].CopyTo(row[^4..]);
        }

        page!.Patch(new TexturePatch(left, top, width + 2, height + 2, framed));
        return new TextureRegion(page, new Rect(new Vector2(left + 1, top + 1 + height) / PageSize, new Vector2(width, -height) / PageSize));
    }

    private static (int X, int Y) Reserve(int width, int height)
    {
        // Every height takes a shelf across the whole page, so the tall ones come in few.
        var step = ShelfStep * (height <= 32 ? 1 : height <= 64 ? 2 : 4);
        height = (height + step - 1) / step * step;
        for (var i = 0; page is not null && i < Shelves.Count; i++)
        {
            var shelf = Shelves[i];
            if (height <= shelf.Height && height * 3 >= shelf.Height * 2 && shelf.X + width <= PageSize)
            {
                Shelves[i] = shelf with { X = shelf.X + width };
                return (shelf.X, shelf.Y);
            }
        }

        var top = Shelves is [.., var last] ? last.Y + last.Height : 0;
        if (page is null || top + height > PageSize)
        {
            (page, top) = (Keep(new Texture(PageSize, PageSize)), 0);
            Shelves.Clear();
        }

        Shelves.Add((width, top, height));
        return (0, top);
    }

    private static Texture Keep(Texture texture)
    {
        Textures.Add(texture);
        pixelsInUse += texture.Width * texture.Height;
        return texture;
    }
}
