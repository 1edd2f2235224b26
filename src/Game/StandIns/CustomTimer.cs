/*
 * A repeating timer that raises OnTick after each wait of tickTime seconds, until Deactivate stops
 * it.
 */
namespace GaleFront.Game.StandIns;

public abstract class CustomTimer : Component
{
    public event Action? OnTick;

    protected float tickTime { get; set; } = 0.1f;

    public virtual void Init() => StartRoutine(Tick());

    public void Deactivate()
    {
        StopAllRoutines();
        // Drops the subscribers as well, so they must subscribe again after a new Init.
        OnTick = null;
    }

    private IEnumerator<Wait> Tick()
    {
        while (true)
        {
            yield return Wait.Seconds(tickTime);
            OnTick?.Invoke();
        }
    }
}
