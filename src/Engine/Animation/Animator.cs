/*
 * Plays a state machine on one model. Setters only store parameters; once a frame AdvanceAll lets
 * each active animator follow at most one transition, move its time on, pose its Rig when the app
 * draws, and raise the events it has passed. Enter is the one way into a state: it picks the clip
 * and restarts the time. The table of parameter ids and the list of running animators are shared
 * by all animators.
 */
namespace GaleFront.Engine.Animation;

/// <summary>
/// Runs a state machine from named parameters and moves the nodes below it. States, parameters and events work without a window too;
/// only the posing is skipped. Switching it off clears its bools and triggers and returns it to its first state.
/// </summary>
public sealed class Animator : Component
{
    /// <summary>
    /// Ids count up from 0 in the order in which names are first asked for, and serve directly as
    /// indexes into each animator's parameters.
    /// </summary>
    private static readonly Dictionary<string, int> Ids = [];
    /// <summary>
    /// Only AdvanceAll takes animators out, after its loop, so one that is switched off by an event
    /// doesn't shift the others while they are being visited.
    /// </summary>
    private static readonly List<Animator> Running = [];

    private readonly StateMachine machine;
    private Parameter[] parameters = [];
    /// <summary>
    /// Stays null until the first pose, so an animator that is never drawn or played needs no
    /// nodes.
    /// </summary>
    private Rig? rig;
    private AnimatorState state = null!;
    private Clip clip = Clip.Empty;
    /// <summary>
    /// Seconds in the present state, scaled by Speed. It isn't wrapped when a clip loops;
    /// transitions at the end and events count on that.
    /// </summary>
    private float elapsed;
    private float fade;
    /// <summary>
    /// Whether Running holds this animator. It stays true between being switched off and the next
    /// clean-up, which keeps a quick off and on from adding it twice.
    /// </summary>
    private bool listed;

    static Animator() => App.On(FramePhase.Animation, AdvanceAll);

    /// <param name="machine">Without one, the animator only keeps its parameters.</param>
    public Animator(StateMachine? machine = null)
    {
        this.machine = machine ?? new StateMachine([new AnimatorState("Idle", [Clip.Empty], null, null, [])], [], []);
        Enter(this.machine.States[0], 0);
    }

    /// <summary>A clip has reached the event of that name.</summary>
    public event Action<string>? EventReached;

    /// <summary>
    /// Decides what happens to a value: numbers outlive a switch-off, bools and triggers don't, and
    /// only triggers are used up by a transition.
    /// </summary>
    private enum Kind : byte
    {
        Number,
        Bool,
        Trigger,
    }

    public string StateName => state.Name;

    /// <summary>The seconds that one pass of the present state's clip takes at normal speed.</summary>
    public float StateLength => clip.Length;

    public float Speed { get; set; } = 1;

    /// <summary>A number that stands for a parameter's name in every animator, and saves looking the name up.</summary>
    public static int Id(string name) => Ids.TryGetValue(name, out var id) ? id : Ids[name] = Ids.Count;

    public bool GetBool(int id) => GetFloat(id) != 0;

    public int GetInteger(int id) => (int)GetFloat(id);

    /// <summary>
    /// The array grows only when something is set, so a parameter that was never set reads as 0.
    /// </summary>
    public float GetFloat(int id) => id < parameters.Length ? parameters[id].Value : 0;

    public void SetBool(int id, bool value) => Set(id, Kind.Bool, value ? 1 : 0);

    public void SetInteger(int id, int value) => Set(id, Kind.Number, value);

    public void SetFloat(int id, float value) => Set(id, Kind.Number, value);

    /// <summary>The trigger stays set until a transition uses it or it is reset.</summary>
    public void SetTrigger(int id) => Set(id, Kind.Trigger, 1);

    public void ResetTrigger(int id) => Set(id, Kind.Trigger, 0);

    public bool GetBool(string name) => GetBool(Id(name));

    public int GetInteger(string name) => GetInteger(Id(name));

    public float GetFloat(string name) => GetFloat(Id(name));

    public void SetBool(string name, bool value) => SetBool(Id(name), value);

    public void SetInteger(string name, int value) => SetInteger(Id(name), value);

    public void SetFloat(string name, float value) => SetFloat(Id(name), value);

    public void SetTrigger(string name) => SetTrigger(Id(name));

    public void ResetTrigger(string name) => ResetTrigger(Id(name));

    /// <summary>Jumps to a state and poses the model as it is that many seconds in, also while detached.</summary>
    public void Play(string stateName, float seconds = 0)
    {
        Enter(Array.Find(machine.States, other => other.Name == stateName) ?? throw new ArgumentException($"{this} has no state {stateName}."), 0);
        // Must follow Enter, which sets the time to 0. Events before this moment are not raised.
        elapsed = seconds;
        Pose();
    }

    protected override void WhenEnabled()
    {
        if (!listed)
        {
            Running.Add(this);
        }

        listed = true;
    }

    protected override void WhenDisabled()
    {
        foreach (ref var parameter in parameters.AsSpan())
        {
            if (parameter.Kind != Kind.Number)
            {
                parameter.Value = 0;
            }
        }

        Enter(machine.States[0], 0);
        // Without a rig the model was never posed and has nothing to undo.
        if (rig is not null)
        {
            Pose();
        }
    }

    private static void AdvanceAll()
    {
        // An event may enable another animator, which then joins the list during the loop; a
        // foreach would throw.
        for (var i = 0; i < Running.Count; i++)
        {
            try
            {
                if (Running[i].IsActiveAndEnabled)
                {
                    Running[i].Advance();
                }
            }
            catch (Exception exception)
            {
                Log.Exception(exception, Running[i].ToString());
            }
        }

        // The test also writes the flag, so that it keeps matching the list.
        Running.RemoveAll(static animator => !(animator.listed = animator.IsActiveAndEnabled));
    }

    private void Set(int id, Kind kind, float value)
    {
        if (id >= parameters.Length)
        {
            // Makes room for all names known so far, not just this one, to save further resizing.
            Array.Resize(ref parameters, Math.Max(Ids.Count, id + 1));
        }

        parameters[id] = new Parameter { Kind = kind, Value = value };
    }

    private void Advance()
    {
        // Transitions come before the time moves, so a state entered now starts at 0 and an event
        // at its very beginning is still raised.
        if (!Follow(machine.FromAnyState, fromAnyState: true))
        {
            Follow(state.Transitions, fromAnyState: false);
        }

        var before = elapsed;
        elapsed += Clock.DeltaTime * Speed;
        if (App.IsDrawing)
        {
            Pose();
        }

        if (clip.Events.Count > 0)
        {
            RaiseEvents(clip, before, elapsed);
        }
    }

    private bool Follow(Transition[] transitions, bool fromAnyState)
    {
        foreach (var transition in transitions)
        {
            // An empty clip has length 0 and counts as ended at once.
            if ((transition.AtEnd && elapsed < clip.Length) || !Holds(transition.Conditions))
            {
                continue;
            }

            // A bool that stays on must not restart its own state in every frame.
            var target = machine.States[transition.Target];
            // UseTriggers has to come first, as it also clears the triggers. If it used one, even
            // the present state is entered afresh.
            if (!UseTriggers(transition.Conditions) && fromAnyState && ReferenceEquals(target, state))
            {
                continue;
            }

            Enter(target, transition.Fade);
            return true;
        }

        return false;
    }

    private bool Holds(Condition[] conditions)
    {
        foreach (var condition in conditions)
        {
            // The comparison is exact, so a condition suits whole numbers and flags better than a
            // changing measure.
            if (GetFloat(condition.Parameter) != condition.Value)
            {
                return false;
            }
        }

        return true;
    }

    private bool UseTriggers(Condition[] conditions)
    {
        var used = false;
        foreach (var (id, value) in conditions)
        {
            // The conditions have just held, so a value other than 0 proves that the parameter
            // exists in the array. A condition that a trigger is unset uses nothing up.
            if (value != 0 && parameters[id].Kind == Kind.Trigger)
            {
                (parameters[id].Value, used) = (0, true);
            }
        }

        return used;
    }

    private void Enter(AnimatorState next, float fadeSeconds)
    {
        (state, elapsed, fade) = (next, 0, fadeSeconds);
        // The variant is fixed on entry and wraps around: with three clips, both 4 and -4 pick the
        // second.
        clip = next.Clips[next.Variant is { } variant ? Math.Abs(GetInteger(variant)) % next.Clips.Length : 0];
        rig?.Begin(clip);
    }

    private void Pose()
    {
        if (rig is null)
        {
            rig = new Rig(Node, machine);
            // Enter ran before there was a rig, so the clip has to be handed over here.
            rig.Begin(clip);
        }

        var time = clip.Length > 0 ? elapsed / clip.Length : 1;
        if (clip.Loops)
        {
            // The offset counts in passes, not seconds: 5 seconds into a 2-second loop with an
            // offset of 0.25 gives 2.75, which wraps to 0.75.
            time = Maths.Repeat(time + (state.Offset is { } offset ? GetFloat(offset) : 0), 1);
        }

        rig.Pose(time, fade > 0 ? Maths.Clamp01(elapsed / fade) : 1, this);
    }

    /// <summary>
    /// Takes the clip and times as arguments, so a handler that changes the state doesn't disturb
    /// the loop.
    /// </summary>
    private void RaiseEvents(Clip playing, float from, float to)
    {
        for (var i = 0; i < playing.Events.Count; i++)
        {
            var (time, name) = playing.Events[i];
            var due = time * playing.Length;
            if (playing.Loops)
            {
                // Moves the event to its first pass at or after the start of the frame. In a
                // 2-second loop an event at 0.25 is due at 0.5; from 4.4 seconds on it is due at
                // 4.5.
                due += MathF.Ceiling((from - due) / playing.Length) * playing.Length;
            }

            // The end is excluded and left to the next frame, which starts there, so no event is
            // raised twice.
            if (due >= from && due < to)
            {
                EventReached?.Invoke(name);
            }
        }
    }

    private struct Parameter
    {
        public Kind Kind;
        public float Value;
    }
}
