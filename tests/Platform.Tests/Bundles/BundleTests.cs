/*
 * Checks bundles from packing to caching: what the packer puts in, which forged bundles the reader
 * refuses, and what the cache keeps on disk. Packer and cache work in a temporary folder, while
 * Forge writes the binary format by hand to produce bundles with bad names or lengths.
 */
using System.IO.Compression;
using GaleFront.Platform.Bundles;

namespace GaleFront.Platform.Tests.Bundles;

public sealed class BundleTests : IDisposable
{
    /// <summary>
    /// xUnit builds a new instance for each test case, so no case sees another's files.
    /// </summary>
    private readonly string folder = Directory.CreateTempSubdirectory("bundles-").FullName;

    public void Dispose() => Directory.Delete(folder, recursive: true);

    [Fact]
    public void The_packer_sorts_files_into_bundles_that_the_manifest_vouches_for()
    {
        Directory.CreateDirectory(Path.Combine(folder, "maps"));
        File.WriteAllText(Path.Combine(folder, "maps", "Desert.json"), "sand");
        // Does not match "maps/D*", so it has to stay out of the bundle.
        File.WriteAllText(Path.Combine(folder, "maps", "Steppe.json"), "built in");
        File.WriteAllText(Path.Combine(folder, BundleList.FileName), """{ "maps/hot": { "asset": "Index", "files": ["maps/D*"] } }""");

        var packer = new BundlePacker(folder, "2.1");
        var bytes = packer.Find("maps/hot")!;
        var bundle = AssetBundle.Unpack(bytes);

        Assert.Equal(KeyValuePair.Create("maps/Desert.json", "sand"u8.ToArray()), Assert.Single(bundle.Files));
        Assert.Equal(["Desert"], bundle.LoadAsset<BundleIndex>("Index")!.Names);
        // The manifest's hash is that of the packed bytes, not of the files inside.
        Assert.Equal(BundleHash.Of(bytes), BundleManifest.Read(AssetBundle.Unpack(packer.Find(BundleManifest.BundleName)!)).HashOf("maps/hot"));
        // Packing the same folder again must give identical bytes, or the hash would change
        // although no content did.
        Assert.Equal(bytes, new BundlePacker(folder, "2.1").Find("maps/hot"));
    }

    [Theory]
    [InlineData("../outside")]
    [InlineData("maps/../../outside")]
    [InlineData("/etc/outside")]
    [InlineData("maps\\..\\outside")]
    [InlineData("C:outside")]
    public void No_name_in_a_bundle_or_a_manifest_leads_outside(string name)
    {
        // With a length of zero the entry is complete without content, which leaves the name as
        // the reason for the refusal.
        Assert.Throws<InvalidDataException>(() => AssetBundle.Unpack(Forge(name, length: 0)));
        Assert.Throws<InvalidDataException>(() => BundleManifest.Read(BundleManifest.Describe(new Dictionary<string, byte[]> { [name] = [] })));
    }

    /// <summary>
    /// Forge writes no content after the length, so 10 promises more bytes than follow; the others
    /// try a negative and a huge size.
    /// </summary>
    [Theory]
    [InlineData(-1)]
    [InlineData(10)]
    [InlineData(int.MaxValue)]
    public void A_bundle_that_lies_about_a_size_is_refused(int length) => Assert.Throws<InvalidDataException>(() => AssetBundle.Unpack(Forge("file", length)));

    [Fact]
    public void The_cache_keeps_one_version_and_forgets_a_damaged_file()
    {
        var cache = new BundleCache(folder);
        byte[] old = [1], fresh = [2];
        cache.Store("maps/hot", old);
        cache.Store("maps/hot", fresh);

        Assert.True(cache.RemoveOtherVersions("maps/hot", BundleHash.Of(fresh)));
        Assert.False(cache.Holds("maps/hot", BundleHash.Of(old)));
        Assert.Equal(fresh, cache.Read("maps/hot", BundleHash.Of(fresh)));

        // Assert.Single also proves that one version is left. Its content changes but its name
        // does not, so Holds has to look at the bytes.
        File.WriteAllBytes(Assert.Single(Directory.GetFiles(folder, "*", SearchOption.AllDirectories)), [3]);
        Assert.False(cache.Holds("maps/hot", BundleHash.Of(fresh)));
    }

    private static byte[] Forge(string name, int length)
    {
        var packed = new MemoryStream();
        packed.Write("GFB1"u8);
        // Disposing the writer flushes the compressed data and closes the memory stream too;
        // ToArray still works after that.
        using (var writer = new BinaryWriter(new DeflateStream(packed, CompressionLevel.Fastest)))
        {
            writer.Write(1);
            writer.Write(name);
            writer.Write(length);
        }

        return packed.ToArray();
    }
}
