using System.Globalization;

namespace GaleFront.Server.Wire;

/// <summary>Builds the objects that replies use for tables keyed by a number.</summary>
internal static class WireJson
{
    public static JsonObject ToJson(this IEnumerable<KeyValuePair<int, int>> counts) => counts.ToJson(pair => pair.Key, pair => pair.Value);

    public static JsonObject ToJson<T>(this IEnumerable<T> rows, Func<T, int> key, Func<T, JsonNode> value) =>
        new(rows.Select(row => KeyValuePair.Create<string, JsonNode?>(key(row).ToString(CultureInfo.InvariantCulture), value(row))));
}
