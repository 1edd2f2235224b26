using System.Runtime.InteropServices;
using System.Security.Cryptography;
using System.Text;
using GaleFront.Platform.Storage;

namespace GaleFront.Platform.Identity;

/// <summary>How this installation introduces itself to the game server.</summary>
public static class DeviceIdentity
{
    private const string StorageKey = "DeviceId";
    private const int IdLength = 32;
    private const int FingerprintBytes = 8;

    /// <summary>Random, drawn once for a data folder. It is all that signs a player in, so it is kept as a secret.</summary>
    public static string Id => field ??= ProtectedStorage.Get(StorageKey) ?? Create();

    /// <summary>Tells installations apart in reports without giving the id away.</summary>
    public static string Fingerprint => Convert.ToHexStringLower(SHA256.HashData(Encoding.UTF8.GetBytes(Id)), 0, FingerprintBytes);

    public static string Model => $"{RuntimeInformation.OSDescription} ({RuntimeInformation.OSArchitecture})";

    private static string Create()
    {
        var id = RandomNumberGenerator.GetHexString(IdLength, lowercase: true);
        ProtectedStorage.Set(StorageKey, id);
        return id;
    }
}
