/*
 * Reads the counts under a key, giving null when the JSON is null.
 */
namespace GaleFront.Game.StandIns;

public static class JsonDataHelper
{
    public static Dictionary<int, int>? DictionaryToDictionaryIntInt(JToken? json, string key) => json?.Optional(key)?.OnlyCounts();
}
