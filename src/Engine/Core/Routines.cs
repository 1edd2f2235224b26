/*
 * Start runs a routine up to its first wait and lists it if unfinished; RunFrame then polls it.
 * Routines waiting for the end of a frame or a fixed step keep their place in Running, and are
 * also parked in a second list whose release resumes them.
 */
namespace GaleFront.Engine.Core;

/// <summary>Resumes the running routines, in the order in which they were started.</summary>
internal static class Routines
{
    private static readonly List<Routine> Running = [];
    private static readonly List<Routine> AtEndOfFrame = [];
    private static readonly List<Routine> AtFixedStep = [];

    public static void Start(Routine routine)
    {
        routine.Resume();
        if (!routine.IsDone)
        {
            Running.Add(routine);
        }
    }

    public static void Park(Routine routine) => (routine.WaitsFor == WaitKind.EndOfFrame ? AtEndOfFrame : AtFixedStep).Add(routine);

    public static void RunFrame()
    {
        // Routines started by a step land past this count, so they are first polled in the next
        // call and survive the trim.
        var count = Running.Count;
        var kept = 0;
        for (var i = 0; i < count; i++)
        {
            var routine = Running[i];
            if (routine.IsDone)
            {
                continue;
            }

            if (kept != i)
            {
                Running[kept] = routine;
            }

            kept++;
            routine.Poll();
        }

        Running.RemoveRange(kept, count - kept);
    }

    public static void RunEndOfFrame() => Release(AtEndOfFrame);

    public static void RunFixedStep() => Release(AtFixedStep);

    private static void Release(List<Routine> parked)
    {
        // Whoever parks again on the way waits for the next turn.
        var count = parked.Count;
        for (var i = 0; i < count; i++)
        {
            if (!parked[i].IsDone)
            {
                parked[i].Resume();
            }
        }

        // Removes just the entries of this turn; those parked meanwhile move to the front.
        parked.RemoveRange(0, count);
    }
}
