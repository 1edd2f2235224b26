namespace GaleFront.Platform.Storage;

/// <summary>Where the player's data lives: the folder that the settings name, or the system's per-user one.</summary>
public static class DataFolder
{
    public static string Default => Path.Combine(
        Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData, Environment.SpecialFolderOption.DoNotVerify), "GaleFront");

    public static string Root => Path.GetFullPath(Settings.Get(Settings.DataDirKey) ?? Default);

    public static string PathOf(params ReadOnlySpan<string> names) => Path.Combine([Root, .. names]);
}
