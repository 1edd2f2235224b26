/*
 * Downloads pictures one by one and can later merge them into a single texture. GetTexture starts
 * a routine that tries up to two file formats, records the texture and its sprite, and announces
 * the sprite through OnSpriteLoad. PackToAtlas then rebuilds the recorded sprites on the shared
 * Atlas, hands them to the sprite manager and raises OnPackAtlas. The two lists run in parallel,
 * and both steps rely on that.
 */
using System.Text;
using GaleFront.Game.Core.Timing;
using GaleFront.Platform;
using GaleFront.Platform.Web;

namespace GaleFront.Game.Core.Sprites;

/// <summary>Fetches the item pictures that are neither built in nor in a bundle.</summary>
public sealed class DownloadTextureList : Component
{
    private const int AtlasSize = 2048;
    private const int AtlasPadding = 1;

    /// <summary>
    /// Entry i here belongs to entry i of _sprites, so add to both together and never reorder just
    /// one.
    /// </summary>
    private readonly List<Texture> _textures = [];
    private readonly List<Sprite> _sprites = [];

    /// <summary>
    /// Static, so a subscriber hears of downloads by any instance and stays referenced until it
    /// unsubscribes.
    /// </summary>
    public static event Action<Sprite>? OnSpriteLoad;

    public static event Action? OnPackAtlas;

    public Texture? Atlas { get; private set; }

    /// <summary>
    /// Only the preview name is escaped, so "big tank" becomes "big%20tank"; the folder, type and
    /// extension must already be fit for a URL.
    /// </summary>
    public static string getURL(SpriteManager.ImageLink link) =>
        $"{Settings.ResourcesUrl}{link.resourcesfolder}/{link.icontype}/{Uri.EscapeDataString(link.preview)}.{link.fileextansion}";

    public static Sprite GetSprite(Texture texture, string name = "") => new(name, new Vector2(texture.Width, texture.Height), texture);

    public static string DecodeLink(string link) => Encoding.UTF8.GetString(Convert.FromBase64String(link));

    public static void DebugPreview(Sprite sprite) => Log.Info(sprite.Uv.ToString());

    /// <summary>The picture arrives through <see cref="OnSpriteLoad"/>, or never if it exists in neither format.</summary>
    public void GetTexture(SpriteManager.ImageLink link) => StartRoutine(Download(link));

    /// <summary>Moves all the pictures so far onto one texture.</summary>
    public IEnumerator<Wait> PackToAtlas()
    {
        // The lists are read after this wait, so pictures that arrive during it are packed too.
        yield return CoroutineTools.WaitSecond_1;
        (Atlas, var places) = Bitmaps.Pack(_textures, AtlasSize, AtlasPadding);
        for (var i = 0; i < places.Length; i++)
        {
            // This is a new object: a sprite handed out earlier through OnSpriteLoad still draws
            // from its own texture. The name and size stay, and only the texture and the area
            // within it change.
            _sprites[i] = new Sprite(_sprites[i].Name, _sprites[i].Size, Atlas) { Uv = places[i] };
            ManagerUtility.Sprite.SetDownloadedSprite(_sprites[i]);
        }

        yield return Wait.Frame;
        OnPackAtlas?.Invoke();
    }

    private IEnumerator<Wait> Download(SpriteManager.ImageLink link)
    {
        // The link's own format goes first, then the other: png is followed by jpg, while jpg or
        // anything else is followed by png.
        foreach (var extension in new[] { link.fileextansion, link.fileextansion == "png" ? "jpg" : "png" })
        {
            using var request = Http.Get(getURL(link with { fileextansion = extension }));
            yield return Wait.For(request);
            // A failed request and bytes that can't be decoded are treated alike: the loop goes on
            // to the next format.
            if (request.Succeeded && Bitmaps.Decode(request.Bytes) is { } texture)
            {
                var sprite = GetSprite(texture, link.preview);
                _textures.Add(texture);
                _sprites.Add(sprite);
                OnSpriteLoad?.Invoke(sprite);
                yield break;
            }
        }
    }
}
