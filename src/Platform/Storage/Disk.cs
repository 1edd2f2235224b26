namespace GaleFront.Platform.Storage;

/// <summary>For files that the game can do without.</summary>
public static class Disk
{
    /// <summary>A full, read-only or forbidden disk costs a warning that begins with <paramref name="complaint"/>, and nothing more.</summary>
    public static void Try(string complaint, Action access)
    {
        try
        {
            access();
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
        {
            Log.Warning($"{complaint}: {exception.Message}");
        }
    }
}
