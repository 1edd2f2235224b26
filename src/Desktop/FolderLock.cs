namespace GaleFront.Desktop;

/// <summary>Keeps a second game out of the data folder, where the two would overwrite each other's settings and abandon each other's battles.</summary>
internal static class FolderLock
{
    /// <summary>The system lets go of the lock with the process, however that ends.</summary>
    public static IDisposable Take()
    {
        try
        {
            return File.OpenHandle(DataFolder.PathOf("game.lock"), FileMode.OpenOrCreate, FileAccess.ReadWrite, FileShare.None);
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException)
        {
            throw new StartupException($"Another game is using the data folder {DataFolder.Root}; close it, or choose another with --data-dir.", failure);
        }
    }
}
