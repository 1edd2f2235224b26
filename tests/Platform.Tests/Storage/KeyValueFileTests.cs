/*
 * Checks that a key-value file writes each change through to disk, and that content it cannot
 * parse is kept under another name.
 */
using GaleFront.Platform.Storage;

namespace GaleFront.Platform.Tests.Storage;

public sealed class KeyValueFileTests : IDisposable
{
    private readonly string folder = Directory.CreateTempSubdirectory("values-").FullName;

    private string FilePath => Path.Combine(folder, "values.json");

    public void Dispose() => Directory.Delete(folder, recursive: true);

    [Fact]
    public void Changes_are_on_disk_at_once_and_leave_no_temporary_file()
    {
        var file = new KeyValueFile(FilePath);
        file.Set("kept", "да");
        file.Set("dropped", "no");
        file.Delete("dropped");

        // A second instance has nothing in memory, so its values must come from the disk.
        var reread = new KeyValueFile(FilePath);
        Assert.Equal(("да", null), (reread.Get("kept"), reread.Get("dropped")));
        Assert.Equal([FilePath], Directory.GetFiles(folder));
    }

    [Fact]
    public void An_unreadable_file_is_set_aside_and_never_overwritten()
    {
        // Two rounds, because the second wreck must not replace the copy kept of the first; the
        // sorted names must also follow the order of the wrecks.
        foreach (var wreck in new[] { "{first", "{second" })
        {
            File.WriteAllText(FilePath, wreck);
            new KeyValueFile(FilePath).Set("key", "value");
        }

        Assert.Equal(["{first", "{second"], Directory.GetFiles(folder, "*.broken*").Order().Select(File.ReadAllText));
    }
}
