namespace GaleFront.Platform.Bundles;

/// <summary>The rule for bundle names and the file names inside bundles, which come from a server and end up in paths.</summary>
internal static class BundlePath
{
    /// <summary>Passes only relative paths of plain names, which can't lead out of the folder they are joined to.</summary>
    public static string Check(string? path) =>
        path != null && path.Split('/').All(IsPlainName) ? path : throw new InvalidDataException($"\"{path}\" is not a safe name");

    private static bool IsPlainName(string name) =>
        name.Length > 0 && name[0] != '.' && name.All(letter => char.IsAsciiLetterOrDigit(letter) || letter is '_' or '-' or '.');
}
