using System.Runtime;
using System.Security.Cryptography;

namespace GaleFront.Desktop;

/// <summary>
/// Most of a start goes into compiling code. The runtime can note which methods were needed, and at the next start compile them ahead on
/// another core. It trusts its notes, so they are only handed back to it with their checksum intact.
/// </summary>
internal static class StartupProfile
{
    private const string FileName = "startup.profile";

    private static string Notes => DataFolder.PathOf("cache", FileName);

    private static string Checksum => Notes + ".sha256";

    public static void Begin() => Try(() =>
    {
        var folder = Directory.CreateDirectory(Path.GetDirectoryName(Notes)!);
        if (File.Exists(Notes) && !(File.Exists(Checksum) && File.ReadAllText(Checksum) == Digest()))
        {
            File.Delete(Notes);
        }

        ProfileOptimization.SetProfileRoot(folder.FullName);
        ProfileOptimization.StartProfile(FileName);
    });

    public static void End() => Try(() =>
    {
        ProfileOptimization.StartProfile(null);

        // On a single core the runtime takes no notes.
        if (File.Exists(Notes))
        {
            File.WriteAllText(Checksum, Digest());
        }
    });

    private static string Digest() => Convert.ToHexString(SHA256.HashData(File.ReadAllBytes(Notes)));

    private static void Try(Action access) => Disk.Try("The start-up profile can't be used", access);
}
