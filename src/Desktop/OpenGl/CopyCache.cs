/*
 * Looks copies up through a weak table and keeps a list of them for disposal. The indexer adds to
 * both and Sweep removes from both, so a copy is disposed only when Sweep is called.
 */
using System.Runtime.CompilerServices;

namespace GaleFront.Desktop.OpenGl;

/// <summary>The graphics card's copies of engine objects: made on first use, and freed once the object is collected or done with.</summary>
internal sealed class CopyCache<TSource, TCopy>(Func<TSource, TCopy> make, Func<TSource, TCopy, bool> isDone)
    where TSource : class
    where TCopy : class, IDisposable
{
    private readonly ConditionalWeakTable<TSource, TCopy> copies = [];
    /// <summary>
    /// This list holds the copies strongly, so a copy that referred to its source would keep it
    /// from ever being collected.
    /// </summary>
    private readonly List<(WeakReference<TSource> Source, TCopy Copy)> all = [];

    public IEnumerable<TCopy> Copies => all.Select(entry => entry.Copy);

    public TCopy this[TSource source]
    {
        get
        {
            if (!copies.TryGetValue(source, out var copy))
            {
                copies.Add(source, copy = make(source));
                all.Add((new WeakReference<TSource>(source), copy));
            }

            return copy;
        }
    }

    public void Sweep()
    {
        // Backwards, so that a removal shifts only entries already visited.
        for (var i = all.Count - 1; i >= 0; i--)
        {
            if (all[i].Source.TryGetTarget(out var source))
            {
                if (!isDone(source, all[i].Copy))
                {
                    continue;
                }

                // Otherwise the next lookup would return the disposed copy.
                copies.Remove(source);
            }

            all[i].Copy.Dispose();
            all.RemoveAt(i);
        }
    }
}
