using System.Text;

namespace GaleFront.Engine.Core;

/// <summary>
/// The game's files by their path inside the content folder, such as "art/icons/gold.svg": those built in, and those of the mounted
/// bundles. Only listed files can be read, so no name reaches outside. Any thread may read them.
/// </summary>
public static class Content
{
    private static readonly Lock Gate = new();
    private static readonly Dictionary<string, IReadOnlyDictionary<string, byte[]>> Bundles = [];
    private static readonly List<string> Withheld = [];
    private static HashSet<string>? builtIn;
    private static ILookup<string, string>? pathsByFileName;

    /// <summary>The folder beside the executable.</summary>
    public static string Root { get; } = Path.Combine(AppContext.BaseDirectory, "content");

    private static HashSet<string> BuiltIn => builtIn ??=
    [
        .. Directory.EnumerateFiles(Root, "*", SearchOption.AllDirectories).Select(file => Path.GetRelativePath(Root, file).Replace('\\', '/')),
    ];

    private static IEnumerable<string> AllPaths => BuiltIn.Union(Bundles.Values.SelectMany(files => files.Keys)).Order(StringComparer.Ordinal);

    public static bool Exists(string path)
    {
        lock (Gate)
        {
            return BuiltIn.Contains(path) || Bundles.Values.Any(files => files.ContainsKey(path));
        }
    }

    /// <summary>The path of the file of that name, wherever it lies, or null.</summary>
    public static string? Find(string fileName)
    {
        lock (Gate)
        {
            return (pathsByFileName ??= AllPaths.ToLookup(path => Path.GetFileName(path)))[fileName].FirstOrDefault();
        }
    }

    /// <summary>The paths of all files in a folder and below it, in order.</summary>
    public static IEnumerable<string> List(string folder)
    {
        lock (Gate)
        {
            return [.. AllPaths.Where(path => path.StartsWith(folder + '/', StringComparison.Ordinal))];
        }
    }

    public static byte[] ReadBytes(string path)
    {
        using var alone = Gate.EnterScope();
        foreach (var files in Bundles.Values)
        {
            if (files.TryGetValue(path, out var bytes))
            {
                return bytes;
            }
        }

        return BuiltIn.Contains(path)
            ? File.ReadAllBytes(Path.Combine(Root, path))
            : throw new FileNotFoundException($"There is no content file \"{path}\".");
    }

    public static string ReadText(string path) => Encoding.UTF8.GetString(ReadBytes(path));

    /// <summary>The text of a file that is installed but withheld, by its bare name; null for any other.</summary>
    public static string? ReadWithheld(string fileName)
    {
        lock (Gate)
        {
            return Withheld.Find(path => Path.GetFileName(path) == fileName) is { } path ? File.ReadAllText(Path.Combine(Root, path)) : null;
        }
    }

    /// <summary>Takes files off the built-in list: they lie in the folder for the server to pack, and must come with their bundle.</summary>
    public static void Withhold(Predicate<string> belongsToBundle)
    {
        using var alone = Gate.EnterScope();
        Withheld.AddRange(BuiltIn.Where(path => belongsToBundle(path)));
        BuiltIn.ExceptWith(Withheld);
        pathsByFileName = null;
    }

    public static void Mount(string bundle, IReadOnlyDictionary<string, byte[]> files)
    {
        using var alone = Gate.EnterScope();
        Bundles[bundle] = files;
        pathsByFileName = null;
    }

    public static void Unmount(string bundle)
    {
        using var alone = Gate.EnterScope();
        Bundles.Remove(bundle);
        pathsByFileName = null;
    }
}
