using GaleFront.Engine.Textures;
using GaleFront.Platform.Storage;

namespace GaleFront.Platform.Reports;

/// <summary>A player's word to support, with what helps to understand it. It is saved in the data folder; nothing leaves the machine.</summary>
public sealed record BugReport(string? Email, string UserDescription, string ConsoleLog, string SystemInformation, Texture? Screenshot)
{
    public static string Folder => DataFolder.PathOf("reports");

    /// <summary>Gives null, or why nothing was saved.</summary>
    public Task<string?> Submit() => Parcel.Save(
        Folder,
        Screenshot,
        ("report.txt", Email is null ? UserDescription : $"{Email}\n\n{UserDescription}"),
        ("log.txt", ConsoleLog),
        ("system.txt", SystemInformation));
}
