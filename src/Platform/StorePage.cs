using System.ComponentModel;
using System.Diagnostics;

namespace GaleFront.Platform;

/// <summary>The page from which the game is had and updated: the setting StoreUrl.</summary>
public static class StorePage
{
    private const string UrlKey = "StoreUrl";

    /// <summary>Shows the page in the player's browser; does nothing unless an https address is set.</summary>
    public static void Open()
    {
        if (!Uri.TryCreate(Settings.Get(UrlKey), UriKind.Absolute, out var address) || address.Scheme != Uri.UriSchemeHttps)
        {
            Log.Info($"There is no store page to open: the setting {UrlKey} is no https address.");
            return;
        }

        try
        {
            Process.Start(new ProcessStartInfo(address.AbsoluteUri) { UseShellExecute = true })?.Dispose();
        }
        catch (Win32Exception exception)
        {
            Log.Warning($"The store page did not open: {exception.Message}");
        }
    }
}
