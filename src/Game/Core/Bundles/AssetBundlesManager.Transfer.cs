/*
 * Fetches bundles from a server or from the application's own folder and mounts their files as
 * game content. GetBundlesInfo sets the total for the progress, then LoadBundle hands a name to
 * LoadRemote or LoadLocal, which leave the bundle in the caller's slot and move bytesLoaded
 * forward. A remote load needs the manifest first, since it gives the hash that the download is
 * requested with; LoadBasicBundle fetches it whenever it is null.
 */
using GaleFront.Game.Net.Connectivity;
using GaleFront.Platform;
using GaleFront.Platform.Bundles;
using GaleFront.Platform.Storage;
using GaleFront.Platform.Web;

namespace GaleFront.Game.Core.Bundles;

public sealed partial class AssetBundlesManager
{
    private const int StatusOk = 200;

    private readonly BundleCache cache = new(DataFolder.PathOf("bundles"));
    private BundleManifest? manifest;

    /// <summary>What each bundle of a local set counts for in the progress.</summary>
    private ulong partSize;

    public AssetBundlesSource FileSource { get; init; }

    public bool EnableCache { get; init; } = true;

    /// <summary>Real seconds before a failed request is sent again.</summary>
    public float repeatDealy { get; init; } = 3;

    public string RemoteSourceUrl { get; } = Settings.ResourcesUrl + BundlePacker.RemoteFolder;

    public ulong bytesToLoad { get; private set; }

    public ulong bytesLoaded { get; private set; }

    private static string LocalFolder => Path.Combine(AppContext.BaseDirectory, "Release", "Android");

    public static long DirSize(DirectoryInfo directory) => directory.EnumerateFiles("*", SearchOption.AllDirectories).Sum(file => file.Length);

    public static bool IsOK(long responseCode) => responseCode == StatusOk;

    private static void RequestLog(string name, int code) =>
        Log.Info($"<color=yellow>Request for {name} finished with {code} {GetResponseCodeDescription(code)}</color>");

    private static string GetResponseCodeDescription(int code) => code switch
    {
        0 => "Loaded From Cash",
        StatusOk => "OK",
        403 => "Forbidden",
        404 => "Not Found",
        500 => "Internal Server Error",
        -1 => "Not Processed",
        _ => "",
    };

    private IEnumerator<Wait> GetBundlesInfo()
    {
        if (FileSource == AssetBundlesSource.Remote)
        {
            // The manifest is not read here: in a remote run, loading the version bundle has
            // already fetched it, and IsCached depends on it.
            yield return Wait.For(GetBundlesSize());
            yield break;
        }

        bytesToLoad = (ulong)DirSize(new DirectoryInfo(LocalFolder));
        manifest = BundleManifest.Read(AssetBundle.Unpack(File.ReadAllBytes(Path.Combine(LocalFolder, BundlePacker.LocalManifestName))));
        // Local progress moves in equal steps, whatever a bundle's real size. A folder of 1000
        // bytes with 3 names gives 333 a step; Math.Max avoids a division by zero when the
        // manifest is empty.
        partSize = bytesToLoad / (ulong)Math.Max(manifest.Names.Count, 1);
        Log.Info($"Defined local bunles size: {bytesToLoad}");
    }

    /// <summary>A bundle whose size the server doesn't tell counts as 0.</summary>
    private IEnumerator<Wait> GetBundlesSize()
    {
        bytesToLoad = 0;
        foreach (var name in bundlesNamesToDownload.Where(name => !IsCached(name)))
        {
            using var head = Http.Head(RemoteSourceUrl + name);
            yield return Wait.For(head);
            bytesToLoad += (ulong)(head.Succeeded ? head.ContentLength ?? 0 : 0);
        }
    }

    /// <summary>
    /// Without a manifest, or with a name it doesn't list, the answer is false and the bundle is
    /// sized as a download.
    /// </summary>
    private bool IsCached(string name) => EnableCache && manifest?.HashOf(name) is { } hash && cache.Holds(name, hash);

    private IEnumerator<Wait> LoadBundle(string name, CoReciever<AssetBundle> slot)
    {
        // The callers reuse one slot, so it is emptied first: after a failed load they see null
        // and not the bundle before.
        slot.Data = null;
        yield return Wait.For(FileSource == AssetBundlesSource.Remote ? LoadRemote(name, slot) : LoadLocal(name, slot));
        if (slot.Data is { } bundle)
        {
            Content.Mount(name, bundle.Files);
            loadedBundles.Add(name);
        }
    }

    /// <summary>The manifest is fetched once, and again only when a download contradicts it.</summary>
    private IEnumerator<Wait> LoadBasicBundle()
    {
        while (manifest == null)
        {
            var request = BundleRequest.Download(RemoteSourceUrl, BundleManifest.BundleName);
            yield return Wait.For(request);
            // ReadManifest runs only when the request reported no error, and its own message then
            // counts as one. A broken manifest is thus retried like a lost connection, with no
            // limit on the attempts.
            if ((request.Error ?? ReadManifest(request.Bundle!)) is { } error)
            {
                Log.Warning($"<color=red>ERROR.</color> Network error: {error}");
                yield return Wait.RealSeconds(repeatDealy);
                InternetReachability.WarnIfOffline();
            }
            else
            {
                RequestLog(BundleManifest.BundleName, request.Status);
            }
        }
    }

    /// <returns>What is wrong with it, if anything.</returns>
    private string? ReadManifest(AssetBundle bundle)
    {
        try
        {
            manifest = BundleManifest.Read(bundle);
            return null;
        }
        catch (InvalidDataException exception)
        {
            return exception.Message;
        }
    }

    private IEnumerator<Wait> LoadRemote(string name, CoReciever<AssetBundle> slot)
    {
        // Progress is counted from here, so a new attempt replaces the bytes of the failed one.
        // With 500 loaded before and 200 received when the attempt fails, the sum falls from 700
        // back to 500 plus what the next one receives.
        var start = bytesLoaded;
        for (var attempt = 1; ; attempt++)
        {
            yield return Wait.For(LoadBasicBundle());
            // Looked up on each attempt, as the manifest may have been fetched again since. A name
            // that isn't listed ends the load without a retry and leaves the slot null.
            if (manifest!.HashOf(name) is not { } hash)
            {
                Log.Warning($"<color=red>ERROR.</color> {name} is not in the manifest");
                yield break;
            }

            var request = BundleRequest.Download(RemoteSourceUrl, name, hash, EnableCache ? cache : null);
            // The bytes are read before IsDone is tested, so the last part of a download is
            // counted even when it was done within the first frame.
            do
            {
                yield return Wait.Frame;
                bytesLoaded = start + (ulong)request.BytesReceived;
            }
            while (!request.IsDone);

            if (request.Bundle != null)
            {
                slot.Data = request.Bundle;
                RequestLog(name, request.Status);
                // Other versions go only after a 200; status 0, logged as a load from the cache,
                // leaves them alone.
                if (EnableCache && IsOK(request.Status) && cache.RemoveOtherVersions(name, hash))
                {
                    Log.Info($"Any other <color=yellow>{BundleCache.CacheName(name)}</color> bundles is cleared from cash.");
                }

                yield break;
            }

            Log.Warning($"<color=red>ERROR.</color> {name} {request.Error}");
            yield return Wait.RealSeconds(repeatDealy);

            // The server sent something that we refused. If it has newer bundles, the old hash would refuse them for ever.
            manifest = IsOK(request.Status) ? null : manifest;
            Log.Info($"Trying to repeat load {name}. Attempt: {attempt}");
            InternetReachability.WarnIfOffline();
        }
    }

    private IEnumerator<Wait> LoadLocal(string name, CoReciever<AssetBundle> slot)
    {
        var request = BundleRequest.Open(LocalFolder, name);
        yield return Wait.For(request);
        // Added before the error is looked at, so a bundle that fails to open still moves the
        // progress by its step.
        bytesLoaded += partSize;
        slot.Data = request.Bundle;
        if (request.Error == null)
        {
            Log.Info($"{name} is loaded from the application's own folder");
        }
        else
        {
            Log.Error($"<color=red>ERROR.</color> {name} {request.Error}");
        }
    }
}
