namespace GaleFront.Game.Core.Formatting;

/// <summary>Helpers for addresses.</summary>
public static class StringExtended
{
    /// <summary>Adds a random query, so that no cache on the way has seen the address.</summary>
    public static string URLAntiCacheRandomizer(this string url) => $"{url}?p={Rng.Range(1_000_000, 8_000_000)}";
}
