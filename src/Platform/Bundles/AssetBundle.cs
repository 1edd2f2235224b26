/*
 * Holds named byte arrays in memory and converts them to and from one compressed block. Files and
 * JSON records share one dictionary, with records set apart by a path prefix. Pack and ReadEntries
 * must agree on the order and types of what they write and read. AddFile checks every path,
 * whether it comes from the packer or from unpacked bytes.
 */
using System.IO.Compression;
using System.Text.Json;

namespace GaleFront.Platform.Bundles;

/// <summary>
/// Content files and named JSON records, packed as "GFB1" followed by a deflated list of entries: a count, then a name, a length
/// and the bytes of each.
/// </summary>
public sealed class AssetBundle
{
    private const string RecordFolder = "records/";
    /// <summary>
    /// Bounds the sum of all entries, not each one, so that a small download can't unpack into
    /// unlimited memory.
    /// </summary>
    private const int LargestUnpackedSize = 256 * 1024 * 1024;

    /// <summary>
    /// Makes a missing or null constructor value an error, which Read uses to tell that a record is
    /// of another type.
    /// </summary>
    private static readonly JsonSerializerOptions RecordFormat = new() { RespectNullableAnnotations = true, RespectRequiredConstructorParameters = true };

    /// <summary>
    /// Ordinal order makes the packed list independent of the order of adding and of the system's
    /// culture.
    /// </summary>
    private readonly SortedDictionary<string, byte[]> entries = new(StringComparer.Ordinal);

    private static ReadOnlySpan<byte> Signature => "GFB1"u8;

    /// <summary>The content files by their path in the content folder.</summary>
    public IReadOnlyDictionary<string, byte[]> Files =>
        entries.Where(entry => !entry.Key.StartsWith(RecordFolder, StringComparison.Ordinal)).ToDictionary();

    /// <exception cref="InvalidDataException">The bytes are not a sound bundle.</exception>
    public static AssetBundle Unpack(byte[] bytes)
    {
        if (!bytes.AsSpan().StartsWith(Signature))
        {
            throw new InvalidDataException("This is not a bundle");
        }

        var packed = new MemoryStream(bytes, Signature.Length, bytes.Length - Signature.Length);
        using var reader = new BinaryReader(new DeflateStream(packed, CompressionMode.Decompress));
        try
        {
            return ReadEntries(reader);
        }
        catch (Exception exception) when (exception is IOException or FormatException)
        {
            // A premature end arrives as an IOException, a malformed name length as a
            // FormatException. InvalidDataException is neither, so those from ReadEntries pass
            // through unchanged.
            throw new InvalidDataException("The bundle is cut short", exception);
        }
    }

    public AssetBundle AddFile(string path, byte[] bytes)
    {
        // A path added twice keeps the later bytes. The array is kept without a copy, so callers
        // must not change it afterwards.
        entries[BundlePath.Check(path)] = bytes;
        return this;
    }

    public AssetBundle AddAsset<T>(string name, T record) => AddFile(RecordFolder + name, JsonSerializer.SerializeToUtf8Bytes(record));

    /// <summary>The record of that name; null when there is none of this type.</summary>
    public T? LoadAsset<T>(string name) where T : class => entries.TryGetValue(RecordFolder + name, out var json) ? Read<T>(json) : null;

    public T[] LoadAllAssets<T>() where T : class =>
        [.. entries.Where(entry => entry.Key.StartsWith(RecordFolder, StringComparison.Ordinal)).Select(entry => Read<T>(entry.Value)).OfType<T>()];

    public byte[] Pack()
    {
        var packed = new MemoryStream();
        packed.Write(Signature);
        // The writer has to be disposed before ToArray, since only then does the deflate stream
        // write its last block. ToArray still works on the closed memory stream.
        using (var writer = new BinaryWriter(new DeflateStream(packed, CompressionLevel.Optimal)))
        {
            writer.Write(entries.Count);
            foreach (var (path, bytes) in entries)
            {
                writer.Write(path);
                writer.Write(bytes.Length);
                writer.Write(bytes);
            }
        }

        return packed.ToArray();
    }

    private static AssetBundle ReadEntries(BinaryReader reader)
    {
        var bundle = new AssetBundle();
        var room = LargestUnpackedSize;
        for (var left = reader.ReadInt32(); left > 0; left--)
        {
            var path = reader.ReadString();
            var length = reader.ReadInt32();
            // Checked before the array is allocated. After an entry of 200 MiB, 56 MiB of room
            // remain, so one of 60 MiB is refused.
            if (length < 0 || length > room)
            {
                throw new InvalidDataException($"{path} has an impossible size");
            }

            room -= length;
            var bytes = new byte[length];
            // A decompressing stream may return fewer bytes than asked for; ReadExactly goes on
            // until the array is full or throws at the end.
            reader.BaseStream.ReadExactly(bytes);
            bundle.AddFile(path, bytes);
        }

        return bundle;
    }

    private static T? Read<T>(byte[] json) where T : class
    {
        try
        {
            return JsonSerializer.Deserialize<T>(json, RecordFormat);
        }
        catch (JsonException)
        {
            // Null means "not a T", which lets LoadAllAssets try every record and drop the
            // misfits.
            return null;
        }
    }
}
