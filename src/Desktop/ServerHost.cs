using System.Net.Sockets;
using GaleFront.Duel;
using GaleFront.Platform.Identity;
using GaleFront.Server;
using GaleFront.Server.Storage;

namespace GaleFront.Desktop;

/// <summary>The game server as a part of this process. It starts in the background.</summary>
internal sealed class ServerHost(Task<GameServer> starting) : IDisposable
{
    /// <summary>Serves until the process is told to stop.</summary>
    public static void Serve(string listenUrl)
    {
        using var log = LogOutput.Open(DataFolder.PathOf("logs", "server.log"), printsAll: true);
        using var stop = new ManualResetEventSlim();
        using var signals = new QuitSignals(stop.Set);
        using var host = new ServerHost(Start(listenUrl, owner: null));
        Console.WriteLine($"listening on {host.WaitForUrl(log)}");
        stop.Wait();
    }

    /// <summary>The player's own server, on a free port that only this machine can reach.</summary>
    public static ServerHost StartBuiltIn() => new(Task.Run(() => Start(listenUrl: null, owner: Task.Run(() => DeviceIdentity.Id))));

    /// <summary>Waits until the server listens.</summary>
    /// <exception cref="StartupException">It cannot start. The log has the reason too, for a player who sees no console.</exception>
    public string WaitForUrl(LogOutput log)
    {
        try
        {
            return starting.GetAwaiter().GetResult().Url;
        }
        catch (StartupException failure)
        {
            log.WriteToFile(failure.Message);
            throw;
        }
    }

    public void Dispose()
    {
        // Whatever kept it from starting has been told to whoever asked for its address.
        ((Task)starting).ConfigureAwait(ConfigureAwaitOptions.SuppressThrowing).GetAwaiter().GetResult();
        if (starting.IsCompletedSuccessfully)
        {
            starting.Result.DisposeAsync().AsTask().GetAwaiter().GetResult();
        }
    }

    /// <param name="owner">The device id of the player whose data folder this is, if it is anybody's.</param>
    private static async Task<GameServer> Start(string? listenUrl, Task<string>? owner)
    {
        var options = new GameServerOptions
        {
            DataFolder = DataFolder.PathOf("server"),
            CheckSalt = Settings.CheckSalt,
            ListenUrl = listenUrl,
            Tutorial = Settings.Tutorial,
            StartDuelHost = plan => new DuelProcess(plan),
            OnFault = LogFault,
        };
        GameServer? server = null;
        try
        {
            server = await GameServer.StartAsync(options);
            if (owner is not null)
            {
                server.Accounts.SeatOwner(await owner);
            }

            return server;
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException or SocketException
            or FormatException or ArgumentException or InvalidOperationException)
        {
            await (server?.DisposeAsync() ?? ValueTask.CompletedTask);
            throw new StartupException($"The server cannot start: {failure.Message}", failure);
        }
    }

    // A full disk is no fault of the program's, and a stack trace would only bury the line that says what to do.
    private static void LogFault(Exception fault)
    {
        if (fault is DatabaseException)
        {
            Log.Error(fault.Message);
        }
        else
        {
            Log.Exception(fault, "The server");
        }
    }
}
