using System.Collections.Concurrent;
using GaleFront.Platform;
using GaleFront.Platform.Storage;
using Microsoft.AspNetCore.Builder;
using Microsoft.AspNetCore.Hosting;
using Microsoft.AspNetCore.Http;

namespace GaleFront.Game.Tests.Net;

/// <summary>Takes the game server's place, and gives every request the same answer.</summary>
internal sealed class StubbornServer : IDisposable
{
    private readonly WebApplication web;

    public StubbornServer(string reply, int status = StatusCodes.Status200OK)
    {
        var builder = WebApplication.CreateEmptyBuilder(new());
        builder.WebHost.UseKestrelCore();
        web = builder.Build();
        web.Urls.Add("http://127.0.0.1:0");
        web.Run(async http =>
        {
            Requests.Enqueue(JObject.Parse((await http.Request.ReadFormAsync())["data"]!));
            http.Response.StatusCode = status;
            await http.Response.WriteAsync(reply);
        });
        web.StartAsync().Wait();

        Settings.Use(Settings.Load(
            (Settings.ServerUrlKey, Settings.ServerUrl),
            (Settings.DataDirKey, DataFolder.Root),
            (Settings.CheckSaltKey, Settings.CheckSalt),
            ("TestServerUrl", web.Urls.First())));
        ServerBridge.Instance.SetPHPServerURL(PHPServerType.Test);
    }

    public ConcurrentQueue<JObject> Requests { get; } = [];

    public void Dispose()
    {
        ServerBridge.Instance.SetPHPServerURL(PHPServerType.Production);
        web.DisposeAsync().AsTask().Wait();
    }
}
