namespace GaleFront.Platform.Storage;

/// <summary>The device's key-value store. A change is on disk when its call returns.</summary>
public static class Preferences
{
    private static KeyValueFile? file;

    private static KeyValueFile Store => file ??= new KeyValueFile(DataFolder.PathOf("preferences.json"));

    public static bool HasKey(string key) => Get(key) != null;

    public static string? Get(string key) => Store.Get(key);

    public static void Set(string key, string value) => Store.Set(key, value);

    public static void Delete(string key) => Store.Delete(key);
}
