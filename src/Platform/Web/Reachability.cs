using System.Net.Sockets;

namespace GaleFront.Platform.Web;

/// <summary>Whether our server takes connections. That is all "connected" means, so the game works on a machine with no network.</summary>
public static class Reachability
{
    private const double ProbeInterval = 1;

    private static readonly TimeSpan ProbeTimeout = TimeSpan.FromSeconds(3);

    /// <summary>This machine accepts or refuses at once, so a late answer only means that the process was held up.</summary>
    private static readonly TimeSpan LoopbackProbeTimeout = TimeSpan.FromSeconds(30);

    private static string? server;
    private static Task<bool>? probe;
    private static bool? connected;
    private static double probedAt;

    /// <summary>The last probe's answer. Asking starts the next probe when that answer is a second old.</summary>
    public static bool IsConnected
    {
        get
        {
            // Wait for the very first answer, or every launch would open with a false alarm.
            connected ??= StartProbe().Result;

            // An answer is taken in a later frame than its question, so that it can't change in the middle of one.
            if (probe is { IsCompleted: true } && Clock.PreciseRealTime > probedAt)
            {
                (connected, probe) = (probe.Result, null);
            }

            if (probe == null && Clock.PreciseRealTime - probedAt >= ProbeInterval)
            {
                probe = StartProbe();
            }

            return connected.Value;
        }
    }

    /// <summary>Follows another server than the one in the settings.</summary>
    public static void Watch(string serverUrl) => (server, probe, connected) = (serverUrl, null, null);

    private static Task<bool> StartProbe()
    {
        var url = server ?? Settings.ServerUrl;
        var answer = Task.Run(() => Accepts(url));
        probedAt = Clock.PreciseRealTime;
        BackgroundWork.Track(answer);
        return answer;
    }

    private static async Task<bool> Accepts(string url)
    {
        if (!Uri.TryCreate(url, UriKind.Absolute, out var address))
        {
            return false;
        }

        try
        {
            using var timeout = new CancellationTokenSource(address.IsLoopback ? LoopbackProbeTimeout : ProbeTimeout);
            using var client = new TcpClient();
            await client.ConnectAsync(address.DnsSafeHost, address.Port, timeout.Token);
            return true;
        }
        catch (Exception exception) when (exception is SocketException or OperationCanceledException)
        {
            return false;
        }
    }
}
