using System.ComponentModel;
using System.Diagnostics;

namespace GaleFront.Platform;

/// <summary>The player's web browser.</summary>
public static class Browser
{
    /// <summary>False when nothing opened. The system would run any other address than an https one as a command, so none is passed on.</summary>
    public static bool Open(string? url)
    {
        if (!Uri.TryCreate(url, UriKind.Absolute, out var address) || address.Scheme != Uri.UriSchemeHttps)
        {
            Log.Info($"There is no page to open: \"{url}\" is no https address.");
            return false;
        }

        try
        {
            Process.Start(new ProcessStartInfo(address.AbsoluteUri) { UseShellExecute = true })?.Dispose();
            return true;
        }
        catch (Win32Exception exception)
        {
            Log.Warning($"{address} did not open: {exception.Message}");
            return false;
        }
    }
}
