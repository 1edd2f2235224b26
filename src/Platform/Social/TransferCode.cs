using System.Security.Cryptography;
using System.Text;

namespace GaleFront.Platform.Social;

/// <summary>
/// What a player carries to another installation to open their account there: 100 random bits, and check characters that catch a typo.
/// It is a credential, so this is no record that would print it.
/// </summary>
public sealed class TransferCode
{
    // People copy it by hand, so no letter looks like a digit.
    private const string Alphabet = "23456789ABCDEFGHJKLMNPQRSTUVWXYZ";
    private const int RandomLength = 20;
    private const int CheckLength = 4;
    private const int GroupLength = 4;

    private readonly string symbols;

    private TransferCode(string symbols) => this.symbols = symbols;

    /// <summary>As the player sees it: six groups of four.</summary>
    public string Text => string.Join('-', symbols.Chunk(GroupLength).Select(group => new string(group)));

    /// <summary>What the server is told in the code's place.</summary>
    public string Id => Convert.ToHexStringLower(Digest("id", symbols));

    public SocialToken Token => new(Text, Id);

    public static TransferCode Create()
    {
        var random = RandomNumberGenerator.GetString(Alphabet, RandomLength);
        return new TransferCode(random + CheckOf(random));
    }

    /// <summary>Reads a code in any case, with or without its dashes; null when it is mistyped.</summary>
    public static TransferCode? Parse(string? text)
    {
        var symbols = SymbolsOf(text);
        return symbols.Length == RandomLength + CheckLength && symbols[RandomLength..] == CheckOf(symbols[..RandomLength]) ? new TransferCode(symbols) : null;
    }

    /// <summary>Whether so much has been typed that it ought to be a whole code.</summary>
    public static bool IsComplete(string text) => SymbolsOf(text).Length >= RandomLength + CheckLength;

    private static string SymbolsOf(string? text) => string.Concat((text ?? "").Where(char.IsLetterOrDigit)).ToUpperInvariant();

    private static string CheckOf(string random) => string.Concat(Digest("check", random).Take(CheckLength).Select(value => Alphabet[value % Alphabet.Length]));

    private static byte[] Digest(string purpose, string text) => SHA256.HashData(Encoding.UTF8.GetBytes($"{purpose}:{text}"));
}
