using GaleFront.Engine.Textures;
using GaleFront.Platform.Storage;

namespace GaleFront.Platform.Social;

/// <summary>Something to pass on. A desktop has no sheet of apps to offer, so it is saved where the player can pick it up.</summary>
public sealed record ShareSheet(string Text, string Url, Texture? Picture, IReadOnlyList<ShareOption> Excluded)
{
    public static string Folder => DataFolder.PathOf("shared");

    /// <summary>Gives null, or why nothing was saved.</summary>
    public Task<string?> Show() => Parcel.Save(Folder, Picture, ("message.txt", $"{Text}\n{Url}".TrimEnd()));
}
