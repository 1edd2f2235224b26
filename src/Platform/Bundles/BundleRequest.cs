using GaleFront.Platform.Web;

namespace GaleFront.Platform.Bundles;

/// <summary>Fetches one bundle off the main thread, from the cache, a server or a file, and checks it before anybody sees it.</summary>
public sealed class BundleRequest : IOperation
{
    private Task work = Task.CompletedTask;
    private volatile HttpOperation? download;

    private BundleRequest()
    {
    }

    public bool IsDone => work.IsCompleted;

    /// <summary>The result; null when the request failed.</summary>
    public AssetBundle? Bundle { get; private set; }

    public string? Error { get; private set; }

    /// <summary>The server's status code; 0 when no server was asked.</summary>
    public int Status => download?.Status ?? 0;

    public long BytesReceived => download?.BytesReceived ?? 0;

    /// <param name="hash">The version that the bytes must have, when it is known.</param>
    /// <param name="cache">Answers the request if it holds that version, and keeps the download otherwise.</param>
    public static BundleRequest Download(string baseUrl, string name, BundleHash? hash = null, BundleCache? cache = null) =>
        Start(request => request.Fetch(baseUrl, name, hash, cache));

    public static BundleRequest Open(string folder, string name) =>
        Start(async _ => AssetBundle.Unpack(await File.ReadAllBytesAsync(Path.Combine(folder, BundlePath.Check(name)))));

    private static BundleRequest Start(Func<BundleRequest, Task<AssetBundle>> fetch)
    {
        var request = new BundleRequest();
        request.work = BackgroundWork.Track(Task.Run(async () =>
        {
            try
            {
                request.Bundle = await fetch(request);
            }
            catch (Exception exception) when (exception is InvalidDataException or IOException or UnauthorizedAccessException)
            {
                request.Error = exception.Message;
            }
        }));
        return request;
    }

    private async Task<AssetBundle> Fetch(string baseUrl, string name, BundleHash? hash, BundleCache? cache)
    {
        if (hash is { } version && cache?.Read(name, version) is { } cached)
        {
            return AssetBundle.Unpack(cached);
        }

        var reply = download = Http.Get(baseUrl + BundlePath.Check(name));
        await reply.Completion;
        if (!reply.Succeeded)
        {
            throw new IOException(reply.Error);
        }

        if (hash != null && BundleHash.Of(reply.Bytes) != hash)
        {
            throw new InvalidDataException("The download does not match its hash");
        }

        var bundle = AssetBundle.Unpack(reply.Bytes);
        if (hash != null)
        {
            cache?.Store(name, reply.Bytes);
        }

        return bundle;
    }
}
