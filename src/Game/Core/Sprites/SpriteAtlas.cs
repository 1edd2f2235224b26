using GaleFront.Platform.Bundles;

namespace GaleFront.Game.Core.Sprites;

/// <summary>A set of pictures that belong together: a folder of the built-in art, or what one bundle brings.</summary>
public sealed class SpriteAtlas(IEnumerable<Sprite> sprites)
{
    public IReadOnlyList<Sprite> Sprites { get; } = [.. sprites];

    /// <param name="folder">Under content/art.</param>
    public static SpriteAtlas Folder(string folder) => Of(Content.List($"art/{folder}").Select(path => Path.GetFileNameWithoutExtension(path)));

    /// <summary>The atlas of a mounted bundle; null when it has none of that name.</summary>
    public static SpriteAtlas? Read(AssetBundle? bundle, string name) => bundle?.LoadAsset<BundleIndex>(name) is { } index ? Of(index.Names) : null;

    private static SpriteAtlas Of(IEnumerable<string> names) => new(names.Select(name => Pictures.Get(name)));
}
