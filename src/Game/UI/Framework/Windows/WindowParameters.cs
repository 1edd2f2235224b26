namespace GaleFront.Game.UI.Framework.Windows;

/// <summary>Reads the table that a window is opened with; both the table and any key may be absent.</summary>
public static class WindowParameters
{
    public static bool Has(this Dictionary<string, object>? table, string key) => table?.ContainsKey(key) ?? false;

    /// <summary>For a key that says yes by being there.</summary>
    public static Dictionary<string, object> Flag(this Dictionary<string, object> table, string key, bool set)
    {
        if (set)
        {
            table[key] = true;
        }

        return table;
    }

    /// <summary>Ask for a nullable type to tell an absent number from 0.</summary>
    public static T? Read<T>(this Dictionary<string, object>? table, string key) => table?.GetValueOrDefault(key) is T value ? value : default;

    public static string? ReadText(this Dictionary<string, object>? table, string key) => table?.GetValueOrDefault(key)?.ToString();
}
