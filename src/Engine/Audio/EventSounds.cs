namespace GaleFront.Engine.Audio;

/// <summary>What an object sounds like when a named event is fired at it.</summary>
public sealed class EventSounds(params EventSounds.Entry[] entries) : Component
{
    public string? GroupOf(string eventName, string action)
    {
        foreach (var entry in entries)
        {
            if (entry.Event == eventName && entry.Action == action)
            {
                return entry.Group;
            }
        }

        return null;
    }

    /// <summary>Returns whether this object has a sound for the event.</summary>
    internal bool Play(string eventName)
    {
        var answered = false;
        foreach (var entry in entries)
        {
            if (entry.Event == eventName)
            {
                Sounds.Play(entry.Group, Node);
                answered = true;
            }
        }

        return answered;
    }

    /// <param name="Action">A label by which the sound can be found again, to be stopped.</param>
    public readonly record struct Entry(string Event, string Group, string Action = "");
}
