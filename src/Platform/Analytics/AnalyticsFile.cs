using System.Text.Json;
using System.Text.Json.Serialization;
using GaleFront.Platform.Storage;

namespace GaleFront.Platform.Analytics;

/// <summary>The analytics service: one JSON line for each event in the data folder. Nothing leaves the machine.</summary>
public static class AnalyticsFile
{
    private const long RollOverSize = 2 * 1024 * 1024;

    private static readonly JsonSerializerOptions Options = new()
    {
        Converters = { new JsonStringEnumConverter() },
        NumberHandling = JsonNumberHandling.AllowNamedFloatingPointLiterals,
    };

    public static string Path => DataFolder.PathOf("analytics.jsonl");

    public static void SetCurrentLevel(int level) => Append("CurrentLevel", new Dictionary<string, object> { ["level"] = level });

    public static void Append(string eventName, IReadOnlyDictionary<string, object> data)
    {
        var line = JsonSerializer.Serialize(new { time = Clock.UtcNow, @event = eventName, data }, Options);
        try
        {
            Directory.CreateDirectory(DataFolder.Root);
            if (new FileInfo(Path) is { Exists: true, Length: > RollOverSize })
            {
                File.Move(Path, Path + ".old", overwrite: true);
            }

            File.AppendAllText(Path, line + "\n");
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
        {
            Log.Warning($"The analytics event {eventName} was not written: {exception.Message}");
        }
    }
}
