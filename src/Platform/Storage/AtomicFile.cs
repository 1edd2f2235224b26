using System.Text;

namespace GaleFront.Platform.Storage;

/// <summary>Writes files so that a crash leaves either the old content or the new, never a part of it.</summary>
public static class AtomicFile
{
    public static void Write(string path, string text) => Write(path, Encoding.UTF8.GetBytes(text));

    public static void Write(string path, ReadOnlySpan<byte> bytes)
    {
        Directory.CreateDirectory(Path.GetDirectoryName(Path.GetFullPath(path))!);
        var temporary = $"{path}.{Guid.NewGuid():N}.tmp";
        try
        {
            using (var file = new FileStream(temporary, FileMode.CreateNew, FileAccess.Write))
            {
                file.Write(bytes);
                file.Flush(flushToDisk: true);
            }

            File.Move(temporary, path, overwrite: true);
        }
        finally
        {
            File.Delete(temporary);
        }
    }

    /// <summary>Moves an unreadable file out of the way, so that the next save doesn't destroy it, and returns where it went.</summary>
    public static string SetAside(string path)
    {
        var aside = AsideName(path, File.Exists);
        File.Move(path, aside);
        return aside;
    }

    internal static string AsideName(string name, Func<string, bool> isTaken)
    {
        var aside = name + ".broken";
        for (var number = 2; isTaken(aside); number++)
        {
            aside = $"{name}.broken{number}";
        }

        return aside;
    }
}
