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

    private static readonly List<Texture> Pages = [];
    private static readonly List<Texture> Loose = [];
    private static readonly List<(int X, int Y, int Height)> Shelves = [];
    private static readonly List<(Task<(Raster Raster, Rect Solid)> Work, Action<TextureRegion?> Deliver)> Orders = [];
    private static bool hasLeftFirstScene;
    private static (Vector2 Screen, Scene? Scene) paintedFor;

    /// <summary>Changes when every region handed out so far has become void.</summary>
    public static int Generation { get; private set; }

    /// <summary>
    /// Starts afresh with each scene, and once the pages are full of sizes that may never be shown again; then takes in what other threads
    /// have painted. Only between frames.
    /// </summary>
    public static void Tidy()
    {
        // The first scene's pictures cover the second while it is built, and a start has no time to paint them twice.
        if (paintedFor.Scene is not null && paintedFor.Scene != Scenes.Active && !hasLeftFirstScene)
        {
            (paintedFor.Scene, hasLeftFirstScene) = (Scenes.Active, true);
        }

        if (paintedFor != (Screen.Size, Scenes.Active) || PixelsOf(Pages) + PixelsOf(Loose) > PixelBudget)
        {
            // The first page is painted over, as a new one is slow to come by.
            Drop(Pages, keep: 1);
            Drop(Loose, keep: 0);
            Shelves.Clear();
            paintedFor = (Screen.Size, Scenes.Active);
            Generation++;
        }

        TakeDeliveries();
    }

    public static TextureRegion Paint(int width, int height, Action<SKCanvas> paint) => Store(Rasterise(width, height, paint));

    /// <summary>Paints onto a texture of its own, which the caller may dispose of early.</summary>
    public static TextureRegion PaintLoose(int width, int height, Action<SKCanvas> paint) => StoreLoose(Rasterise(width, height, paint));

    /// <summary>Paints on another thread, and delivers before a later frame or the next capture: the region, or null if painting failed.</summary>
    public static void Order(int width, int height, Action<SKCanvas> paint, Action<TextureRegion?> deliver) =>
        Orders.Add((Task.Run(() => Rasterise(width, height, paint)), deliver));

    private static void TakeDeliveries()
    {
        for (var i = 0; i < Orders.Count && PaintBudget.HasTime; i++)
        {
            var (work, deliver) = Orders[i];
            if (PaintBudget.IsLimited && !work.IsCompleted)
            {
                continue;
            }

            Orders.RemoveAt(i--);
            try
            {
                deliver(Store(work.GetAwaiter().GetResult()));
            }
            catch (Exception exception)
            {
                Log.Exception(exception, "A picture");
                deliver(null);
            }
        }
    }

    private static (Raster Raster, Rect Solid) Rasterise(int width, int height, Action<SKCanvas> paint)
    {
        var raster = Raster.Paint(width, height, paint);
        return (raster, SolidCore.Of(raster));
    }

    private static TextureRegion StoreLoose((Raster Raster, Rect Solid) picture)
    {
        Loose.Add(Texture.HandedOver(picture.Raster));
        return TextureRegion.Whole(Loose[^1]) with { Solid = picture.Solid };
    }

    private static TextureRegion Store((Raster Raster, Rect Solid) picture)
    {
        var (width, height) = (picture.Raster.Width, picture.Raster.Height);
        if (width > WidestPacked || height > TallestPacked)
        {
            return StoreLoose(picture);
        }

        // The edge is repeated once all round, so that filtering never reaches a neighbour.
        using var bare = picture.Raster;
        var (left, top) = Reserve(width + 2, height + 2);
        var framed = new Raster(width + 2, height + 2);
        Span<byte> from = bare.Pixels, to = framed.Pixels;
        for (var y = 0; y < height + 2; y++)
        {
            var source = from.Slice(Math.Clamp(y - 1, 0, height - 1) * width * 4, width * 4);
            var row = to.Slice(y * (width + 2) * 4, (width + 2) * 4);
            source.CopyTo(row[4..]);
            source[..4].CopyTo(row);
            source[^4..].CopyTo(row[^4..]);
        }

        Pages[^1].Patch(new TexturePatch(left, top, framed));
        var uv = new Rect(new Vector2(left + 1, top + 1 + height) / PageSize, new Vector2(width, -height) / PageSize);
        return new TextureRegion(Pages[^1], uv) { Solid = picture.Solid };
    }

    private static (int X, int Y) Reserve(int width, int height)
    {
        // Every height takes a shelf across the whole page, so the tall ones come in few.
        var step = ShelfStep * (height <= 32 ? 1 : height <= 64 ? 2 : 4);
        height = (height + step - 1) / step * step;
        for (var i = 0; i < Shelves.Count; i++)
        {
            var shelf = Shelves[i];
            if (height <= shelf.Height && height * 3 >= shelf.Height * 2 && shelf.X + width <= PageSize)
            {
                Shelves[i] = shelf with { X = shelf.X + width };
                return (shelf.X, shelf.Y);
            }
        }

        var top = Shelves is [.., var last] ? last.Y + last.Height : 0;
        if (Pages.Count == 0 || top + height > PageSize)
        {
            top = 0;
            Pages.Add(new Texture(PageSize, PageSize));
            Shelves.Clear();
        }

        Shelves.Add((width, top, height));
        return (0, top);
    }

    private static long PixelsOf(List<Texture> textures)
    {
        var pixels = 0L;
        foreach (var texture in textures)
        {
            pixels += texture.IsDisposed ? 0 : texture.Width * texture.Height;
        }

        return pixels;
    }

    private static void Drop(List<Texture> textures, int keep)
    {
        while (textures.Count > keep)
        {
            textures[^1].Dispose();
            textures.RemoveAt(textures.Count - 1);
        }
    }
}
