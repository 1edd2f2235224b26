using System.Net.Sockets;
using GaleFront.Duel;
using GaleFront.Platform.Identity;
using GaleFront.Server;

namespace GaleFront.Desktop;

/// <summary>The game server as a part of this process. It starts in the background.</summary>
internal sealed class ServerHost(Task<GameServer> starting) : IDisposable
{
    /// <summary>Waits until the server listens.</summary>
    /// <exception cref="StartupException">It cannot start.</exception>
    public string Url => starting.GetAwaiter().GetResult().Url;

    /// <summary>Serves until the process is told to stop.</summary>
    public static void Serve(string listenUrl)
    {
        using var log = LogOutput.Open(DataFolder.PathOf("logs", "server.log"));
        using var stop = new ManualResetEventSlim();
        using var signals = new QuitSignals(stop.Set);
        using var host = new ServerHost(Start(listenUrl));
        Console.WriteLine($"listening on {host.Url}");
        stop.Wait();
    }

    /// <summary>The player's own server, on a free port that only this machine can reach.</summary>
    public static ServerHost StartBuiltIn() => new(Task.Run(async () =>
    {
        var deviceId = Task.Run(() => DeviceIdentity.Id);
        var server = await Start(listenUrl: null);
        server.Accounts.SeatOwner(await deviceId);
        return server;
    }));

    public void Dispose()
    {
        // Whatever kept it from starting has been told to whoever asked for its address.
        ((Task)starting).ConfigureAwait(ConfigureAwaitOptions.SuppressThrowing).GetAwaiter().GetResult();
        if (starting.IsCompletedSuccessfully)
        {
            starting.Result.DisposeAsync().AsTask().GetAwaiter().GetResult();
        }
    }

    private static async Task<GameServer> Start(string? listenUrl)
    {
        var options = new GameServerOptions
        {
            DataFolder = DataFolder.PathOf("server"),
            CheckSalt = Settings.CheckSalt,
            ListenUrl = listenUrl,
            Tutorial = Settings.Tutorial,
            StartDuelHost = plan => new DuelProcess(plan),
            OnFault = fault => Log.Exception(fault, "The server"),
        };
        try
        {
            return await GameServer.StartAsync(options);
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException or SocketException
            or FormatException or ArgumentException or InvalidOperationException)
        {
            throw new StartupException($"The server cannot start: {failure.Message}", failure);
        }
    }
}
