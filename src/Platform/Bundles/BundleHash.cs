/*
 * Identifies content by a shortened digest kept as hex text, so that equality is a comparison of
 * strings.
 */
using System.Security.Cryptography;

namespace GaleFront.Platform.Bundles;

/// <summary>A bundle's version: the first 128 bits of the SHA-256 of its bytes.</summary>
public readonly record struct BundleHash
{
    /// <summary>
    /// In bytes; each takes two hex digits, so the text has 32 characters.
    /// </summary>
    private const int Size = 16;

    private readonly string hex;

    private BundleHash(string hex) => this.hex = hex;

    public static BundleHash Of(ReadOnlySpan<byte> bytes) => new(Convert.ToHexStringLower(SHA256.HashData(bytes), 0, Size));

    /// <summary>
    /// Upper-case digits are refused because the same hash in another case would compare as
    /// different.
    /// </summary>
    public static BundleHash Parse(string? text) => text?.Length == Size * 2 && text.All(char.IsAsciiHexDigitLower)
        ? new BundleHash(text)
        : throw new InvalidDataException($"\"{text}\" is not a bundle hash");

    public override string ToString() => hex;
}
