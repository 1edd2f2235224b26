using System.Globalization;
using System.Text.Json;
using System.Text.Json.Serialization;

namespace GaleFront.Server.Content.Sources;

/// <summary>Reads the hand-written sources strictly, and writes plain objects as the records of game.json.</summary>
internal static class SourceJson
{
    private static readonly JsonSerializerOptions SourceFormat = new()
    {
        PropertyNamingPolicy = JsonNamingPolicy.CamelCase,
        ReadCommentHandling = JsonCommentHandling.Skip,
        UnmappedMemberHandling = JsonUnmappedMemberHandling.Disallow,
        AllowDuplicateProperties = false,
        RespectNullableAnnotations = true,
        RespectRequiredConstructorParameters = true,
        Converters = { new JsonStringEnumConverter() },
    };

    private static readonly JsonSerializerOptions RecordFormat = new() { DefaultIgnoreCondition = JsonIgnoreCondition.WhenWritingNull };

    public static T Read<T>(string path)
    {
        try
        {
            return JsonSerializer.Deserialize<T>(File.ReadAllText(path), SourceFormat) ?? throw new JsonException("The file holds null.");
        }
        catch (JsonException error)
        {
            throw new InvalidDataException($"{Path.GetFileName(path)}, line {error.LineNumber + 1}: {error.Message}", error);
        }
    }

    /// <summary>A new record of the members of both objects, under their own names; null members are left out.</summary>
    public static JsonObject With(this object record, object more)
    {
        var merged = ToNode(record).AsObject();
        foreach (var (key, value) in ToNode(more).AsObject())
        {
            merged[key] = value?.DeepClone();
        }

        return merged;
    }

    /// <summary>An object with one entry for each row, in order.</summary>
    public static JsonObject ToTable<T>(this IEnumerable<T> rows, Func<T, IConvertible> key, Func<T, object> value) =>
        new(rows.Select(row => KeyValuePair.Create<string, JsonNode?>(key(row).ToString(CultureInfo.InvariantCulture), ToNode(value(row)))));

    public static JsonNode ToNode(object value) => JsonSerializer.SerializeToNode(value, RecordFormat)!;
}
