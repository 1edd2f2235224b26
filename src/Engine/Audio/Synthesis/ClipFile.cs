using System.Runtime.InteropServices;
using Microsoft.Win32.SafeHandles;

namespace GaleFront.Engine.Audio.Synthesis;

/// <summary>The frames of a long clip in a file that goes with the process. It is read a stretch at a time, by one thread.</summary>
internal sealed class ClipFile
{
    private const int StretchFrames = 8192, BytesPerFrame = 2 * sizeof(short);

    private readonly SafeFileHandle file;
    private readonly (short Left, short Right)[] stretch = new (short, short)[StretchFrames];
    private int stretchStart = -StretchFrames;

    public ClipFile(string path, (short Left, short Right)[] frames)
    {
        file = File.OpenHandle(path, FileMode.Create, FileAccess.ReadWrite, FileShare.Delete);

        // What has been opened stays readable, and the system frees it however the process ends.
        File.Delete(path);
        RandomAccess.Write(file, MemoryMarshal.AsBytes(frames.AsSpan()), 0);
    }

    public (short Left, short Right) this[int frame]
    {
        get
        {
            if (frame < stretchStart || frame >= stretchStart + StretchFrames)
            {
                // From one frame back, as playing reads each frame together with the next.
                Read(Math.Max(frame - 1, 0));
            }

            return stretch[frame - stretchStart];
        }
    }

    private void Read(int start)
    {
        stretchStart = start;
        try
        {
            RandomAccess.Read(file, MemoryMarshal.AsBytes(stretch.AsSpan()), (long)start * BytesPerFrame);
        }
        catch (IOException)
        {
            // The device's thread must go on: a disk that fails is heard as silence.
            Array.Clear(stretch);
        }
    }
}
