using System.Buffers;
using System.Diagnostics;
using System.Globalization;
using System.Text;
using Microsoft.AspNetCore.Http;

namespace GaleFront.Server.Wire;

/// <summary>Answers the form POSTs: checks the request, runs its route and wraps its result in the envelope.</summary>
internal sealed class RequestEndpoint(AccountStore accounts, string checkSalt, TimeProvider time)
{
    private const int MaxBodyBytes = 32 * 1024;

    // The database takes one transaction at a time. Queueing for it here holds no thread, and serves the longest waiting first.
    private readonly SemaphoreSlim turn = new(1);

    public async Task Serve(HttpContext http)
    {
        var body = await ReadBody(http.Request);
        var started = Stopwatch.GetTimestamp();
        var (code, data) = await Answer(body);
        data["timers"] = new JsonObject
        {
            ["__time"] = time.GetUtcNow().ToUnixTimeSeconds(),
            ["__took"] = Math.Round(Stopwatch.GetElapsedTime(started).TotalSeconds, 4),
            ["serverDownTime"] = 0,
            ["serverUpTime"] = 0,
        };

        // Refusals travel with status 200 too: the client doesn't read the body of any other.
        var reply = new JsonObject { ["error"] = ((int)code).ToString(CultureInfo.InvariantCulture), ["data"] = data };
        var bytes = Encoding.UTF8.GetBytes(reply.ToJsonString());
        http.Response.ContentType = "application/json; charset=utf-8";
        http.Response.ContentLength = bytes.Length;
        await http.Response.Body.WriteAsync(bytes);
    }

    /// <summary>The body's text, or null when it is too long.</summary>
    private static async Task<string?> ReadBody(HttpRequest request)
    {
        var buffer = ArrayPool<byte>.Shared.Rent(MaxBodyBytes + 1);
        try
        {
            var length = await request.Body.ReadAtLeastAsync(buffer, MaxBodyBytes + 1, throwOnEndOfStream: false);
            return length > MaxBodyBytes ? null : Encoding.UTF8.GetString(buffer, 0, length);
        }
        finally
        {
            ArrayPool<byte>.Shared.Return(buffer);
        }
    }

    private async Task<(ReplyCode Code, JsonObject Data)> Answer(string? body)
    {
        try
        {
            RefusedException.Unless(body is not null, ReplyCode.MalformedRequest);
            return (ReplyCode.Success, await RunInTurn(Request.Parse(body, checkSalt)));
        }
        catch (RefusedException refusal)
        {
            return (refusal.Code, refusal.Details);
        }
    }

    private async Task<JsonObject> RunInTurn(Request request)
    {
        await turn.WaitAsync();
        try
        {
            return Routes.Find(request.Text("ctr"), request.Text("act")).Answer(accounts, request);
        }
        finally
        {
            turn.Release();
        }
    }
}
