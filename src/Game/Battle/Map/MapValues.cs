using System.Globalization;
using Newtonsoft.Json.Linq;

namespace GaleFront.Game.Battle.Map;

/// <summary>Reads the numbers of a map file through their text, so that 5 and "5" are the same value.</summary>
public static class MapValues
{
    public static string ToMapText(this JToken? token) =>
        token is JValue value ? value.ToString(CultureInfo.InvariantCulture) : token?.ToString() ?? "";

    /// <summary>The whole number, or 0 when the value is missing or is not one.</summary>
    public static int ToMapInt(this JToken? token) => token.IntOr(0);

    /// <summary>The number, or 0 when the value is missing or is not one.</summary>
    public static float ToMapFloat(this JToken? token) => token.FloatOr(0);

    public static List<int> ToMapCells(this JToken? token) => [.. (token as JArray ?? []).Select(ToMapInt)];
}
