namespace GaleFront.Engine.Effects;

/// <summary>One speck of a <see cref="ParticleCloud"/>.</summary>
public struct Particle
{
    public Vector3 Position;
    public Vector3 Velocity;

    /// <summary>From 0 at birth to 1 at death.</summary>
    public float Age;

    public float Life;

    /// <summary>The emitter's scale at the birth.</summary>
    public float Scale;

    public float Size;
    public float Angle;
    public float Spin;

    /// <summary>Degrees about the vertical at which a solid is turned.</summary>
    public float Heading;

    public Color Color;
}
