namespace GaleFront.Game.Battle.Hud.Timers;

/// <summary>A tick that repeats in game time until the battle ends.</summary>
public abstract class CustomTimer : Component
{
    public event Action? OnTick;

    /// <summary>Seconds between ticks. A change takes effect from the next wait.</summary>
    protected abstract float tickTime { get; }

    public virtual void Init() => StartRoutine(Tick());

    public void Deactivate()
    {
        StopAllRoutines();
        OnTick = null;
    }

    protected override void WhenDestroyed() => Deactivate();

    private IEnumerator<Wait> Tick()
    {
        // A wait ends on a frame, a little late. Counting from when it was due keeps the pace the same at any frame rate.
        for (var due = Clock.PreciseTime + tickTime; ; due += tickTime)
        {
            yield return Wait.Seconds((float)(due - Clock.PreciseTime));
            OnTick?.Invoke();
        }
    }
}
