using System.Net.Sockets;
using GaleFront.Duel;
using GaleFront.Server;

namespace GaleFront.Desktop;

/// <summary>The game server as a part of this process.</summary>
internal sealed class ServerHost(GameServer server) : IDisposable
{
    public string Url => server.Url;

    /// <summary>Serves until the process is told to stop.</summary>
    public static void Serve(string listenUrl)
    {
        using var log = LogOutput.Open(DataFolder.PathOf("logs", "server.log"));
        using var stop = new ManualResetEventSlim();
        using var signals = new QuitSignals(stop.Set);
        using var host = Start(listenUrl);
        Console.WriteLine($"listening on {host.Url}");
        stop.Wait();
    }

    /// <param name="listenUrl">Null takes a free port that only this machine can reach.</param>
    public static ServerHost Start(string? listenUrl)
    {
        var options = new GameServerOptions
        {
            DataFolder = DataFolder.PathOf("server"),
            CheckSalt = Settings.CheckSalt,
            ListenUrl = listenUrl,
            StartDuelHost = plan => new DuelProcess(plan),
            OnFault = fault => Log.Exception(fault, "The server"),
        };
        try
        {
            return new ServerHost(GameServer.StartAsync(options).GetAwaiter().GetResult());
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException or SocketException
            or FormatException or ArgumentException or InvalidOperationException)
        {
            throw new StartupException($"The server cannot start: {failure.Message}", failure);
        }
    }

    public void Dispose() => server.DisposeAsync().AsTask().GetAwaiter().GetResult();
}
