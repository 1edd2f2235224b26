namespace GaleFront.Engine.Audio.Synthesis;

/// <summary>Finished stereo sound, kept in 16 bits.</summary>
public sealed class SoundClip
{
    public const int SampleRate = 44100;

    private readonly (short Left, short Right)[] frames;

    internal SoundClip(ReadOnlySpan<Vector2> source, float gain)
    {
        frames = new (short, short)[source.Length];
        for (var i = 0; i < frames.Length; i++)
        {
            var frame = source[i] * gain * short.MaxValue;
            frames[i] = ((short)frame.X, (short)frame.Y);
        }
    }

    public int Length => frames.Length;

    /// <summary>Left and right.</summary>
    public Vector2 this[int frame] => new Vector2(frames[frame].Left, frames[frame].Right) / short.MaxValue;

    /// <summary>The gains of the two ears for a place from -1, left, to 1, right.</summary>
    internal static Vector2 Ears(float pan) => new(MathF.Min(1, 1 - pan), MathF.Min(1, 1 + pan));

    internal static int FramesOf(float seconds) => (int)MathF.Round(seconds * SampleRate);
}
