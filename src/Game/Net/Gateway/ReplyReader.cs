using System.Globalization;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace GaleFront.Game.Net.Gateway;

/// <summary>
/// Forgiving reading of replies. What is absent, null or of another shape reads as nothing, so one odd member never
/// keeps the rest of a reply from being applied.
/// </summary>
public static class ReplyReader
{
    public static JObject? Data(this JObject? reply) => reply.Member("data") as JObject;

    public static JToken? Data(this JObject? reply, string key) => reply.Data().Member(key);

    public static JToken? Member(this JToken? node, string key) => node?.Optional(key);

    public static IEnumerable<JProperty> Members(this JToken? node) => (node as JObject)?.Properties() ?? [];

    /// <summary>The values of an array or of an object, in order.</summary>
    public static IEnumerable<JToken> Items(this JToken? node) => node as JArray ?? node.Members().Select(member => member.Value);

    public static string? Text(this JToken? node) => node is JValue { Value: not null } value ? value.ToString(CultureInfo.InvariantCulture) : null;

    /// <summary>A number and a string of digits both serve.</summary>
    public static int? Int(this JToken? node) => node.IsInt(out var value) ? value : null;

    public static bool? Bool(this JToken? node) => node is { Type: JTokenType.Boolean } ? (bool)node : null;

    public static IEnumerable<int> Ints(this JToken? node) => node.Items().Select(Int).OfType<int>();

    /// <summary>The members whose names are integers, in order.</summary>
    public static IEnumerable<(int Id, JToken Value)> Numbered(this JToken? node)
    {
        foreach (var member in node.Members())
        {
            if (GameJson.TryInt(member.Name, out var id))
            {
                yield return (id, member.Value);
            }
        }
    }

    /// <summary>The members whose names and values are both integers, in order.</summary>
    public static Dictionary<int, int> IntTable(this JToken? node)
    {
        var table = new Dictionary<int, int>();
        foreach (var (id, value) in node.Numbered())
        {
            if (value.Int() is { } number)
            {
                table[id] = number;
            }
        }

        return table;
    }

    /// <summary>Fills a record's public fields from the members of the same names.</summary>
    public static T? Record<T>(this JToken? node)
        where T : class, new()
    {
        try
        {
            return node is JObject ? GameJson.Map<T>(node) : null;
        }
        catch (Exception failure) when (failure is JsonException or OverflowException)
        {
            Log.Error($"\"{node!.Path}\" of a reply is no {typeof(T).Name}: {failure.Message}");
            return null;
        }
    }

    public static IEnumerable<T> Records<T>(this JToken? node)
        where T : class, new() => node.Items().Select(Record<T>).OfType<T>();
}
