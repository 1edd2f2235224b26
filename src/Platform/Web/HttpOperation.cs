using System.Net.Sockets;

namespace GaleFront.Platform.Web;

/// <summary>One HTTP request. A network thread fills in the result and only then marks it done; it never throws.</summary>
public sealed class HttpOperation : IOperation, IDisposable
{
    private const int ChunkSize = 32 * 1024;

    private static readonly TimeSpan LongestSilence = TimeSpan.FromSeconds(30);
    private static readonly HttpClient LocalClient = NewClient(useProxy: false);
    private static readonly HttpClient RemoteClient = NewClient(useProxy: true);

    private readonly CancellationTokenSource cancellation = new(LongestSilence);
    private readonly double due = Clock.PreciseRealTime + Http.Latency;
    private volatile bool done;
    private long received;

    internal HttpOperation(HttpMethod method, string url, HttpContent? body = null)
    {
        Url = url;
        Completion = BackgroundWork.Track(Task.Run(() => Run(method, body)));
    }

    public string Url { get; }

    public bool IsDone => done && Clock.PreciseRealTime >= due;

    public bool Succeeded => done && Error == null;

    /// <summary>Why the request failed, be it the network or an error status; null when it didn't.</summary>
    public string? Error { get; private set; }

    /// <summary>The reply's status code; 0 when no reply came.</summary>
    public int Status { get; private set; }

    public long? ContentLength { get; private set; }

    public long BytesReceived => Interlocked.Read(ref received);

    public byte[] Bytes { get; private set; } = [];

    /// <summary>The reply as UTF-8, unless a byte-order mark names another encoding.</summary>
    public string Text => new StreamReader(new MemoryStream(Bytes)).ReadToEnd();

    /// <summary>Ends with the request, for the few callers that can't wait frame by frame.</summary>
    public Task Completion { get; }

    /// <summary>Abandons the request if it is still running.</summary>
    public void Dispose() => cancellation.Cancel();

    private static HttpClient NewClient(bool useProxy) =>
        new(new SocketsHttpHandler { UseProxy = useProxy, UseCookies = false }) { Timeout = Timeout.InfiniteTimeSpan };

    private async Task Run(HttpMethod method, HttpContent? body)
    {
        try
        {
            if (Uri.TryCreate(Url, UriKind.Absolute, out var address) && Http.IsAllowed(address))
            {
                using var request = new HttpRequestMessage(method, address) { Content = body };
                await Exchange(address.IsLoopback ? LocalClient : RemoteClient, request);
            }
            else
            {
                Error = $"\"{Url}\" is neither an https address nor an http address of this machine";
            }
        }
        catch (OperationCanceledException)
        {
            Error = "The server did not answer in time";
        }
        catch (Exception exception) when (exception is HttpRequestException or IOException or SocketException)
        {
            Error = exception.Message;
        }
        finally
        {
            cancellation.CancelAfter(Timeout.InfiniteTimeSpan);
            done = true;
        }
    }

    private async Task Exchange(HttpClient client, HttpRequestMessage request)
    {
        using var reply = await client.SendAsync(request, HttpCompletionOption.ResponseHeadersRead, cancellation.Token);
        Status = (int)reply.StatusCode;
        ContentLength = reply.Content.Headers.ContentLength;

        await using var stream = await reply.Content.ReadAsStreamAsync(cancellation.Token);
        using var whole = new MemoryStream();
        var chunk = new byte[ChunkSize];
        while (await stream.ReadAsync(chunk, cancellation.Token) is > 0 and var count)
        {
            whole.Write(chunk, 0, count);
            Interlocked.Add(ref received, count);
            cancellation.CancelAfter(LongestSilence);
        }

        Bytes = whole.ToArray();
        Error = reply.IsSuccessStatusCode ? null : $"HTTP {Status} {reply.ReasonPhrase}";
    }
}
