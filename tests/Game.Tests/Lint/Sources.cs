/*
 * Searches the repository's files for names by regular expression and turns dead references into
 * test failures. In yields mentions, MustExist keeps those whose name is not found, and MustBeNone
 * fails with the resulting lines.
 */
using System.Text.RegularExpressions;

namespace GaleFront.Game.Tests.Lint;

/// <summary>A name that code or content uses, and where.</summary>
internal sealed record Mention(string Name, string Place);

/// <summary>Finds the names that the repository's files mention.</summary>
internal static class Sources
{
    private static readonly string Root = FindRoot(new DirectoryInfo(AppContext.BaseDirectory));

    public static IEnumerable<Mention> InCode(string pattern) => In("src", "*.cs", pattern);

    /// <summary>What the pattern's first group matches in the files under a folder.</summary>
    public static IEnumerable<Mention> In(string folder, string files, string pattern)
    {
        // Needs a first group, which becomes the name. Matching goes line by line, so a pattern
        // cannot span two lines.
        var regex = new Regex(pattern);
        return
            from file in Directory.EnumerateFiles(Path.Combine(Root, folder), files, SearchOption.AllDirectories)
            let path = Path.GetRelativePath(Root, file).Replace('\\', '/')
            where !path.Contains("/obj/") && !path.Contains("/bin/")
            from line in File.ReadLines(file).Index()
            where !line.Item.TrimStart().StartsWith("//", StringComparison.Ordinal)
            from match in regex.Matches(line.Item)
            select new Mention(match.Groups[1].Value, $"{path}:{line.Index + 1}");
    }

    /// <summary>Fails with one line for each mention that leads nowhere.</summary>
    public static void MustExist(this IEnumerable<Mention> mentions, string what, Func<string, bool> exists)
    {
        var all = mentions.ToList();
        // A search that finds nothing fails too; otherwise a moved file or outdated pattern would
        // make the check pass unnoticed.
        Assert.NotEmpty(all);
        all.Where(mention => !exists(mention.Name)).Select(mention => $"{mention.Place}: no {what} \"{mention.Name}\"").MustBeNone();
    }

    public static void MustBeNone(this IEnumerable<string> breaks)
    {
        // The list is made once, and a line that occurs several times is reported once.
        if (breaks.Distinct().ToList() is { Count: > 0 } found)
        {
            Assert.Fail(string.Join('\n', found));
        }
    }

    /// <summary>
    /// Climbs from the test binaries' folder to the one with the solution file; above the drive's
    /// root the parent is null.
    /// </summary>
    private static string FindRoot(DirectoryInfo? folder) =>
        folder is null ? throw new DirectoryNotFoundException("The tests run outside the repository.")
        : folder.EnumerateFiles("GaleFront.slnx").Any() ? folder.FullName
        : FindRoot(folder.Parent);
}
