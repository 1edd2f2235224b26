namespace GaleFront.Engine.Core;

/// <summary>The nodes and components that wait to be destroyed at a frame's end.</summary>
internal static class Graveyard
{
    private static readonly List<(IMortal Doomed, double Due)> Waiting = [];

    public static void Add(IMortal doomed, float delay) => Waiting.Add((doomed, Clock.PreciseTime + delay));

    public static void Collect()
    {
        var kept = 0;

        // The list may grow on the way: a destroyed hook can destroy more.
        for (var i = 0; i < Waiting.Count; i++)
        {
            var (doomed, due) = Waiting[i];
            if (due > Clock.PreciseTime && !doomed.IsDestroyed)
            {
                Waiting[kept++] = (doomed, due);
            }
            else if (doomed is Node node)
            {
                node.DestroyNow();
            }
            else
            {
                ((Component)doomed).DestroyComponentNow();
            }
        }

        Waiting.RemoveRange(kept, Waiting.Count - kept);
    }
}
