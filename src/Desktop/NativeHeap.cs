using System.Runtime.InteropServices;

namespace GaleFront.Desktop;

/// <summary>
/// The GNU allocator keeps freed pages unless it is told otherwise, and both the painting of pictures and a software renderer free large
/// blocks into it. On other systems this does nothing.
/// </summary>
internal static unsafe class NativeHeap
{
    private const int TrimThreshold = -1, MapThreshold = -3, MostArenas = -8;
    private const int Megabyte = 1 << 20;

    /// <summary>Has each large block go straight back to the system, and the threads share their spare room.</summary>
    public static void KeepSmall()
    {
        var set = (delegate* unmanaged<int, int, int>)Find("mallopt");
        if (set is not null)
        {
            _ = set(MapThreshold, Megabyte);
            _ = set(TrimThreshold, 8 * Megabyte);
            _ = set(MostArenas, 2);
        }
    }

    public static void Trim()
    {
        var trim = (delegate* unmanaged<nuint, int>)Find("malloc_trim");
        if (trim is not null)
        {
            _ = trim(0);
        }
    }

    private static nint Find(string function) =>
        OperatingSystem.IsLinux() && NativeLibrary.TryGetExport(NativeLibrary.GetMainProgramHandle(), function, out var address) ? address : 0;
}
