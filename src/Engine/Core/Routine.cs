/*
 * Drives an iterator of waits, where each yielded Wait decides when the next step may run. Poll
 * checks frame, time, operation and condition waits, while end-of-frame and fixed-step waits park
 * the routine in Routines, which resumes it directly. Nested iterators run on a stack inside the
 * same routine, so one Stop or one exception ends them all.
 */
using System.Runtime.CompilerServices;

namespace GaleFront.Engine.Core;

/// <summary>A running sequence of steps, and the handle that stops it.</summary>
public sealed class Routine : IOperation
{
    /// <summary>Sums of frame times fall a hair short of round durations.</summary>
    private const double Tolerance = 1e-5;

    private readonly Component owner;
    private IEnumerator<Wait> steps;
    private Stack<IEnumerator<Wait>>? callers;
    private object? subject;
    private double due;
    private int earliestFrame;

    internal Routine(Component owner, IEnumerator<Wait> steps) => (this.owner, this.steps) = (owner, steps);

    public bool IsDone { get; private set; }

    internal WaitKind WaitsFor { get; private set; }

    public void Stop()
    {
        if (IsDone)
        {
            return;
        }

        // Entries in the lists of Routines stay behind; finished routines are skipped there and
        // dropped on the next pass.
        IsDone = true;
        owner.Forget(this);
    }

    /// <summary>Goes on if the routine waits for a frame, a time or some work, and that wait is over.</summary>
    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    internal void Poll()
    {
        if (Clock.Frame >= earliestFrame && (WaitsFor == WaitKind.Frame || IsWaitOver()))
        {
            Resume();
        }
    }

    internal void Resume()
    {
        try
        {
            // The condition runs inside the try, so one that throws ends the routine too.
            if (WaitsFor == WaitKind.Condition && !((Func<bool>)subject!)())
            {
                return;
            }

            while (!IsDone && Step())
            {
            }
        }
        catch (Exception exception)
        {
            Stop();
            Log.Exception(exception, $"A routine of {owner}");
        }
    }

    /// <summary>
    /// A condition counts as over here because Resume evaluates it; the parked kinds give false,
    /// which leaves them to their own lists.
    /// </summary>
    private bool IsWaitOver() => WaitsFor switch
    {
        WaitKind.Condition => true,
        WaitKind.Seconds => Clock.PreciseTime >= due,
        WaitKind.RealSeconds => Clock.PreciseRealTime >= due,
        WaitKind.Operation => ((IOperation)subject!).IsDone,
        _ => false,
    };

    /// <returns>Whether the next step follows at once.</returns>
    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    private bool Step()
    {
        if (!steps.MoveNext())
        {
            // A finished nested iterator hands back to its caller, which goes on in the same
            // frame. After Stop, IsDone ends the loop despite the true result.
            if (callers is { Count: > 0 })
            {
                steps = callers.Pop();
            }
            else
            {
                Stop();
            }

            return true;
        }

        var wait = steps.Current;
        WaitsFor = wait.Kind;
        // Even a wait of zero seconds gives up the rest of this frame, as Poll holds back until
        // the next one.
        earliestFrame = Clock.Frame + 1;

        // Most waits are for one frame, and need nothing more.
        return wait.Kind != WaitKind.Frame && Begin(wait);
    }

    /// <inheritdoc cref="Step"/>
    private bool Begin(Wait wait)
    {
        switch (wait.Kind)
        {
            case WaitKind.Seconds:
                // At time 2, a wait of 0.5 falls due at 2.49999.
                due = Clock.PreciseTime + wait.Duration - Tolerance;
                break;
            case WaitKind.RealSeconds:
                due = Clock.PreciseRealTime + wait.Duration - Tolerance;
                break;
            case WaitKind.Operation:
                subject = wait.Subject;
                break;
            case WaitKind.Condition:
                subject = wait.Subject;
                // A condition that already holds costs no frame.
                return ((Func<bool>)subject!)();
            case WaitKind.Nested:
                (callers ??= new()).Push(steps);
                steps = (IEnumerator<Wait>)wait.Subject!;
                return true;
            case WaitKind.EndOfFrame or WaitKind.FixedStep:
                Routines.Park(this);
                break;
        }

        return false;
    }
}
