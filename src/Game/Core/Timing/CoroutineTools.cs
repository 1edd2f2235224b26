namespace GaleFront.Game.Core.Timing;

/// <summary>
/// The long-lived host of delayed calls. A call outlives its caller and its scene, so a caller that may go first keeps the handle and
/// stops it. Waits are plain values, so there is nothing to cache.
/// </summary>
public sealed class CoroutineTools : Component
{
    public static readonly Wait WaitSecond_1 = Wait.Seconds(1);
    public static readonly Wait WaitSecond_2 = Wait.Seconds(2);
    public static readonly Wait WaitSecond_3 = Wait.Seconds(3);
    public static readonly Wait WaitSecond_4 = Wait.Seconds(4);
    public static readonly Wait WaitSecond_5 = Wait.Seconds(5);
    public static readonly Wait WaitSecond_7 = Wait.Seconds(7);
    public static readonly Wait WaitSecond_10 = Wait.Seconds(10);
    public static readonly Wait WaitSecond_0_1 = Wait.Seconds(0.1f);
    public static readonly Wait WaitSecond_0_2 = Wait.Seconds(0.2f);
    public static readonly Wait WaitSecond_0_5 = Wait.Seconds(0.5f);
    public static readonly Wait WaitSecond_0_05 = Wait.Seconds(0.05f);
    public static readonly Wait WaitSecond_0_01 = Wait.Seconds(0.01f);
    public static readonly Wait WaitEndFrame = Wait.EndOfFrame;

    public static Wait GetYieldInstruction(float timeToWait) => Wait.Seconds(timeToWait);

    public static Wait GetRealtimeYieldInstruction(float timeToWait) => Wait.RealSeconds(timeToWait);

    /// <param name="requester">The component that started the routine.</param>
    public static void StopAndNullCoroutine(ref Routine? routine, Component requester)
    {
        if (routine != null)
        {
            requester.StopRoutine(routine);
            routine = null;
        }
    }

    /// <summary>A routine that plays a state, and calls back when it has played once.</summary>
    public static IEnumerator<Wait> InvokeOnEndAnimation(Animator animator, string animation, Action? action)
    {
        animator.Play(animation);
        yield return Wait.Seconds(animator.StateLength);
        action?.Invoke();
    }

    /// <param name="delay">The next frame when left out.</param>
    public Routine WaitAndInvoke(Action? action, Wait? delay = null) => StartRoutine(Delayed(action, delay ?? Wait.Frame));

    public Routine WaitAndInvoke(Action? action, float timeToWait) => WaitAndInvoke(action, Wait.Seconds(timeToWait));

    public Routine WaitAndInvoke<T>(Action<T>? action, T obj, Wait? delay) => WaitAndInvoke(() => action?.Invoke(obj), delay);

    private static IEnumerator<Wait> Delayed(Action? action, Wait delay)
    {
        yield return delay;
        action?.Invoke();
    }
}
