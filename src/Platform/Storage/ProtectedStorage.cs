using System.Security.Cryptography;
using Microsoft.AspNetCore.DataProtection;

namespace GaleFront.Platform.Storage;

/// <summary>Secrets by key, encrypted on disk with a key that only this user of the machine can read.</summary>
public static class ProtectedStorage
{
    private const string Application = "GaleFront";

    private static KeyValueFile? file;
    private static IDataProtectionProvider? protection;

    private static KeyValueFile Store => file ??= new KeyValueFile(DataFolder.PathOf("secrets.json"));

    /// <summary>The secret; null when there is none or its key is lost.</summary>
    public static string? Get(string key)
    {
        if (Store.Get(key) is not { } encrypted)
        {
            return null;
        }

        try
        {
            return Protector(key).Unprotect(encrypted);
        }
        catch (CryptographicException exception)
        {
            Log.Warning($"The secret {key} can't be decrypted and is kept as {SetAside(key, encrypted)}: {exception.Message}");
            return null;
        }
    }

    public static void Set(string key, string secret) => Store.Set(key, Protector(key).Protect(secret));

    public static void Delete(string key) => Store.Delete(key);

    /// <summary>The caller is about to store a new secret, and the old one may be all that leads to an account once its key is found again.</summary>
    private static string SetAside(string key, string encrypted)
    {
        var aside = AtomicFile.AsideName(key, isTaken: name => Store.Get(name) != null);
        Store.Set(aside, encrypted);
        Store.Delete(key);
        return aside;
    }

    private static IDataProtector Protector(string key) => (protection ??= OpenOrReplaceKeys(DataFolder.PathOf("keys"))).CreateProtector(key);

    /// <summary>One damaged file among the keys would keep anything from being encrypted ever again.</summary>
    private static IDataProtectionProvider OpenOrReplaceKeys(string path)
    {
        try
        {
            return OpenKeys(path);
        }
        catch (CryptographicException exception)
        {
            var aside = AtomicFile.AsideName(path, Directory.Exists);
            Directory.Move(path, aside);
            Log.Warning($"The keys can't be read and were moved to {aside}: {exception.GetBaseException().Message}");
            return OpenKeys(path);
        }
    }

    private static IDataProtectionProvider OpenKeys(string path)
    {
        var folder = OperatingSystem.IsWindows()
            ? Directory.CreateDirectory(path)
            : Directory.CreateDirectory(path, UnixFileMode.UserRead | UnixFileMode.UserWrite | UnixFileMode.UserExecute);
        var provider = DataProtectionProvider.Create(folder, setup => setup.SetApplicationName(Application));

        // The files are only read when a key is first needed.
        provider.CreateProtector(Application).Protect(Application);
        return provider;
    }
}
