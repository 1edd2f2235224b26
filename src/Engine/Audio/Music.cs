/*
 * Keeps a place in one playlist of clip names and turns it into commands for the host's audio
 * device. Play begins a playlist, and Next, which the host calls when a clip ends, moves on by one
 * and wraps round. FadeTo sets the target and rate of a fade; Advance then moves it before a frame
 * is drawn and sends the volume if it has changed.
 */
namespace GaleFront.Engine.Audio;

/// <summary>The one playlist that plays, round and round, with its fade and master volume.</summary>
public static class Music
{
    private static readonly Dictionary<string, IReadOnlyList<string>> Playlists = [];
    private static int clip;
    private static float fade = 1;
    private static float fadeTarget = 1;
    private static float fadePerSecond;
    /// <summary>
    /// Lies outside 0 to 1, so the first Advance sends a volume even if nothing has changed.
    /// </summary>
    private static float sentVolume = -1;

    static Music() => App.On(FramePhase.BeforeDraw, Advance);

    public static string? Playlist { get; private set; }

    public static float MasterVolume { get; set; } = 1;

    public static bool Muted { get; set; }

    /// <summary>What is heard: the fade times the master volume, or nothing while muted.</summary>
    public static float Volume => Muted ? 0 : fade * MasterVolume;

    public static void Define(string playlist, params IReadOnlyList<string> clips) => Playlists[playlist] = clips;

    public static bool HasPlaylist(string playlist) => Playlists.ContainsKey(playlist);

    public static void Play(string playlist)
    {
        (Playlist, clip) = (playlist, -1);
        Next();
    }

    public static void Next()
    {
        if (Playlist != null && Playlists.GetValueOrDefault(Playlist) is { Count: > 0 } clips)
        {
            clip = (clip + 1) % clips.Count;
            SoundCommands.Send(new SoundCommand(SoundCommandKind.PlayMusic, Name: clips[clip], Volume: Volume));
        }
    }

    /// <summary>Replaces any fade in progress. Fades run in real time.</summary>
    public static void FadeTo(float volume, float seconds)
    {
        fadeTarget = volume;
        fade = seconds > 0 ? fade : volume;
        // Going from 1 to 0.25 in 3 seconds gives 0.25 a second.
        fadePerSecond = seconds > 0 ? MathF.Abs(volume - fade) / seconds : 0;
    }

    private static void Advance()
    {
        fade = Maths.MoveTowards(fade, fadeTarget, fadePerSecond * Clock.RealDeltaTime);
        if (Volume != sentVolume)
        {
            sentVolume = Volume;
            SoundCommands.Send(new SoundCommand(SoundCommandKind.SetMusicVolume, Volume: Volume));
        }
    }
}
