namespace GaleFront.Platform.Bundles;

/// <summary>The name, hash and size of every bundle. It travels as a bundle itself.</summary>
public sealed class BundleManifest
{
    public const string BundleName = "Release";

    private const string AssetName = "AssetBundleManifest";

    private readonly Dictionary<string, BundleHash> hashes = [];

    private BundleManifest()
    {
    }

    public IReadOnlyCollection<string> Names => hashes.Keys;

    public static AssetBundle Describe(IReadOnlyDictionary<string, byte[]> packed) => new AssetBundle().AddAsset(
        AssetName, packed.Select(bundle => new Entry(bundle.Key, BundleHash.Of(bundle.Value).ToString(), bundle.Value.Length)).ToArray());

    /// <exception cref="InvalidDataException">The bundle holds no manifest, or one with an unsafe name or hash.</exception>
    public static BundleManifest Read(AssetBundle bundle)
    {
        var manifest = new BundleManifest();
        foreach (var entry in bundle.LoadAsset<Entry?[]>(AssetName) ?? throw new InvalidDataException("The bundle holds no manifest"))
        {
            manifest.hashes[BundlePath.Check(entry?.Name)] = BundleHash.Parse(entry?.Hash);
        }

        return manifest;
    }

    public BundleHash? HashOf(string name) => hashes.TryGetValue(name, out var hash) ? hash : null;

    private sealed record Entry(string Name, string Hash, long Size);
}
