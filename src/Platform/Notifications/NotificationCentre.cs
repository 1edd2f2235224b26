using System.Text.Encodings.Web;
using System.Text.Json;
using System.Text.Json.Serialization;
using GaleFront.Platform.Storage;

namespace GaleFront.Platform.Notifications;

/// <summary>Keeps a schedule of notifications as a JSON file in the data folder, which is gone while nothing is due. It shows none of them.</summary>
public sealed class NotificationCentre(string fileName)
{
    private static readonly JsonSerializerOptions Format = new(JsonSerializerDefaults.Web)
    {
        WriteIndented = true,
        Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping,
        DefaultIgnoreCondition = JsonIgnoreCondition.WhenWritingNull,
        Converters = { new JsonStringEnumConverter() },
    };

    private readonly List<Notification> scheduled = [];

    /// <summary>For a host that can show notifications: the player has come back through one.</summary>
    public Action<Notification>? Launched { get; set; }

    public string Path => DataFolder.PathOf(fileName);

    public NotificationChannel? Channel { get; set; }

    public NotificationKinds Kinds { get; set; } = NotificationKinds.Alert;

    /// <summary>Takes many at once, as each call writes the file.</summary>
    public void Schedule(IEnumerable<Notification> notifications)
    {
        scheduled.AddRange(notifications);
        var schedule = new { Channel, Kinds, Notifications = scheduled.OrderBy(notification => notification.FireTime) };
        Store(() => AtomicFile.Write(Path, JsonSerializer.Serialize(schedule, Format)));
    }

    public void CancelAll()
    {
        scheduled.Clear();
        if (File.Exists(Path))
        {
            Store(() => File.Delete(Path));
        }
    }

    private void Store(Action change) => Disk.Try($"{Path} was not updated", change);
}
