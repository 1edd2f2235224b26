using Newtonsoft.Json.Linq;

namespace GaleFront.Game.Core.Localisation;

/// <summary>The text tables of all languages, and the language in use.</summary>
public static class Lang
{
    public const string English = "en";
    public const string Russian = "ru";

    private static Dictionary<string, Dictionary<string, string>>? locales;

    public static event Action? OnLanguageChanged;

    public static IReadOnlyList<string> languagesList { get; } = [English, Russian];

    public static string? currentLanguage { get; private set; }

    public static bool localeDictionaryInitialized => locales != null;

    public static string? GetCurrentLanguage() => currentLanguage;

    /// <summary>Reads a file of "key,value" lines. A language is loaded once; a second file for it is ignored.</summary>
    public static void LoadLanguage(string? language, byte[] data)
    {
        locales ??= [];
        if (!string.IsNullOrEmpty(language) && !locales.ContainsKey(language))
        {
            locales[language] = Parse(data);
        }
    }

    public static void ChangeLanguage(string newLanguage)
    {
        if (string.IsNullOrEmpty(currentLanguage) || currentLanguage != newLanguage)
        {
            currentLanguage = newLanguage;
            OnLanguageChanged?.Invoke();
        }
    }

    /// <summary>The raw text of a key; a key without a text stands for itself.</summary>
    public static string GetText(string? key)
    {
        if (currentLanguage == null || locales?.GetValueOrDefault(currentLanguage) is not { } table)
        {
            Log.Info($"<color=red>No language {currentLanguage} in language dictionary!!!</color>");
            return "";
        }

        return key == null ? "KEY IS NULL!!!" : table.GetValueOrDefault(key, key);
    }

    /// <summary>Replaces every string that looks like a key by its text, in place. Arrays inside are not entered.</summary>
    public static void TranslateGameData(JToken node)
    {
        foreach (var child in node.Children().Select(child => child is JProperty member ? member.Value : child))
        {
            if (child is JObject)
            {
                TranslateGameData(child);
            }
            else if (child is JValue { Value: string text } value && text.Contains(':'))
            {
                value.Value = Locale.__e(text);
            }
        }
    }

    private static Dictionary<string, string> Parse(byte[] data)
    {
        var table = new Dictionary<string, string>();
        using var reader = new StreamReader(new MemoryStream(data));
        while (reader.ReadLine() is { } line)
        {
            if (!line.StartsWith('\\') && line.Split(',', 2) is [var key, var value])
            {
                var unquoted = value is ['"', _, _, ..] ? value[1..^1] : value;
                table.TryAdd(key, unquoted.Replace("\"\"", "\""));
            }
        }

        return table;
    }
}
