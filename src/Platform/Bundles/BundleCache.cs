using GaleFront.Platform.Storage;

namespace GaleFront.Platform.Bundles;

/// <summary>
/// Downloaded bundles on disk, as name/hash. The server's address is no part of the key: the local one changes its port at every
/// launch, and the hash says all there is to say about the content.
/// </summary>
public sealed class BundleCache(string folder)
{
    /// <summary>The last segment of a bundle's name, under which its versions are kept.</summary>
    public static string CacheName(string bundleName) => BundlePath.Check(bundleName[(bundleName.LastIndexOf('/') + 1)..]);

    public bool Holds(string bundleName, BundleHash hash) => Read(bundleName, hash) != null;

    /// <summary>The cached bytes; null when they are missing or no longer match their hash.</summary>
    public byte[]? Read(string bundleName, BundleHash hash)
    {
        var path = PathOf(bundleName, hash);
        byte[]? bytes = null;
        Try(() => bytes = File.Exists(path) ? File.ReadAllBytes(path) : null);
        return bytes != null && BundleHash.Of(bytes) == hash ? bytes : null;
    }

    public void Store(string bundleName, byte[] bytes) => Try(() => AtomicFile.Write(PathOf(bundleName, BundleHash.Of(bytes)), bytes));

    /// <summary>Returns whether there was any other version.</summary>
    public bool RemoveOtherVersions(string bundleName, BundleHash keep)
    {
        var kept = PathOf(bundleName, keep);
        string[] others = [];
        Try(() =>
        {
            others = [.. Directory.GetFiles(Path.GetDirectoryName(kept)!).Where(file => file != kept)];
            Array.ForEach(others, File.Delete);
        });
        return others.Length > 0;
    }

    // A full or read-only disk costs a download at the next launch; it must not stop this one.
    private static void Try(Action access) => Disk.Try("The bundle cache can't be used", access);

    private string PathOf(string bundleName, BundleHash hash) => Path.Combine(folder, CacheName(bundleName), hash.ToString());
}
