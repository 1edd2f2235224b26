namespace GaleFront.Engine.Audio.Synthesis;

internal enum Wave
{
    Sine,
    Triangle,
    Saw,
    Square,

    /// <summary>A sine bent by another, out of tune with it, that fades: struck metal.</summary>
    Metal,

    /// <summary>A sine bent by its own octave, that fades: a chime or a plucked string.</summary>
    Chime,

    Noise,

    /// <summary>Random clicks, as many a second as the pitch says.</summary>
    Crackle,
}
