using GaleFront.Engine.Audio.Synthesis;

namespace GaleFront.Engine.Audio.Mixing;

/// <summary>Makes the engine's sound commands audible. The main thread calls <see cref="Update"/>, and a device's thread <see cref="Mix"/>.</summary>
public sealed class Mixer
{
    /// <summary>No sample is louder than this.</summary>
    public const float Ceiling = 0.92f;

    private const int MusicVoice = -1;
    private const float LongestLoopInMemory = 6;
    private const float StereoWidth = 0.55f;
    private const float LimiterRecoveryPerFrame = 1 / (0.25f * SoundClip.SampleRate);

    /// <summary>A volley within this many seconds is heard as one shot; its copies would only add up to a bang.</summary>
    private const float Volley = 0.03f;

    private readonly Dictionary<string, (Recipe Recipe, Task<SoundClip> Clip)> clips = [];
    private readonly List<Channel> channels = [];
    private readonly Lock gate = new();

    // Not the engine's source: a battle must go the same way with sound and without.
    private readonly Random variation = new(0);
    private Channel? music;
    private int musicLaps;
    private float limiterGain = 1;

    /// <summary>Starts to synthesise the recipes in the background, one after another so that the game's start keeps the other cores.</summary>
    /// <param name="notBefore">Holds the work back. Whatever is played meanwhile is silent.</param>
    /// <param name="loopFolder">Where music and ambience are played from. Without it they stay in memory.</param>
    public Mixer(IEnumerable<Recipe> recipes, Task? notBefore = null, string? loopFolder = null)
    {
        Ready = notBefore ?? Task.CompletedTask;
        SoundCommands.AreKept = true;
        foreach (var recipe in recipes.OrderBy(recipe => (recipe.Bus != "UI", recipe.Playlist == null)))
        {
            var clip = Ready.ContinueWith(_ => Make(recipe, loopFolder), TaskScheduler.Default);
            clips.Add(recipe.Name, (recipe, clip));
            Ready = clip;
        }
    }

    /// <summary>Ends when every clip has been synthesised.</summary>
    public Task Ready { get; }

    /// <summary>Takes the commands of the frame that has just run.</summary>
    public void Update()
    {
        lock (gate)
        {
            if (music != null && music.Laps > musicLaps)
            {
                musicLaps = music.Laps;
                Music.Next();
            }

            while (SoundCommands.TryTake(out var command))
            {
                Apply(command);
            }
        }
    }

    /// <summary>Fills the buffer with the next frames of left and right.</summary>
    public void Mix(Span<Vector2> output)
    {
        output.Clear();
        lock (gate)
        {
            for (var i = channels.Count - 1; i >= 0; i--)
            {
                if (!channels[i].AddTo(output))
                {
                    channels.RemoveAt(i);
                }
            }
        }

        foreach (ref var frame in output)
        {
            var level = MathF.Max(MathF.Abs(frame.X), MathF.Abs(frame.Y));
            limiterGain = MathF.Min(limiterGain + LimiterRecoveryPerFrame, Ceiling / MathF.Max(level, Ceiling));
            frame *= limiterGain;
        }
    }

    private static SoundClip Make(Recipe recipe, string? loopFolder)
    {
        var clip = Synthesiser.Render(recipe);
        if (loopFolder is not null && recipe is { Loops: true, Seconds: > LongestLoopInMemory })
        {
            clip.MoveTo(Path.Combine(loopFolder, $"{recipe.Name}.pcm"));
        }

        return clip;
    }

    private static float PanOf(Vector3? position) =>
        position is { } place && Camera.Main is { } camera ? Math.Clamp(2 * camera.WorldToViewportPoint(place).X - 1, -1, 1) * StereoWidth : 0;

    private void Apply(SoundCommand command)
    {
        switch (command.Kind)
        {
            case SoundCommandKind.Play:
                Play(command);
                break;
            case SoundCommandKind.Stop:
                Find(command.Voice)?.IsStopping = true;
                break;
            case SoundCommandKind.SetVolume:
                Find(command.Voice)?.Volume = command.Volume;
                break;
            case SoundCommandKind.PlayMusic when music?.Recipe.Name != command.Name:
                music?.IsStopping = true;
                var (recipe, clip) = clips[command.Name];
                (music, musicLaps) = (new Channel(MusicVoice, recipe, clip, command.Volume), 0);
                channels.Add(music);
                break;
            case SoundCommandKind.SetMusicVolume:
                music?.Volume = command.Volume;
                break;
        }
    }

    private void Play(SoundCommand command)
    {
        var (recipe, clip) = clips[command.Name];
        var (playing, oldest) = (0, (Channel?)null);
        foreach (var channel in channels)
        {
            if (channel.Recipe != recipe || channel.IsStopping)
            {
                continue;
            }

            if (!recipe.Loops && channel.SecondsPlayed < Volley)
            {
                return;
            }

            oldest ??= channel;
            playing++;
        }

        if (playing >= recipe.Voices)
        {
            oldest!.IsStopping = true;
        }

        var speed = 1 + recipe.PitchVariation * (2 * variation.NextSingle() - 1);
        channels.Add(new Channel(command.Voice, recipe, clip, command.Volume, PanOf(command.Position), speed));
    }

    private Channel? Find(int voice)
    {
        foreach (var channel in channels)
        {
            if (channel.Voice == voice)
            {
                return channel;
            }
        }

        return null;
    }
}
