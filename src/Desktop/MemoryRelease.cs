namespace GaleFront.Desktop;

/// <summary>Gives what a scene has left behind back to the system. It takes a moment, which a change of scene hides.</summary>
internal static class MemoryRelease
{
    public static void Run(GlDevice device)
    {
        // The collector can't see how much of the graphics card a dead scene holds, and so would be in no hurry.
        GC.Collect(GC.MaxGeneration, GCCollectionMode.Aggressive, blocking: true, compacting: true);
        device.Sweep();
        NativeHeap.Trim();
    }
}
