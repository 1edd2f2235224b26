using System.Globalization;
using GaleFront.Engine.Textures;
using GaleFront.Platform.Web;

namespace GaleFront.Platform.Storage;

/// <summary>Texts and a picture that a phone would send away. Here they go into a folder of their own, named after the time.</summary>
public static class Parcel
{
    private static readonly Lock Naming = new();

    /// <summary>Works in the background, and gives null or why it failed.</summary>
    public static Task<string?> Save(string shelf, Texture? picture, params (string Name, string Text)[] files)
    {
        var stamp = Clock.LocalNow.ToString("yyyy-MM-dd_HH-mm-ss", CultureInfo.InvariantCulture);
        return BackgroundWork.Run(() => Task.FromResult(Write(Path.Combine(shelf, stamp), picture, files)));
    }

    private static string? Write(string wanted, Texture? picture, (string Name, string Text)[] files)
    {
        try
        {
            var folder = CreateFolder(wanted);
            foreach (var (name, text) in files)
            {
                AtomicFile.Write(Path.Combine(folder, name), text);
            }

            if (picture?.Pixels is not null)
            {
                AtomicFile.Write(Path.Combine(folder, "picture.png"), Bitmaps.EncodePng(picture));
            }

            return null;
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
        {
            return exception.Message;
        }
    }

    private static string CreateFolder(string wanted)
    {
        lock (Naming)
        {
            var folder = wanted;
            for (var number = 2; Directory.Exists(folder); number++)
            {
                folder = $"{wanted}_{number}";
            }

            return Directory.CreateDirectory(folder).FullName;
        }
    }
}
