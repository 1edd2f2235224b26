/*
 * Checks the locale files against the keys that code and data use, and against each other. Both
 * tests read the files through Lines.
 */
using System.Text.RegularExpressions;
using GaleFront.Game.Tests.Data;

namespace GaleFront.Game.Tests.Lint;

public sealed class TextLint
{
    /// <summary>
    /// The spaces keep the quotes apart from the raw string's delimiters, so users must Trim. A key
    /// has to end in a word character, which leaves out prefixes such as "storage:".
    /// </summary>
    private const string QuotedKey = """ "((?:flash|velmar|storage|inform):[\w:.-]*\w)" """;

    [Theory]
    [InlineData("en")]
    [InlineData("ru")]
    public void Every_key_in_code_and_data_has_a_text(string language)
    {
        var keys = Lines(language).Select(line => line.Key).ToHashSet();
        var game = Fixture.Shipped();
        // Quotes are put round the value so that the pattern for code fits it whole.
        var inData = game.Descendants().OfType<JValue>().Where(value => Regex.IsMatch($"\"{value.Value}\"", QuotedKey.Trim()))
            .Select(value => new Mention((string)value!, $"game.json {value.Path}"));
        var tips = Enumerable.Range(1, (int)game["options"]!["numberOfHint"]!).Select(tip => new Mention($"inform:{tip}:title", "options.json numberOfHint"));

        Sources.InCode(QuotedKey.Trim()).Concat(inData).Concat(tips).MustExist($"text in {language}.csv for", keys.Contains);
    }

    [Fact]
    public void The_languages_have_the_same_keys_once_each_with_the_same_placeholders()
    {
        // Compare sees only keys missing from the other file, hence both directions.
        Compare("en", "ru").Concat(Compare("ru", "en")).MustBeNone();

        static IEnumerable<string> Compare(string language, string other)
        {
            // A lookup allows repeated keys and is empty for an unknown one, where a dictionary
            // would throw. Placeholders are sorted before comparison, so a translation may reorder
            // them.
            var (seen, theirs) = (new HashSet<string>(), Lines(other).ToLookup(line => line.Key, line => line.Text));
            foreach (var (key, text, place) in Lines(language))
            {
                if (!seen.Add(key))
                {
                    yield return $"{place}: \"{key}\" has a text already";
                }
                else if (theirs[key].FirstOrDefault() is not { } twin)
                {
                    yield return $"{place}: \"{key}\" is not in {other}.csv";
                }
                else if (Placeholders(text) != Placeholders(twin))
                {
                    yield return $"{place}: \"{key}\" takes other parameters in {other}.csv";
                }
            }
        }

        // A plural group takes one number, however many forms it has.
        static string Placeholders(string text) =>
            string.Concat(Regex.Matches(Regex.Replace(text, @"\[.*\|.*\]", "%d"), @"%[sd]|\{\d\}").Select(match => match.Value).Order());
    }

    /// <summary>
    /// Splits at the first comma only, so the text keeps its own commas. Lines that begin with a
    /// backslash or have no comma are passed over.
    /// </summary>
    private static IEnumerable<(string Key, string Text, string Place)> Lines(string language) =>
        from line in Sources.In("content/locales", $"{language}.csv", @"^([^\\].*,.*)")
        let cells = line.Name.Split(',', 2)
        select (cells[0], cells[1], line.Place);
}
