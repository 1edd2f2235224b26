using GaleFront.Engine.Audio.Synthesis;

namespace GaleFront.Engine.Audio.Mixing;

/// <summary>One clip being played. Its volume glides, so that neither a change nor a stop clicks.</summary>
internal sealed class Channel(int voice, Recipe recipe, Task<SoundClip> clip, float volume, float pan = 0, float speed = 1)
{
    private const float GlidePerFrame = 1 / (0.04f * SoundClip.SampleRate);

    private readonly Vector2 ears = SoundClip.Ears(pan);
    private double position;
    private float gain = recipe.Loops ? 0 : volume;

    public int Voice => voice;

    public Recipe Recipe => recipe;

    public float Volume { get; set; } = volume;

    public bool IsStopping { get; set; }

    /// <summary>How many times a loop has reached its end.</summary>
    public int Laps { get; private set; }

    public float SecondsPlayed => (float)position / SoundClip.SampleRate;

    /// <summary>Returns whether there is more to play. A loop waits for its clip; any other sound would come too late, and is dropped.</summary>
    public bool AddTo(Span<Vector2> output)
    {
        if (!clip.IsCompletedSuccessfully)
        {
            return recipe.Loops && !IsStopping;
        }

        var (source, target) = (clip.Result, IsStopping ? 0 : Volume);
        foreach (ref var frame in output)
        {
            var index = (int)position;
            gain = Maths.MoveTowards(gain, target, GlidePerFrame);
            frame += Vector2.Lerp(source[index], source[(index + 1) % source.Length], (float)(position - index)) * ears * gain;
            position += speed;
            if (position >= source.Length)
            {
                if (!recipe.Loops)
                {
                    return false;
                }

                position -= source.Length;
                Laps++;
            }
        }

        return !IsStopping || gain > 0;
    }
}
