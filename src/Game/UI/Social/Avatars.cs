using GaleFront.Platform.Web;

namespace GaleFront.Game.UI.Social;

/// <summary>Players' pictures from the web.</summary>
internal static class Avatars
{
    /// <summary>Shows the square at the picture's lower left corner. A download that fails leaves the image as it is.</summary>
    public static IEnumerator<Wait> Download(string? url, float side, Image image)
    {
        if (string.IsNullOrEmpty(url))
        {
            yield break;
        }

        using var request = Http.Get(url);
        yield return Wait.For(request);
        if (request.Succeeded && Bitmaps.Decode(request.Bytes) is { } picture)
        {
            var share = Vector2.Min(Vector2.One, new Vector2(side) / new Vector2(picture.Width, picture.Height));
            image.Sprite = new Sprite("avatar", new Vector2(side), picture) { Uv = new Rect(Vector2.Zero, share) };
        }
    }
}
