/*
 * Runs a small web server inside the test and turns the game towards it. The constructor starts
 * listening before it changes the settings and the bridge's URL, and Dispose sets the bridge back
 * to Production before it stops the server. A GET is noted by its path and query and gets a PNG;
 * other requests are kept as the JSON in their form's data field, and get the fixed reply.
 */
using System.Collections.Concurrent;
using GaleFront.Game.Net.Requests.Social;
using GaleFront.Platform;
using GaleFront.Platform.Storage;
using Microsoft.AspNetCore.Builder;
using Microsoft.AspNetCore.Hosting;
using Microsoft.AspNetCore.Http;

namespace GaleFront.Game.Tests.Net;

/// <summary>Takes the game server's place, and gives every request the same answer. It is the host of players' pictures too.</summary>
internal sealed class StubbornServer : IDisposable
{
    private readonly WebApplication web;

    public StubbornServer(string reply, int status = StatusCodes.Status200OK)
    {
        var builder = WebApplication.CreateEmptyBuilder(new());
        builder.WebHost.UseKestrelCore();
        web = builder.Build();
        // Port 0 lets the system choose a free port, so web.Urls holds the real address only after
        // StartAsync.
        web.Urls.Add("http://127.0.0.1:0");
        web.Run(async http =>
        {
            if (HttpMethods.IsGet(http.Request.Method))
            {
                PicturesAskedFor.Enqueue(http.Request.Path + http.Request.QueryString);
                await http.Response.Body.WriteAsync(Bitmaps.EncodePng(Texture.White));
                return;
            }

            Requests.Enqueue(JObject.Parse((await http.Request.ReadFormAsync())["data"]!));
            http.Response.StatusCode = status;
            await http.Response.WriteAsync(reply);
        });
        web.StartAsync().Wait();

        Settings.Use(Settings.Load(
            (Settings.ServerUrlKey, Settings.ServerUrl),
            (Settings.DataDirKey, DataFolder.Root),
            (Settings.CheckSaltKey, Settings.CheckSalt),
            (FBFriendData.PictureUrlKey, web.Urls.First()),
            ("TestServerUrl", web.Urls.First())));
        ServerBridge.Instance.SetPHPServerURL(PHPServerType.Test);
    }

    /// <summary>
    /// Filled on the server's threads while the test reads it, hence the concurrent queue.
    /// </summary>
    public ConcurrentQueue<JObject> Requests { get; } = [];

    public ConcurrentQueue<string> PicturesAskedFor { get; } = [];

    public void Dispose()
    {
        ServerBridge.Instance.SetPHPServerURL(PHPServerType.Production);
        web.DisposeAsync().AsTask().Wait();
    }
}
