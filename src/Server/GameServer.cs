/*
 * Runs the web server and owns what stands behind it, from opening the database to closing it.
 * StartAsync wires the parts together, listens, and hands the server out only once the current
 * rules are built. Serve then splits the traffic: WebSockets on the room path go to the rooms,
 * posts to the request endpoint, and everything else to the downloads. DisposeAsync takes it all
 * down in the reverse direction, with the database last.
 */
using Microsoft.AspNetCore.Builder;
using Microsoft.AspNetCore.Connections;
using Microsoft.AspNetCore.Hosting;
using Microsoft.AspNetCore.Http;
using Microsoft.Extensions.DependencyInjection;
using Microsoft.Extensions.Hosting;

namespace GaleFront.Server;

/// <summary>A running game server: the downloads, the form requests, the rooms, and the accounts behind them.</summary>
public sealed class GameServer : IAsyncDisposable
{
    /// <summary>
    /// Port 0 lets the system pick a free port, so the real address is known only after the start.
    /// </summary>
    private const string FreeLoopbackPort = "http://127.0.0.1:0";
    /// <summary>
    /// Limits how long stopping waits for requests that are still running.
    /// </summary>
    private static readonly TimeSpan ShutdownPatience = TimeSpan.FromSeconds(2);

    private readonly WebApplication web;
    private readonly Database database;
    private readonly Downloads downloads;
    private readonly RequestEndpoint requests;
    private readonly Action<Exception> onFault;
    private bool disposed;

    /// <summary>
    /// Only wires things up; nothing listens until StartAsync starts the web application. The
    /// database belongs to the server from here on and is closed by DisposeAsync.
    /// </summary>
    private GameServer(GameServerOptions options, GameContent content, Database database)
    {
        this.database = database;
        onFault = options.OnFault;
        Accounts = new AccountStore(database, content, options);
        OnlineBattles = new OnlineBattles(Accounts);
        Rooms = new RoomService(options, content, Accounts, OnlineBattles);
        downloads = new Downloads(content, options.Time);
        requests = new RequestEndpoint(Accounts, options.CheckSalt, options.Time);

        var builder = WebApplication.CreateEmptyBuilder(new WebApplicationOptions { ContentRootPath = AppContext.BaseDirectory });
        builder.WebHost.UseKestrelCore().ConfigureKestrel(kestrel => kestrel.AddServerHeader = false);
        builder.Services.AddSingleton<IHostLifetime, GuestLifetime>();
        web = builder.Build();
        web.Urls.Add(options.ListenUrl ?? FreeLoopbackPort);
        // Must come before Serve in the pipeline, or no request there would count as a WebSocket
        // request.
        web.UseWebSockets();
        web.Run(Serve);
    }

    /// <summary>The base address that is listened on, without a trailing slash.</summary>
    public string Url { get; private set; } = "";

    public AccountStore Accounts { get; }

    public OnlineBattles OnlineBattles { get; }

    public RoomService Rooms { get; }

    /// <exception cref="DatabaseException">The database can't be used. It is left as it is.</exception>
    /// <exception cref="IOException">The address is taken, or the content is missing.</exception>
    public static async Task<GameServer> StartAsync(GameServerOptions options)
    {
        var content = new GameContent(options.ContentFolder);
        // Built on another thread while the database opens and the server starts, which shortens
        // the wait.
        var rules = Task.Run(() => content.EditionAt(options.Time.GetUtcNow()));
        var server = new GameServer(options, content, DatabaseFile.Open(options.DataFolder));
        try
        {
            await server.web.StartAsync().ConfigureAwait(false);
            // A failure to build the rules surfaces here and takes the same way out as a failed
            // start.
            await rules.ConfigureAwait(false);
            // Kestrel has by now put the bound port in place of port 0, so this can't be read
            // earlier.
            server.Url = server.web.Urls.First();
            return server;
        }
        catch
        {
            // The caller never receives this server and so could not close its database.
            await server.DisposeAsync().ConfigureAwait(false);
            throw;
        }
    }

    public async ValueTask DisposeAsync()
    {
        // The exchange returns the old value, so of several calls, even at once, only the first
        // goes on.
        if (Interlocked.Exchange(ref disposed, true))
        {
            return;
        }

        // Rooms go first: Serve awaits each room's socket, and open ones would hold up the web
        // server's stop until patience runs out.
        await Rooms.DisposeAsync().ConfigureAwait(false);
        using var patience = new CancellationTokenSource(ShutdownPatience);
        await web.StopAsync(patience.Token).ConfigureAwait(false);
        await web.DisposeAsync().ConfigureAwait(false);
        // Comes after the web server, as requests still running may need the accounts.
        database.Dispose();
    }

    private async Task Serve(HttpContext http)
    {
        try
        {
            // A WebSocket request for another path is not accepted and is handled below like a
            // plain one.
            if (http.WebSockets.IsWebSocketRequest && http.Request.Path == RoomWire.Path)
            {
                await Rooms.Serve(await http.WebSockets.AcceptWebSocketAsync());
            }
            else
            {
                await (HttpMethods.IsPost(http.Request.Method) ? requests.Serve(http) : downloads.Serve(http));
            }
        }
        // A broken or abandoned connection is the caller's trouble, and Kestrel deals with it.
        catch (Exception fault) when (fault is not (BadHttpRequestException or OperationCanceledException or ConnectionResetException))
        {
            // The host hears of the fault, and rethrowing lets Kestrel fail the request.
            onFault(fault);
            throw;
        }
    }

    /// <summary>Leaves Ctrl+C and the termination signal to the program that the server runs in.</summary>
    private sealed class GuestLifetime : IHostLifetime
    {
        public Task WaitForStartAsync(CancellationToken cancellationToken) => Task.CompletedTask;

        public Task StopAsync(CancellationToken cancellationToken) => Task.CompletedTask;
    }
}
