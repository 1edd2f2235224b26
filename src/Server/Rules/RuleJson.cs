using System.Globalization;

namespace GaleFront.Server.Rules;

/// <summary>Reads the values of game.json as a client does: any number may come as text, and whatever is missing is 0 or empty.</summary>
internal static class RuleJson
{
    public static int Whole(this JsonNode? value) => int.Parse(value?.ToString() ?? "0", CultureInfo.InvariantCulture);

    public static long Second(this JsonNode? value) => long.Parse(value?.ToString() ?? "0", CultureInfo.InvariantCulture);

    public static float Real(this JsonNode? value) => float.Parse(value?.ToString() ?? "0", CultureInfo.InvariantCulture);

    public static Interval FromTo(this JsonNode? pair) => new(Whole(pair?["from"]), Whole(pair?["to"]));

    public static Interval MinMax(this JsonNode? pair) => new(Whole(pair?["min"]), Whole(pair?["max"]));

    /// <summary>A table of amounts by sid.</summary>
    public static Dictionary<int, int> Counts(this JsonNode? table) => table.Entries().ToDictionary(entry => entry.Key, entry => entry.Value.Whole());

    /// <summary>The members of an object whose keys are numbers.</summary>
    public static IEnumerable<KeyValuePair<int, JsonNode>> Entries(this JsonNode? table) =>
        (table?.AsObject() ?? []).Select(entry => KeyValuePair.Create(int.Parse(entry.Key, CultureInfo.InvariantCulture), entry.Value!));

    public static IEnumerable<JsonNode> Items(this JsonNode? list) => (list?.AsArray() ?? []).OfType<JsonNode>();
}
