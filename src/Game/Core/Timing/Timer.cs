namespace GaleFront.Game.Core.Timing;

/// <summary>The one-second tick, in scaled time, on which every countdown runs.</summary>
public sealed class Timer : Component
{
    private float time;

    public delegate void timerDelegate();

    /// <summary>Loses all its subscribers but the server clock whenever a level ends.</summary>
    public static event timerDelegate? OnTick;

    /// <summary>Follows <see cref="OnTick"/> and keeps its subscribers across levels.</summary>
    public static event timerDelegate? OnTickAlways;

    public void Init() => ManagerUtility.OnLevelDeload += EndLevel;

    public void EndLevel() => LoadManagerOnSceneLoad();

    public void LoadManagerOnSceneLoad()
    {
        foreach (var handler in OnTick?.GetInvocationList() ?? [])
        {
            Unsubscribe(handler);
        }
    }

    public void Unsubscribe(Delegate handler)
    {
        if (CheckForDestroy(handler.Target?.GetType()))
        {
            OnTick -= (timerDelegate)handler;
        }
    }

    public bool CheckForDestroy(Type? targetType) => targetType != typeof(UnixTime);

    public void OnTickHandler()
    {
        OnTick?.Invoke();
        OnTickAlways?.Invoke();
    }

    // One tick a frame at most: after a long frame the next ones catch up.
    protected override void Update()
    {
        time += Clock.DeltaTime;
        if (time >= 1)
        {
            time -= 1;
            OnTickHandler();
        }
    }
}
