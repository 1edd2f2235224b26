using System.Diagnostics;

namespace GaleFront.Dev.Bench;

/// <summary>Some timings of one group. Each benchmark has a process to itself, and no two run at once.</summary>
internal abstract class Benchmark(string group)
{
    // Long enough for the runtime to have compiled the work with all its optimisations.
    private static readonly TimeSpan WarmUp = TimeSpan.FromSeconds(1);

    public string Group => group;

    public string Name => Catalogue.NameOf(this, nameof(Benchmark));

    public virtual bool NeedsDisplay => false;

    public abstract void Run();

    /// <summary>The median time of a piece of work once it is warm.</summary>
    protected static TimeSpan Median(int samples, Action work)
    {
        for (var warming = Stopwatch.StartNew(); warming.Elapsed < WarmUp;)
        {
            work();
        }

        var times = new TimeSpan[samples];
        foreach (ref var time in times.AsSpan())
        {
            var start = Stopwatch.GetTimestamp();
            work();
            time = Stopwatch.GetElapsedTime(start);
        }

        Array.Sort(times);
        return times[samples / 2];
    }

    /// <summary>The bytes that a piece of work allocates on this thread, on average.</summary>
    protected static double Allocated(int samples, Action work)
    {
        var before = GC.GetAllocatedBytesForCurrentThread();
        for (var i = 0; i < samples; i++)
        {
            work();
        }

        return (double)(GC.GetAllocatedBytesForCurrentThread() - before) / samples;
    }

    /// <summary>Prints "group.name value".</summary>
    protected void Figure(string name, double value) => Report.Figure($"{Group}.{name}", value);
}
