/*
 * Reads the file once, in the constructor, and answers Get from memory, so edits made to it from
 * outside go unseen and are lost at the next change. Set and Delete alter the dictionary first,
 * then write all of it.
 */
using System.Text.Json;

namespace GaleFront.Platform.Storage;

/// <summary>Texts by key in one JSON file, which is replaced whole at every change.</summary>
public sealed class KeyValueFile
{
    private static readonly JsonSerializerOptions Format = new() { WriteIndented = true };

    private readonly string path;
    private readonly Dictionary<string, string> values;

    public KeyValueFile(string path)
    {
        this.path = path;
        values = Read();
    }

    public string? Get(string key) => values.GetValueOrDefault(key);

    public void Set(string key, string value)
    {
        if (Get(key) != value)
        {
            values[key] = value;
            Write();
        }
    }

    public void Delete(string key)
    {
        if (values.Remove(key))
        {
            Write();
        }
    }

    private Dictionary<string, string> Read()
    {
        if (!File.Exists(path))
        {
            return [];
        }

        try
        {
            // A file holding just the JSON word null counts as empty.
            return JsonSerializer.Deserialize<Dictionary<string, string>>(File.ReadAllText(path)) ?? [];
        }
        catch (Exception exception) when (exception is JsonException or IOException or UnauthorizedAccessException)
        {
            // Building this message is what moves the file; without it the next Write would
            // replace the unreadable content.
            Log.Warning($"{path} can't be read and was moved to {AtomicFile.SetAside(path)}: {exception.Message}");
            return [];
        }
    }

    private void Write()
    {
        try
        {
            AtomicFile.Write(path, JsonSerializer.Serialize(values, Format));
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
        {
            // The change stays in memory, so Get returns it and the next successful Write saves it
            // too.
            Log.Error($"{path} was not saved: {exception.Message}");
        }
    }
}
