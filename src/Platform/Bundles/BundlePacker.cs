using GaleFront.Platform.Storage;

namespace GaleFront.Platform.Bundles;

/// <summary>Packs a content folder into the listed bundles, the version bundle and the manifest: once, when first asked, from any thread.</summary>
public sealed class BundlePacker(string contentDir, string appVersion)
{
    public const string RoutePrefix = "/resources/" + RemoteFolder;

    /// <summary>Where the bundles lie among a server's resources.</summary>
    public const string RemoteFolder = "AssetBundles/Android/Release/";

    /// <summary>The manifest's file name in a folder of bundles shipped with the application.</summary>
    public const string LocalManifestName = "Android";

    private readonly Lazy<Dictionary<string, byte[]>> packed = new(() => PackAll(contentDir, appVersion));

    public byte[]? Find(string name) => packed.Value.GetValueOrDefault(name);

    /// <summary>Writes the set as files, for a build that ships its bundles.</summary>
    public void WriteTo(string folder)
    {
        foreach (var (name, bytes) in packed.Value)
        {
            AtomicFile.Write(Path.Combine(folder, name == BundleManifest.BundleName ? LocalManifestName : name), bytes);
        }
    }

    private static Dictionary<string, byte[]> PackAll(string contentDir, string appVersion)
    {
        var list = BundleList.Parse(File.ReadAllText(Path.Combine(contentDir, BundleList.FileName)));
        var files = Directory.EnumerateFiles(contentDir, "*", SearchOption.AllDirectories)
            .Select(file => Path.GetRelativePath(contentDir, file).Replace('\\', '/'))
            .Order(StringComparer.Ordinal)
            .ToLookup(list.BundleOf);

        var all = list.Bundles.ToDictionary(bundle => BundlePath.Check(bundle.Key), bundle => Pack(contentDir, files[bundle.Key], bundle.Value.Asset));
        all[AssetBundlesVersionControl.BundleName] =
            new AssetBundle().AddAsset(AssetBundlesVersionControl.AssetName, new AssetBundlesVersionControl(appVersion)).Pack();
        all[BundleManifest.BundleName] = BundleManifest.Describe(all).Pack();
        return all;
    }

    private static byte[] Pack(string contentDir, IEnumerable<string> paths, string? indexName)
    {
        var bundle = new AssetBundle();
        var names = new List<string>();
        foreach (var path in paths)
        {
            bundle.AddFile(path, File.ReadAllBytes(Path.Combine(contentDir, path)));
            names.Add(Path.GetFileNameWithoutExtension(path));
        }

        return (indexName == null ? bundle : bundle.AddAsset(indexName, new BundleIndex([.. names]))).Pack();
    }
}
