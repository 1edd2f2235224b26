using System.Text.RegularExpressions;

namespace GaleFront.Game.Net.Gateway;

/// <summary>Keeps what would let a reader sign in as the player out of the log.</summary>
internal static partial class Credentials
{
    /// <summary>Blanks the access token and the sign-in ids in a JSON text, even one that is cut short.</summary>
    public static string Redact(string json) => SecretMember().Replace(json, "\"$1\":\"***\"");

    [GeneratedRegex("""
        "(CRC|deviceID|androidID|appleID|socialID)"\s*:\s*"[^"]*"?
        """)]
    private static partial Regex SecretMember();
}
