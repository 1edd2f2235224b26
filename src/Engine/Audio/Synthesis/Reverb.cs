/*
 * Mixes the frames to mono, then adds that mix back in place through six delay lines for each ear.
 */
namespace GaleFront.Engine.Audio.Synthesis;

/// <summary>Puts a sound in a room: a few damped echoes that feed on themselves, of different lengths for each ear.</summary>
internal static class Reverb
{
    private const int EarOffset = 37;
    private const float Feedback = 0.8f;
    private const float Damping = 0.45f;

    private static readonly int[] EchoFrames = [1021, 1213, 1361, 1523, 1709, 1889];

    public static void Add(Vector2[] frames, float amount)
    {
        // Taken before any echo is added, so that one delay line doesn't feed the next.
        var dry = Array.ConvertAll(frames, frame => (frame.X + frame.Y) * amount / EchoFrames.Length);
        foreach (var length in EchoFrames)
        {
            AddEcho(frames, dry, length, Vector2.UnitX);
            AddEcho(frames, dry, length + EarOffset, Vector2.UnitY);
        }
    }

    private static void AddEcho(Vector2[] frames, float[] dry, int length, Vector2 ear)
    {
        var line = new float[length];
        var damped = 0f;
        for (var i = 0; i < frames.Length; i++)
        {
            // The slot holds what was stored length frames ago, so it must be read before it is
            // overwritten.
            ref var echo = ref line[i % length];
            frames[i] += ear * echo;
            // Keeps 0.55 of the new echo and 0.45 of the last value, so high tones die away
            // sooner.
            damped = float.Lerp(echo, damped, Damping);
            echo = dry[i] + damped * Feedback;
        }
    }
}
