using System.Runtime.InteropServices;

namespace GaleFront.Desktop;

/// <summary>Gives what a scene has left behind back to the system. It takes a moment, which a change of scene hides.</summary>
internal static unsafe class MemoryRelease
{
    public static void Run(GlDevice device)
    {
        // The collector can't see how much of the graphics card a dead scene holds, and so would be in no hurry.
        GC.Collect(GC.MaxGeneration, GCCollectionMode.Aggressive, blocking: true, compacting: true);
        device.Sweep();

        // The GNU allocator keeps freed pages until asked, and a software renderer frees its textures into it.
        if (OperatingSystem.IsLinux() && NativeLibrary.TryGetExport(NativeLibrary.GetMainProgramHandle(), "malloc_trim", out var trim))
        {
            _ = ((delegate* unmanaged<nuint, int>)trim)(0);
        }
    }
}
