using System.Text.Json;

namespace GaleFront.Dev;

/// <summary>Finds the tools, chapters and benchmarks, so that adding one takes nothing but its own file.</summary>
internal static class Catalogue
{
    public static List<T> Of<T>() =>
    [
        .. typeof(Catalogue).Assembly.GetTypes()
            .Where(type => !type.IsAbstract && type.IsAssignableTo(typeof(T)))
            .OrderBy(type => type.Name, StringComparer.Ordinal)
            .Select(type => (T)Activator.CreateInstance(type)!),
    ];

    /// <summary>"league-map" for a LeagueMapChapter with the suffix "Chapter".</summary>
    public static string NameOf(object entry, string suffix) =>
        JsonNamingPolicy.KebabCaseLower.ConvertName(entry.GetType().Name.Replace(suffix, "", StringComparison.Ordinal));
}
