using GaleFront.Platform.Web;

namespace GaleFront.Game.UI.Social;

/// <summary>Players' pictures from the web.</summary>
internal static class Avatars
{
    /// <summary>A download that fails leaves the image as it is.</summary>
    public static IEnumerator<Wait> Download(string? url, float side, Image image) => Fetch(url, picture => image.Sprite = Cut(picture, side));

    /// <summary>Calls back only when a picture has arrived.</summary>
    public static IEnumerator<Wait> Fetch(string? url, Action<Texture> onArrived)
    {
        if (string.IsNullOrEmpty(url))
        {
            yield break;
        }

        using var request = Http.Get(url);
        yield return Wait.For(request);
        if (request.Succeeded && Bitmaps.Decode(request.Bytes) is { } picture)
        {
            onArrived(picture);
        }
    }

    /// <summary>The square at the picture's lower left corner. A texture's first row is its top one.</summary>
    public static Sprite Cut(Texture picture, float side)
    {
        var share = Vector2.Min(Vector2.One, new Vector2(side) / new Vector2(picture.Width, picture.Height));
        return new Sprite("avatar", new Vector2(side), picture) { Uv = new Rect(0, 1, share.X, -share.Y) };
    }
}
