namespace GaleFront.Engine.Audio.Synthesis;

/// <summary>One running wave.</summary>
internal struct Oscillator(Wave wave, Random noise, float phase = 0)
{
    private const float MetalOvertone = 2.76f;

    private double cycles = phase;

    /// <param name="brightness">From 1 down to 0 as a note dies away.</param>
    public float Next(float hertz, float brightness)
    {
        var step = hertz / SoundClip.SampleRate;
        cycles += step;
        var turn = Fraction(cycles);
        return wave switch
        {
            Wave.Sine => Sine(turn),
            Wave.Triangle => 1 - 4 * MathF.Abs(Fraction(cycles + 0.25) - 0.5f),
            Wave.Saw => Saw(turn, step),
            Wave.Square => Saw(turn, step) - Saw(Fraction(cycles + 0.5), step),
            Wave.Metal => Sine(turn + 0.45f * MathF.Sqrt(brightness) * Sine(Fraction(cycles * MetalOvertone))),
            Wave.Chime => Sine(turn + 0.22f * brightness * Sine(2 * turn)),
            Wave.Noise => 2 * noise.NextSingle() - 1,
            _ => noise.NextSingle() < step ? 12 * noise.NextSingle() - 6 : 0,
        };
    }

    private static float Fraction(double value) => (float)(value - Math.Floor(value));

    private static float Sine(float turns) => MathF.Sin(MathF.Tau * turns);

    // The jump is rounded over one sample on each side, or its overtones would fold back as a whine.
    private static float Saw(float turn, float step) =>
        2 * turn - 1 + (turn < step ? Squared(turn / step - 1) : turn > 1 - step ? -Squared((turn - 1) / step + 1) : 0);

    private static float Squared(float value) => value * value;
}
