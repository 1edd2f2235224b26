using System.IO.Enumeration;
using System.Text.Json;

namespace GaleFront.Platform.Bundles;

/// <summary>content/bundles.json: which files of the content folder travel in which bundle. All others are built in.</summary>
public sealed class BundleList(IReadOnlyDictionary<string, BundleList.Entry> bundles)
{
    public const string FileName = "bundles.json";

    public IReadOnlyDictionary<string, Entry> Bundles => bundles;

    public static BundleList Parse(string json) =>
        new(JsonSerializer.Deserialize<Dictionary<string, Entry>>(json, JsonSerializerOptions.Web) ?? []);

    /// <summary>The bundle that carries a content file; null for a built-in one.</summary>
    public string? BundleOf(string path) =>
        bundles.FirstOrDefault(bundle => bundle.Value.Files.Any(pattern => FileSystemName.MatchesSimpleExpression(pattern, path, false))).Key;

    /// <param name="Files">Paths in the content folder; "*" stands for anything, subfolders too.</param>
    /// <param name="Asset">The name of the bundle's <see cref="BundleIndex"/>, if it has one.</param>
    public sealed record Entry(string[] Files, string? Asset);
}
