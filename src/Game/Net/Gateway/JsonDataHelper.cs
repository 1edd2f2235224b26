using System.Diagnostics.CodeAnalysis;
using System.Globalization;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace GaleFront.Game.Net.Gateway;

/// <summary>The JSON conversions that replies and the game data share.</summary>
public static class JsonDataHelper
{
    /// <summary>Succeeds when the text is exactly one JSON object.</summary>
    public static bool ValidateServerAnswer(string text, [NotNullWhen(true)] out JObject? json)
    {
        try
        {
            // A player may be called "2020-01-01T00:00:00": texts stay texts.
            using var reader = new JsonTextReader(new StringReader(text)) { DateParseHandling = DateParseHandling.None };
            json = JObject.Load(reader);
            return reader.Read() ? throw new JsonReaderException("Text follows the object.") : true;
        }
        catch (JsonException failure)
        {
            Log.Error($"Can't convert to JsonData{Credentials.Redact(text)} // {failure.Message}");
            json = null;
            return false;
        }
    }

    /// <summary>Reads a member as a table of integers, skipping the entries that are none; null when it is no object.</summary>
    public static Dictionary<int, int>? DictionaryToDictionaryIntInt(JToken? json, string key)
    {
        var member = (json as JObject)?[key];
        if (member is JObject table)
        {
            return table.IntTable();
        }

        Log.Error(member switch
        {
            null => $"json Not contains {key}",
            { Type: JTokenType.Null } => $"json {key} null",
            _ => $"json {key} not object",
        });
        return null;
    }

    [return: NotNullIfNotNull(nameof(table))]
    public static Dictionary<int, int>? ConvertToIntIntDict(IReadOnlyDictionary<string, int>? table) =>
        table?.ToDictionary(entry => int.Parse(entry.Key, CultureInfo.InvariantCulture), entry => entry.Value);
}
