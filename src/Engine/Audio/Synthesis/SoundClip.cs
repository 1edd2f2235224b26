namespace GaleFront.Engine.Audio.Synthesis;

/// <summary>Finished stereo sound, kept in 16 bits.</summary>
public sealed class SoundClip
{
    public const int SampleRate = 44100;

    private (short Left, short Right)[] frames;
    private ClipFile? file;

    internal SoundClip(ReadOnlySpan<Vector2> source, float gain)
    {
        Length = source.Length;
        frames = new (short, short)[source.Length];
        for (var i = 0; i < frames.Length; i++)
        {
            var frame = source[i] * gain * short.MaxValue;
            frames[i] = ((short)frame.X, (short)frame.Y);
        }
    }

    public int Length { get; }

    /// <summary>Left and right.</summary>
    public Vector2 this[int frame]
    {
        get
        {
            var (left, right) = file?[frame] ?? frames[frame];
            return new Vector2(left, right) / short.MaxValue;
        }
    }

    /// <summary>The gains of the two ears for a place from -1, left, to 1, right.</summary>
    internal static Vector2 Ears(float pan) => new(MathF.Min(1, 1 - pan), MathF.Min(1, 1 + pan));

    internal static int FramesOf(float seconds) => (int)MathF.Round(seconds * SampleRate);

    /// <summary>Frees the clip's memory, unless the file can't be written. Only before it is played.</summary>
    internal void MoveTo(string path)
    {
        try
        {
            Directory.CreateDirectory(Path.GetDirectoryName(path)!);
            file = new ClipFile(path, frames);
            frames = [];
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException)
        {
            Log.Info($"A sound stays in memory: {failure.Message}");
        }
    }
}
