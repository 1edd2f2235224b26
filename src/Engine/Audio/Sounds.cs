namespace GaleFront.Engine.Audio;

/// <summary>Sound effects: groups on buses, the voices that play them, and named events. A name that nobody defined is silent.</summary>
public static class Sounds
{
    private static readonly Dictionary<string, SoundGroup> Groups = [];
    private static readonly Dictionary<string, string> GroupsByEvent = [];
    private static readonly HashSet<string> MutedBuses = [];
    private static readonly List<Voice> Voices = [];
    private static int lastVoice;

    static Sounds() => App.On(FramePhase.BeforeDraw, Advance);

    public static float MasterVolume
    {
        get;
        set
        {
            field = value;
            SendVolumes();
        }
    } = 1;

    public static void Define(SoundGroup group) => Groups[group.Name] = group;

    /// <summary>Gives an event the sound that it makes at an object without one of its own.</summary>
    public static void DefineEvent(string eventName, string group) => GroupsByEvent[eventName] = group;

    public static bool IsPlaying(string group) => Voices.Exists(voice => voice.Group.Name == group);

    public static void SetBusMuted(string bus, bool muted)
    {
        if (muted ? MutedBuses.Add(bus) : MutedBuses.Remove(bus))
        {
            SendVolumes();
        }
    }

    /// <param name="source">Places the sound; a loop ends when its source goes inactive.</param>
    public static void Play(string group, Node? source = null, float delay = 0)
    {
        if (Groups.TryGetValue(group, out var definition))
        {
            var voice = new Voice(++lastVoice, definition, source, source?.Position, Clock.PreciseRealTime + delay);
            Voices.Add(delay > 0 ? voice : Start(voice));
        }
    }

    /// <summary>Plays what the receiver's <see cref="EventSounds"/> have for the event, or else the event's common sound.</summary>
    public static void Fire(string eventName, Node receiver)
    {
        var answered = false;
        for (var i = 0; i < receiver.Components.Count; i++)
        {
            answered |= receiver.Components[i] is EventSounds sounds && sounds.Play(eventName);
        }

        if (!answered && GroupsByEvent.TryGetValue(eventName, out var group))
        {
            Play(group, receiver);
        }
    }

    /// <summary>Stops the voices of a group: all of them, or those of one source.</summary>
    public static void Stop(string group, Node? source = null)
    {
        for (var i = Voices.Count - 1; i >= 0; i--)
        {
            if (Voices[i].Group.Name == group && (source == null || Voices[i].Source == source))
            {
                StopAt(i);
            }
        }
    }

    public static void StopBus(string bus)
    {
        for (var i = Voices.Count - 1; i >= 0; i--)
        {
            if (Voices[i].Group.Bus == bus)
            {
                StopAt(i);
            }
        }
    }

    private static void Advance()
    {
        for (var i = Voices.Count - 1; i >= 0; i--)
        {
            var voice = Voices[i];
            var age = Clock.PreciseRealTime - voice.StartTime;
            if (voice is { Group.Loops: true, Source.ActiveInHierarchy: false })
            {
                StopAt(i);
            }
            else if (!voice.HasStarted && age >= 0)
            {
                Voices[i] = Start(voice);
            }
            else if (!voice.Group.Loops && age >= voice.Group.Seconds)
            {
                Voices.RemoveAt(i);
            }
        }
    }

    private static Voice Start(Voice voice)
    {
        SoundCommands.Send(new SoundCommand(SoundCommandKind.Play, voice.Id, voice.Group.Name, VolumeOf(voice), voice.Position));
        return voice with { HasStarted = true };
    }

    private static void StopAt(int index)
    {
        if (Voices[index] is { HasStarted: true } voice)
        {
            SoundCommands.Send(new SoundCommand(SoundCommandKind.Stop, voice.Id, voice.Group.Name));
        }

        Voices.RemoveAt(index);
    }

    // A muted voice plays on in silence, so that a loop is there again when its bus is unmuted.
    private static float VolumeOf(Voice voice) => MutedBuses.Contains(voice.Group.Bus) ? 0 : MasterVolume;

    private static void SendVolumes()
    {
        foreach (var voice in Voices)
        {
            if (voice.HasStarted)
            {
                SoundCommands.Send(new SoundCommand(SoundCommandKind.SetVolume, voice.Id, voice.Group.Name, VolumeOf(voice)));
            }
        }
    }

    private readonly record struct Voice(int Id, SoundGroup Group, Node? Source, Vector3? Position, double StartTime, bool HasStarted = false);
}
