using System.Text;

namespace GaleFront.Desktop.Logging;

/// <summary>A text file that is appended to. When it is full it replaces its one predecessor, "name.old.ext", and starts afresh.</summary>
public sealed class BoundedFile : IDisposable
{
    private readonly string path;
    private readonly long largest;
    private FileStream stream;

    public BoundedFile(string path, long largest)
    {
        (this.path, this.largest) = (path, largest);
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        stream = Open();
    }

    public void WriteLine(string line)
    {
        var bytes = Encoding.UTF8.GetBytes(line + Environment.NewLine);
        if (stream.Position > 0 && stream.Position + bytes.Length > largest)
        {
            stream.Dispose();
            File.Move(path, Path.ChangeExtension(path, $".old{Path.GetExtension(path)}"), overwrite: true);
            stream = Open();
        }

        stream.Write(bytes);
    }

    public void Dispose() => stream.Dispose();

    // Unbuffered, so that the last line before a crash is on disk.
    private FileStream Open() => new(path, FileMode.Append, FileAccess.Write, FileShare.ReadWrite | FileShare.Delete, bufferSize: 0);
}
