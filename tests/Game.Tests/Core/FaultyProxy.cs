using System.Net;
using System.Text;
using GaleFront.Game.Core.Diagnostics;
using GaleFront.Platform;
using Microsoft.AspNetCore.Builder;
using Microsoft.AspNetCore.Hosting;
using Microsoft.AspNetCore.Http;

namespace GaleFront.Game.Tests.Core;

/// <summary>Stands between a game that has not had its first frame and its server, notes every download and spoils some.</summary>
internal sealed class FaultyProxy : IDisposable
{
    private readonly HttpClient http = new(new SocketsHttpHandler { UseProxy = false });
    private readonly List<(string File, Func<byte[], byte[]?> Change)> faults = [];
    private readonly WebApplication web;
    private readonly TestGame game;

    public FaultyProxy(TestGame game)
    {
        this.game = game;
        var builder = WebApplication.CreateEmptyBuilder(new WebApplicationOptions());
        builder.WebHost.UseKestrelCore();
        web = builder.Build();
        web.Urls.Add("http://127.0.0.1:0");
        web.Run(Forward);
        web.StartAsync().GetAwaiter().GetResult();
        var url = web.Urls.First();
        Settings.Use(Settings.Load(
            (Settings.ServerUrlKey, url), (ExceptionHandler.ServiceAddressKey, url), (Settings.DataDirKey, game.DataFolder), (Settings.LanguageKey, "en")));
    }

    /// <summary>The GET requests so far, each with the game's time.</summary>
    public List<(string File, string Query, float Time)> Downloads { get; } = [];

    /// <summary>The path and the decoded body of each form request so far.</summary>
    public List<string> Forms { get; } = [];

    /// <summary>Changes the text of every reply to a form request.</summary>
    public Func<string, string> Rewrite { get; init; } = reply => reply;

    /// <summary>Changes the next reply for that file; null makes it a server error.</summary>
    public FaultyProxy Spoil(string file, Func<byte[], byte[]?> change)
    {
        faults.Add((file, change));
        return this;
    }

    public void Dispose()
    {
        web.DisposeAsync().AsTask().GetAwaiter().GetResult();
        http.Dispose();
    }

    private async Task Forward(HttpContext context)
    {
        var request = context.Request;
        using var message = new HttpRequestMessage(new HttpMethod(request.Method), $"{game.ServerUrl}{request.Path}{request.QueryString}");
        if (HttpMethods.IsPost(request.Method))
        {
            var form = await new StreamReader(request.Body).ReadToEndAsync();
            lock (Forms)
            {
                Forms.Add($"{request.Path} {WebUtility.UrlDecode(form)}");
            }

            message.Content = new StringContent(form);
        }

        using var reply = await http.SendAsync(message);
        var bytes = await reply.Content.ReadAsByteArrayAsync();
        if (HttpMethods.IsPost(request.Method))
        {
            bytes = Encoding.UTF8.GetBytes(Rewrite(Encoding.UTF8.GetString(bytes)));
        }
        else if (HttpMethods.IsGet(request.Method))
        {
            var file = Path.GetFileName(request.Path.Value!);
            lock (Downloads)
            {
                Downloads.Add((file, request.QueryString.ToString(), Clock.RealTime));
                if (faults.FindIndex(fault => fault.File == file) is >= 0 and var index)
                {
                    bytes = faults[index].Change(bytes);
                    faults.RemoveAt(index);
                    reply.StatusCode = bytes == null ? HttpStatusCode.InternalServerError : HttpStatusCode.OK;
                }
            }
        }

        // No reply says how long it is, so neither does the answer to a question about a bundle's size.
        context.Response.StatusCode = (int)reply.StatusCode;
        await context.Response.Body.WriteAsync(bytes ?? []);
    }
}
