/*
 * Splits a signal into low, band and high parts, one sample per Pass, with two state values
 * carried from call to call. Tune sets the cutoff and can be called again between samples.
 */
namespace GaleFront.Engine.Audio.Synthesis;

/// <summary>A two-pole state-variable filter, which stays stable while its cutoff sweeps.</summary>
internal struct Filter(float resonance)
{
    private readonly float damping = 1 / resonance;
    private float slope;
    private float bandState;
    private float lowState;

    /// <summary>
    /// The cap at 0.45 of the sample rate keeps the tangent short of its pole at 0.5.
    /// </summary>
    public void Tune(float hertz) => slope = MathF.Tan(MathF.PI * MathF.Min(hertz / SoundClip.SampleRate, 0.45f));

    public (float Low, float Band, float High) Pass(float input)
    {
        var band = (bandState + slope * (input - lowState)) / (1 + slope * (slope + damping));
        var low = lowState + slope * band;
        (bandState, lowState) = (2 * band - bandState, 2 * low - lowState);
        return (low, band * damping, input - damping * band - low);
    }
}
