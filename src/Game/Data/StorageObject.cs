using Newtonsoft.Json.Linq;

namespace GaleFront.Game.Data;

/// <summary>The base of every definition. Public fields are filled from the item's keys; <see cref="DataParce"/> reads the rest.</summary>
public class StorageObject
{
    public string? title;
    public string? description;
    public string? ShortDescription;
    public string? view;
    public string? preview;
    public MarketType market;
    public int visible;
    public int enabled;

    public int sid { get; set; }
    public string type { get; private set; } = "";

    /// <summary>The item as it stands in the file.</summary>
    public JToken? data { get; private set; }

    public string? viewOrPreview => string.IsNullOrEmpty(preview) ? view : preview;
    public bool isVisible => visible == 1;
    public bool isEnabled => enabled == 1;

    public void Init(string sidKey, string type, JToken item)
    {
        if (GameJson.TryInt(sidKey, out var key))
        {
            sid = key;
        }

        this.type = type;
        data = item;
        DataParce(item);
    }

    /// <summary>Completes the definition once its plain fields are filled.</summary>
    public virtual void DataParce(JToken item)
    {
    }

    public void Error(string message) => Log.Info($"[{sid}] {message}");
}
