namespace GaleFront.Platform.Web;

/// <summary>
/// The network and disk work in flight. A host that steps frames faster than real time waits for it between frames, so that
/// the outcome doesn't depend on the speed of the machine.
/// </summary>
public static class BackgroundWork
{
    private static readonly List<Task> Running = [];

    public static Task Track(Task work)
    {
        lock (Running)
        {
            Running.RemoveAll(task => task.IsCompleted);
            Running.Add(work);
        }

        return work;
    }

    /// <summary>Starts and tracks work whose failure is for its caller to find.</summary>
    public static Task<T> Run<T>(Func<Task<T>> work)
    {
        var task = Task.Run(work);
        Track(Task.WhenAny(task));
        return task;
    }

    /// <summary>Blocks until everything started so far has ended; false when the time ran out first.</summary>
    public static bool WaitUntilIdle(TimeSpan timeout)
    {
        Task[] work;
        lock (Running)
        {
            work = [.. Running];
            Running.Clear();
        }

        return Task.WaitAll(work, timeout);
    }
}
