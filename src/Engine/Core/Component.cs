namespace GaleFront.Engine.Core;

/// <summary>
/// Behaviour attached to a <see cref="Core.Node"/>. The hooks run in the order in which they are declared here; an exception in one is
/// logged and the frame goes on.
/// </summary>
public abstract class Component : IMortal
{
    private bool enabled = true;
    private bool created;
    private List<Routine>? routines;

    public Node Node { get; private set; } = null!;

    /// <summary>A disabled component gets no per-frame hooks, but its routines go on.</summary>
    public bool Enabled
    {
        get => enabled;
        set
        {
            enabled = value;
            if (Node is not null)
            {
                Reconcile();
            }
        }
    }

    /// <summary>True between <see cref="WhenEnabled"/> and <see cref="WhenDisabled"/>.</summary>
    public bool IsActiveAndEnabled { get; private set; }

    public bool IsDestroyed { get; private set; }

    internal bool HasStarted { get; set; }

    /// <summary>The hook lists that hold this component now.</summary>
    internal Hook Listed { get; set; }

    public void SetActive(bool active) => Node.SetActive(active);

    public T? Get<T>() where T : class => Node.Get<T>();

    public T Require<T>() where T : class => Node.Require<T>();

    public T? GetInParents<T>() where T : class => Node.GetInParents<T>();

    public T? GetInChildren<T>(bool includeInactive = false) where T : class => Node.GetInChildren<T>(includeInactive);

    public List<T> GetAllInChildren<T>(bool includeInactive = false) where T : class => Node.GetAllInChildren<T>(includeInactive);

    /// <summary>Runs the first step now and the rest as their waits end. The routine ends when the node goes inactive.</summary>
    public Routine StartRoutine(IEnumerator<Wait> steps)
    {
        var routine = new Routine(this, steps);
        if (IsDestroyed || !Node.ActiveInHierarchy)
        {
            Log.Warning($"{this} is inactive and cannot start a routine.");
            routine.Stop();
            return routine;
        }

        (routines ??= []).Add(routine);
        Routines.Start(routine);
        return routine;
    }

    /// <summary>Null and finished handles are harmless.</summary>
    public void StopRoutine(Routine? routine) => routine?.Stop();

    public void StopAllRoutines()
    {
        while (routines is [.., var last])
        {
            last.Stop();
        }
    }

    /// <summary>Calls back once after a delay in game time, unless the node goes inactive first.</summary>
    public Routine After(float seconds, Action action) => After(Wait.Seconds(seconds), action);

    public Routine After(Wait wait, Action action)
    {
        return StartRoutine(Steps());

        IEnumerator<Wait> Steps()
        {
            yield return wait;
            action();
        }
    }

    /// <summary>Removes this component alone, at the frame's end. To remove the whole object, destroy its node.</summary>
    public void DestroyComponent(float delay = 0) => Graveyard.Add(this, delay);

    public void DestroyComponentNow()
    {
        Retire();
        Node.Detach(this);
    }

    public override string ToString() => $"{GetType().Name} on {Node?.Path}";

    /// <summary>Once, when the node is first active in a scene, even if the component is disabled.</summary>
    protected virtual void WhenCreated()
    {
    }

    protected virtual void WhenEnabled()
    {
    }

    /// <summary>Once, before the component's first per-frame hook.</summary>
    protected virtual void FirstFrame()
    {
    }

    protected virtual void FixedStep()
    {
    }

    protected virtual void Update()
    {
    }

    protected virtual void LateUpdate()
    {
    }

    protected virtual void WhenFocusChanged(bool focused)
    {
    }

    protected virtual void WhenPauseChanged(bool paused)
    {
    }

    protected virtual void WhenQuitting()
    {
    }

    protected virtual void WhenDisabled()
    {
    }

    /// <summary>Only for a component whose <see cref="WhenCreated"/> has run.</summary>
    protected virtual void WhenDestroyed()
    {
    }

    internal void AttachTo(Node node)
    {
        if (Node is not null)
        {
            throw new InvalidOperationException($"{this} is already attached.");
        }

        Node = node;
    }

    internal void Forget(Routine routine) => routines?.Remove(routine);

    /// <summary>Runs the hooks that bring the component in line with its flags. Any of them may change those flags again.</summary>
    internal void Reconcile()
    {
        if (IsDestroyed)
        {
            return;
        }

        if (!Node.ActiveInHierarchy)
        {
            StopAllRoutines();
        }
        else if (!created)
        {
            created = true;
            Run(Hook.Created);
        }

        SetRunning(enabled && Node.ActiveInHierarchy && !IsDestroyed);
    }

    internal void Retire()
    {
        if (IsDestroyed)
        {
            return;
        }

        SetRunning(false);
        IsDestroyed = true;
        StopAllRoutines();
        if (created)
        {
            Run(Hook.Destroyed);
        }
    }

    internal void Run(Hook hook)
    {
        try
        {
            switch (hook)
            {
                case Hook.Update: Update(); break;
                case Hook.LateUpdate: LateUpdate(); break;
                case Hook.FixedStep: FixedStep(); break;
                case Hook.FirstFrame: FirstFrame(); break;
                case Hook.Created: WhenCreated(); break;
                case Hook.Enabled: WhenEnabled(); break;
                case Hook.Disabled: WhenDisabled(); break;
                case Hook.Destroyed: WhenDestroyed(); break;
                case Hook.Focus: WhenFocusChanged(App.HasFocus); break;
                case Hook.Pause: WhenPauseChanged(App.IsPaused); break;
                case Hook.Quit: WhenQuitting(); break;
            }
        }
        catch (Exception exception)
        {
            Log.Exception(exception, $"{hook} of {this}");
        }
    }

    private void SetRunning(bool running)
    {
        if (running == IsActiveAndEnabled)
        {
            return;
        }

        IsActiveAndEnabled = running;
        if (running)
        {
            Lifecycle.Enlist(this);
        }

        Run(running ? Hook.Enabled : Hook.Disabled);
    }
}
