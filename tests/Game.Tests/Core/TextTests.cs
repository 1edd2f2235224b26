/*
 * Pins down how locale files are parsed and how texts, numbers, times and dates are shown. Each
 * test runs under `Isolated.Run` because language, culture and settings are shared static state.
 * Most of them feed a small locale file through `Use` and compare whole lists of results.
 */
using System.Globalization;
using System.Text;
using GaleFront.Platform;

namespace GaleFront.Game.Tests.Core;

public sealed class TextTests
{
    private const string Cards = "[%d one|%d few|%d many]";

    /// <summary>
    /// The value starts after the first comma, so `a` gives `b,c`, and its first entry outlasts
    /// both the later duplicate and a reload. A line that begins with a backslash is skipped, so
    /// asking for `\note` returns the key itself. A lone carriage return ends a line too. An
    /// unclosed quote costs the text its last letter: `"abc` becomes `ab`.
    /// </summary>
    [Fact]
    public Task Locale_files_are_read_line_by_line() => Isolated.Run(() =>
    {
        Use("\uFEFFa,b,c\r\n\\note,x\nno comma\n\nquoted,\"say \"\"hi\"\"\"\ropen,\"abc\na,second\npair,\"\"");
        Lang.LoadLanguage("en", "a,reloaded"u8.ToArray());
        Assert.Equal(["b,c", "\\note", "say \"hi\"", "ab", "\"", "KEY IS NULL!!!"], new[] { "a", "\\note", "quoted", "open", "pair", null }.Select(Lang.GetText));
    });

    /// <summary>
    /// Without parameters the placeholder is dropped and the end trimmed. Otherwise `%d` takes the
    /// numeric parameter and `%s` the other one, whatever their order. Plural brackets stay as they
    /// are when no number is given.
    /// </summary>
    [Fact]
    public Task Placeholders_and_plurals_are_filled() => Isolated.Run(() =>
    {
        (string Text, string[]? Parameters, string Shown)[] cases =
        [
            ("Level %d ", null, "Level"),
            ("Level %d ", ["5"], "Level 5 "),
            ("%s has %d", ["3", "Bob"], "Bob has 3"),
            ("%s items", ["3"], "%s items"),
            ($"Won {Cards}!", ["3"], "Won 3 few!"),
            (Cards, ["21"], "21 one"),
            (Cards, ["12"], "12 many"),
            (Cards, ["111"], "111 one"),
            (Cards, ["-3"], "-3 many"),
            (Cards, ["x"], Cards),
            (Cards, [], Cards),
        ];
        Use(string.Join('\n', cases.Select((entry, index) => $"{index},{entry.Text}")));
        Assert.Equal(cases.Select(entry => entry.Shown), cases.Select((entry, index) => TextTranslate.GetTextByPath($"{index}", entry.Parameters)));
    });

    [Fact]
    public Task Numbers_and_times_read_the_same_under_any_culture() => Isolated.Run(() =>
    {
        // Comma and dot are swapped, so a formatter that used the current culture would give
        // different text.
        CultureInfo.CurrentCulture = new CultureInfo("") { NumberFormat = { NumberDecimalSeparator = ",", NumberGroupSeparator = "." } };
        Use("flash:1550585350819,{0} days\nflash:1572255943665,{0}d");
        var dayAndFiveHours = new TimeSpan(1, 5, 0, 0);

        // 1250 rounds up to 1.3K, 999 999 stays in thousands and negative numbers are not
        // shortened.
        Assert.Equal(["999", "1.0K", "1.3K", "1000.0K", "1.5B", "-5000"], new[] { 999, 1000, 1250, 999_999, 1_500_000_000, -5000 }.Select(IntegerCut.CutInteger));
        Assert.Equal(["999", "1 005", "1 000 000"], new[] { 999, 1005, 1_000_000 }.Select(IntegerCut.SeparateThousands));
        // 104 400 seconds are 29 hours; from one day on the remaining hours are dropped.
        Assert.Equal(["07", "05:00", "01:00:30", "1 days"], new[] { 7, 300, 3630, 104_400 }.Select(seconds => IntegerCut.CutTime(TimeSpan.FromSeconds(seconds))));
        Assert.Equal("1 days", IntegerCut.CutTime(DateTime.UnixEpoch + dayAndFiveHours, forceAllParts: true));
        Assert.Equal(["01:00:05", "23:59:59", "1d 1h"], new[] { 3605, 86_399, 90_000 }.Select(TimeConverter.timeToDaysWithHours));
        Assert.Equal("1d 00:03:04", DateTimeUtils.GetTimespanString(new TimeSpan(1, 0, 3, 4)));
    });

    [Fact]
    public Task Keys_in_a_json_tree_are_translated_but_not_inside_arrays() => Isolated.Run(() =>
    {
        Use("x:y,Hello");
        var tree = JObject.Parse("""{ "a": "12:30", "b": { "c": "x:y" }, "d": ["x:y"] }""");
        Lang.TranslateGameData(tree);
        // `12:30` looks like a key but has no translation, so it stays unchanged.
        Assert.Equal(["12:30", "Hello", "x:y"], tree.Descendants().OfType<JValue>().Select(value => (string?)value));
    });

    /// <summary>
    /// German has no format of its own here and falls back to month/day/year.
    /// </summary>
    [Theory]
    [InlineData("ru", "12.03.2030")]
    [InlineData("de", "3/12/2030")]
    public Task A_date_follows_the_devices_language_or_else_american_use(string language, string shown) => Isolated.Run(() =>
    {
        Settings.Use(Settings.Load((Settings.LanguageKey, language)));
        Assert.Equal(shown, DateTimeUtils.GetDateTimeFormatingString(new DateTime(2030, 3, 12), DateFormat.d));
    });

    private static void Use(string file)
    {
        // A key that is already loaded keeps its old text, so a second call within one test would
        // not replace it.
        Lang.LoadLanguage("en", Encoding.UTF8.GetBytes(file));
        Lang.ChangeLanguage("en");
    }
}
