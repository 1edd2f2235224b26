/*
 * Appends analytics events to a single file, which is moved aside once it has grown past a limit.
 * Append is the common way in: it serializes the event, rolls the file over if needed, writes the
 * line and turns a disk failure into a returned message instead of an exception.
 */
using System.Text.Json;
using System.Text.Json.Serialization;
using GaleFront.Platform.Storage;

namespace GaleFront.Platform.Analytics;

/// <summary>One JSON line for each event of each analytics service, in the data folder. Nothing leaves the machine.</summary>
public static class AnalyticsFile
{
    private const long RollOverSize = 2 * 1024 * 1024;

    /// <summary>
    /// Without the named literals, a NaN or infinite value in the data would make serialization
    /// throw.
    /// </summary>
    private static readonly JsonSerializerOptions Options = new()
    {
        Converters = { new JsonStringEnumConverter() },
        NumberHandling = JsonNumberHandling.AllowNamedFloatingPointLiterals,
    };

    public static string Path => DataFolder.PathOf("analytics.jsonl");

    public static void SetCurrentLevel(int level) => AnalyticsService.Product.Report("CurrentLevel", new() { ["level"] = level });

    /// <summary>Gives null, or why the line was not written.</summary>
    internal static string? Append(string service, string eventName, IReadOnlyDictionary<string, object> data)
    {
        // Runs outside the try, so a value that can't be serialized throws to the caller.
        var line = JsonSerializer.Serialize(new { time = Clock.UtcNow, service, @event = eventName, data }, Options);
        try
        {
            Directory.CreateDirectory(DataFolder.Root);
            if (new FileInfo(Path) is { Exists: true, Length: > RollOverSize })
            {
                // Overwrites the previous .old file, which leaves one older generation at most.
                File.Move(Path, Path + ".old", overwrite: true);
            }

            File.AppendAllText(Path, line + "\n");
            return null;
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
        {
            Log.Warning($"The analytics event {eventName} was not written: {exception.Message}");
            return exception.Message;
        }
    }
}
