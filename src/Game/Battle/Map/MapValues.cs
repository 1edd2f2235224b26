using System.Globalization;

namespace GaleFront.Game.Battle.Map;

/// <summary>Reads the numbers of a map file through their text, so that 5 and "5" are the same value.</summary>
public static class MapValues
{
    public static string ToMapText(this JToken? token) =>
        token is JValue value ? value.ToString(CultureInfo.InvariantCulture) : token?.ToString() ?? "";

    public static bool TryMapInt(this JToken? token, out int value) =>
        int.TryParse(token.ToMapText(), NumberStyles.Integer, CultureInfo.InvariantCulture, out value);

    /// <summary>The whole number, or 0 when the value is missing or is not one.</summary>
    public static int ToMapInt(this JToken? token) => token.TryMapInt(out var value) ? value : 0;

    /// <summary>The number, or 0 when the value is missing or is not one.</summary>
    public static float ToMapFloat(this JToken? token) =>
        float.TryParse(token.ToMapText(), NumberStyles.Float, CultureInfo.InvariantCulture, out var value) ? value : 0f;

    public static List<int> ToMapCells(this JToken? token) => [.. (token as JArray ?? []).Select(ToMapInt)];
}
