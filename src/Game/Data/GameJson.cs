using System.Globalization;
using System.Reflection;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;
using Newtonsoft.Json.Serialization;

namespace GaleFront.Game.Data;

/// <summary>Strict reading of game data: keys keep their order, a missing key is an error, and numbers ignore the system culture.</summary>
internal static class GameJson
{
    private static readonly JsonLoadSettings NoRepeatedKeys = new() { DuplicatePropertyNameHandling = DuplicatePropertyNameHandling.Error };

    private static readonly JsonSerializer Serializer = new()
    {
        ContractResolver = new PublicFields(),
        NullValueHandling = NullValueHandling.Ignore,
    };

    public static JToken Parse(string text)
    {
        using var reader = new JsonTextReader(new StringReader(text)) { DateParseHandling = DateParseHandling.None };
        var tree = JToken.Load(reader, NoRepeatedKeys);
        return reader.Read() ? throw new InvalidDataException("Text follows the end of the JSON value.") : tree;
    }

    /// <summary>Fills each public field of a new record from the key with exactly its name.</summary>
    public static T Map<T>(JToken record) where T : new()
    {
        var fields = ((JsonObjectContract)Serializer.ContractResolver.ResolveContract(typeof(T))).Properties;
        var known = AsObject(record).Properties().Where(key => fields.GetProperty(key.Name, StringComparison.Ordinal) != null);
        return MapIgnoringCase<T>(new JObject(known));
    }

    public static T MapIgnoringCase<T>(JToken record) where T : new() => AsObject(record).ToObject<T>(Serializer)!;

    public static int Int(string text) =>
        TryInt(text, out var value) ? value : throw new InvalidDataException($"\"{text}\" is not an integer.");

    public static float Float(string text) =>
        TryFloat(text, out var value) ? value : throw new InvalidDataException($"\"{text}\" is not a number.");

    public static bool TryInt(string? text, out int value) =>
        int.TryParse(text, NumberStyles.Integer, CultureInfo.InvariantCulture, out value);

    public static bool TryFloat(string? text, out float value) =>
        float.TryParse(text, NumberStyles.Float, CultureInfo.InvariantCulture, out value);

    /// <summary>The map with its keys read as sids; any other key is an error.</summary>
    public static Dictionary<int, T> WithSidKeys<T>(this Dictionary<string, T> map) =>
        map.ToDictionary(entry => Int(entry.Key), entry => entry.Value);

    /// <summary>The entries whose keys are sids; of two keys for one sid the later wins.</summary>
    public static Dictionary<int, T> OnlySidKeys<T>(this Dictionary<string, T> map)
    {
        var result = new Dictionary<int, T>();
        foreach (var (key, value) in map)
        {
            if (TryInt(key, out var sid))
            {
                result[sid] = value;
            }
        }

        return result;
    }

    internal static bool HasKey(this JToken node, string key) => node is JObject record && record.ContainsKey(key);

    /// <summary>The value of a key that may be absent or null.</summary>
    internal static JToken? Optional(this JToken node, string key) =>
        node is JObject record && record[key] is { Type: not JTokenType.Null } value ? value : null;

    /// <summary>The value of a key that must be there, though it may be null.</summary>
    internal static JToken? RequiredOrNull(this JToken node, string key) =>
        node.HasKey(key) ? node.Optional(key) : throw new InvalidDataException($"The key \"{key}\" is missing.");

    internal static JToken Required(this JToken node, string key) =>
        node.RequiredOrNull(key) ?? throw new InvalidDataException($"The key \"{key}\" is null.");

    /// <summary>The keys and values of an object, in file order; none of an absent or empty node.</summary>
    internal static IEnumerable<(string Key, JToken Value)> Entries(this JToken? node) =>
        node is null or JArray { Count: 0 } ? [] : AsObject(node).Properties().Select(entry => (entry.Name, entry.Value));

    /// <summary>The values of an object or an array, in file order.</summary>
    internal static IEnumerable<JToken> Elements(this JToken? node) => node as JArray ?? node.Entries().Select(entry => entry.Value);

    internal static string AsText(this JToken node) => node switch
    {
        { Type: JTokenType.Null } => throw new InvalidDataException($"\"{node.Path}\" is null."),
        JValue value => value.ToString(CultureInfo.InvariantCulture),
        _ => node.ToString(Formatting.None),
    };

    internal static int AsInt(this JToken node) => Int(node.AsText());

    internal static bool IsInt(this JToken? node, out int value) => TryInt((node as JValue)?.ToString(CultureInfo.InvariantCulture), out value);

    internal static bool IsFloat(this JToken? node, out float value) =>
        TryFloat((node as JValue)?.ToString(CultureInfo.InvariantCulture), out value);

    internal static int IntOr(this JToken? node, int fallback) => node.IsInt(out var value) ? value : fallback;

    /// <summary>The integer, or 0 after the complaint has been reported.</summary>
    internal static int IntOrReport(this JToken? node, Action<string> report, string complaint)
    {
        if (!node.IsInt(out var value))
        {
            report(complaint);
        }

        return value;
    }

    internal static float FloatOr(this JToken? node, float fallback) => node.IsFloat(out var value) ? value : fallback;

    /// <summary>An object of sid and count; any other entry is an error.</summary>
    internal static Dictionary<int, int> AsCounts(this JToken? node) =>
        node.Entries().ToDictionary(entry => Int(entry.Key), entry => entry.Value.AsInt());

    /// <summary>The entries of an object that are a sid and a count.</summary>
    internal static Dictionary<int, int> OnlyCounts(this JToken? node)
    {
        var counts = new Dictionary<int, int>();
        foreach (var (key, value) in node.Entries())
        {
            if (TryInt(key, out var sid) && value.IsInt(out var count))
            {
                counts.Add(sid, count);
            }
        }

        return counts;
    }

    private static JObject AsObject(JToken node) => node as JObject ?? throw new InvalidDataException($"\"{node.Path}\" is not an object.");

    // In a record, fields come from the file and properties are derived from them.
    private sealed class PublicFields : DefaultContractResolver
    {
        protected override List<MemberInfo> GetSerializableMembers(Type objectType) =>
            [.. objectType.GetFields(BindingFlags.Instance | BindingFlags.Public)];
    }
}
