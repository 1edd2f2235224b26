namespace GaleFront.Engine.Audio;

public enum SoundCommandKind
{
    /// <summary>Start a voice of the named group.</summary>
    Play,

    Stop,

    /// <summary>A voice's volume has changed.</summary>
    SetVolume,

    /// <summary>Replace the music by the named clip; at its end the host calls <see cref="Music.Next"/>.</summary>
    PlayMusic,

    SetMusicVolume,
}

/// <summary>One order for the audio device. Volumes are final: masters, fades and mutes are already in them.</summary>
/// <param name="Position">Where in the world a voice sounds; null for one that has no place.</param>
public readonly record struct SoundCommand(SoundCommandKind Kind, int Voice = 0, string Name = "", float Volume = 0, Vector3? Position = null);
