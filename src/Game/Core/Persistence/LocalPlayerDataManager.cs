/*
 * Reads four records when it is created, hands them out as live objects, and writes them back as
 * JSON on pause, loss of focus and quit. The login record goes through ProtectedStorage and the
 * others through Preferences. A marker key, written after a full save, decides whether stored
 * records are read at all. ClearAllData detaches and deletes everything, then runs Init again, so
 * references to the former records go stale.
 */
using GaleFront.Platform;
using GaleFront.Platform.Storage;
using Newtonsoft.Json;

namespace GaleFront.Game.Core.Persistence;

/// <summary>Owns the records kept on the device. Others change them freely; they are written when the player leaves the game.</summary>
public sealed class LocalPlayerDataManager : Component
{
    /// <summary>The key whose presence says that everything was saved at least once.</summary>
    public const string localPlayerDataName = "LocalPlayerData";

    /// <summary>
    /// A null in the text is skipped, so lists and strings keep their initial values and users of
    /// the records needn't check them for null.
    /// </summary>
    private static readonly JsonSerializerSettings ReadFormat = new() { NullValueHandling = NullValueHandling.Ignore };

    public static LocalPlayerDataManager Instance { get; private set; } = null!;

    public LocalGameSettingsData LocalGameSettingsData { get; private set; } = null!;
    public LocalFBData LocalFBData { get; private set; } = null!;
    public LocalSessionData LocalSessionData { get; private set; } = null!;
    public LocalCheatsData LocalCheatsData { get; private set; } = null!;
    public bool IsInited { get; private set; }

    public bool hasSavedPlayerData => Preferences.HasKey(localPlayerDataName);

    /// <summary>In the order of <see cref="LocalDataType"/>.</summary>
    private LocalDataBase[] Records => [LocalGameSettingsData, LocalFBData, LocalSessionData, LocalCheatsData];

    /// <summary>
    /// The marker is written last, so its presence means that each record was written before it.
    /// Only its presence is read.
    /// </summary>
    public void SaveAllData()
    {
        Array.ForEach(Enum.GetValues<LocalDataType>(), Save);
        Preferences.Set(localPlayerDataName, "");
    }

    public void Save(LocalDataType type)
    {
        if (type == LocalDataType.Session)
        {
            LocalSessionData.BeforeSave();
        }

        // The enum value is the index into Records, so Session, which is 2, picks the third entry.
        // A new member needs its record at the same position.
        var text = JsonConvert.SerializeObject(Records[(int)type]);
        if (type == LocalDataType.FB)
        {
            ProtectedStorage.Set(type.ToString(), text);
        }
        else
        {
            Preferences.Set(type.ToString(), text);
        }
    }

    public void ClearAllData()
    {
        // The old records must let go of their events before Init replaces them, or they would go
        // on counting alongside the new ones.
        Array.ForEach(Records, record => record.RemoveListener());
        Array.ForEach([localPlayerDataName, .. Enum.GetNames<LocalDataType>()], Preferences.Delete);
        ProtectedStorage.Delete(nameof(LocalDataType.FB));
        IsInited = false;
        // With the marker deleted, GetData returns null for each record and Init builds fresh
        // ones.
        Init();
    }

    protected override void WhenCreated()
    {
        if (Instance == null)
        {
            Instance = this;
            Node.KeepAcrossScenes();
        }

        Init();
    }

    protected override void WhenPauseChanged(bool paused)
    {
        if (paused)
        {
            SaveAllData();
        }
    }

    // A desktop never pauses a game: leaving its window is the nearest thing, and may be the last chance before it is killed.
    protected override void WhenFocusChanged(bool focused) => WhenPauseChanged(!focused);

    protected override void WhenQuitting() => SaveAllData();

    /// <summary>A login that is found in the clear moves to protected storage.</summary>
    private static void ProtectPlainLogin()
    {
        const string key = nameof(LocalDataType.FB);
        if (Preferences.Get(key) is { } plain)
        {
            // Stored in the new place before it is deleted from the old one, so that an
            // interruption between the two doesn't lose the login.
            ProtectedStorage.Set(key, plain);
            Preferences.Delete(key);
        }
    }

    private void Init()
    {
        if (!hasSavedPlayerData)
        {
            Log.Info($"Assigned system language {Device.Language}");
        }

        // Must come before the login is read, as GetData looks for it only in ProtectedStorage.
        ProtectPlainLogin();
        LocalGameSettingsData = GetData<LocalGameSettingsData>(LocalDataType.GameSettings) ?? LocalGameSettingsData.ForNewPlayer();
        LocalFBData = GetData<LocalFBData>(LocalDataType.FB) ?? new();
        LocalSessionData = GetData<LocalSessionData>(LocalDataType.Session) ?? new();
        LocalCheatsData = GetData<LocalCheatsData>(LocalDataType.Cheats) ?? new();
        // Listeners are attached once all records exist. The session and cheats records then start
        // themselves, while the settings are only read here, since their Init needs the texts.
        Array.ForEach(Records, record => record.AddListener());
        LocalSessionData.Init();
        LocalCheatsData.Init();
        IsInited = true;
    }

    private T? GetData<T>(LocalDataType type) where T : LocalDataBase
    {
        var key = type.ToString();
        // Without the marker nothing is read, even if a single record was saved on its own.
        if (!hasSavedPlayerData || (type == LocalDataType.FB ? ProtectedStorage.Get(key) : Preferences.Get(key)) is not { } text)
        {
            return null;
        }

        // Text that can't be parsed costs only its own record: the null makes Init fall back to a
        // new one, and the others still load.
        try
        {
            return JsonConvert.DeserializeObject<T>(text, ReadFormat);
        }
        catch (JsonException)
        {
            Log.Warning($"<color=red>ERROR.</color> {key} is NOT Deserialized!");
            return null;
        }
    }
}
