using System.Globalization;

namespace GaleFront.Game.Services.Analytics.Senders;

/// <summary>Reads an event's entries. One that is absent reads as empty or 0, as no report is worth stopping the game for.</summary>
internal static class EventValues
{
    public static string TextOf(this IReadOnlyDictionary<string, object> eventData, string key) =>
        Convert.ToString(eventData.GetValueOrDefault(key), CultureInfo.InvariantCulture) ?? "";

    public static int IntOf(this IReadOnlyDictionary<string, object> eventData, string key) => eventData.GetValueOrDefault(key) as int? ?? 0;

    /// <summary>By way of its text, so that a price of 4.99 does not become 4.9899997.</summary>
    public static double NumberOf(this IReadOnlyDictionary<string, object> eventData, string key) =>
        double.TryParse(eventData.TextOf(key), CultureInfo.InvariantCulture, out var number) ? number : 0;

    public static Dictionary<string, object> Pick(this IReadOnlyDictionary<string, object> eventData, params string[] keys) =>
        keys.Where(eventData.ContainsKey).ToDictionary(key => key, key => eventData[key]);
}
