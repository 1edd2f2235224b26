using System.Security.Cryptography;
using System.Text;

namespace GaleFront.Platform.Identity;

/// <summary>A games service that lives on this machine: it asks nothing and signs in the one player of this installation.</summary>
public sealed class LocalGamesService : IGamesService
{
    private const int IdBytes = 16;

    public GamesUser? LocalUser { get; private set; }

    public void Authenticate(Action<bool, string?> done)
    {
        var digest = SHA256.HashData(Encoding.UTF8.GetBytes($"games:{DeviceIdentity.Id}"));
        LocalUser = new GamesUser(Convert.ToHexStringLower(digest, 0, IdBytes), "Local player");
        done(true, null);
    }

    public void SignOut() => LocalUser = null;
}
