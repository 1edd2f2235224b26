using GaleFront.Engine.Modelling;

namespace GaleFront.Engine.Effects;

public enum ParticleFacing
{
    Camera,

    /// <summary>Lying on the ground: rings, scorch marks.</summary>
    Flat,

    /// <summary>Drawn out along the way it moves: sparks, tracers.</summary>
    Motion,

    /// <summary>Towards the camera without leaning out of its place, so that what stands in front hides it: a halo.</summary>
    Behind,
}

/// <summary>How an emitter gives birth to particles and how they live. A <see cref="Vector2"/> is a range to draw from.</summary>
public sealed record ParticleSettings
{
    /// <summary>A picture's name; without one the particles are plain squares.</summary>
    public string? Picture { get; init; }

    /// <summary>Makes each particle a lit, opaque copy of this model's own shapes instead of a picture.</summary>
    public Model? Solid { get; init; }

    public bool CastsShadows { get; init; }

    public bool Additive { get; init; }

    public bool PlayOnEnable { get; init; } = true;

    public float Delay { get; init; }

    /// <summary>How long it emits; a looping emitter then bursts again.</summary>
    public float Duration { get; init; } = 1;

    public bool Loops { get; init; }

    public int Burst { get; init; }

    public float PerSecond { get; init; }

    /// <summary>For trails: births for each unit that the emitter travels.</summary>
    public float PerUnit { get; init; }

    /// <summary>Particles are born up to this far from the emitter along each axis, inside the ellipsoid.</summary>
    public Vector3 Radius { get; init; }

    /// <summary>Particles keep to this world height while the emitter is near it: the scorch under a blast.</summary>
    public float? Ground { get; init; }

    public Vector3 Direction { get; init; } = Vector3.UnitY;

    /// <summary>The least and greatest angle from <see cref="Direction"/>: 0 to 180 is a ball, 90 to 90 a ring.</summary>
    public Vector2 Spread { get; init; }

    public Vector2 Speed { get; init; }

    public Vector2 Life { get; init; } = Vector2.One;

    public Vector2 Size { get; init; } = Vector2.One;

    /// <summary>Height over width.</summary>
    public float Stretch { get; init; } = 1;

    public Vector2 Angle { get; init; }

    public Vector2 Spin { get; init; }

    /// <summary>A steady acceleration: gravity, buoyancy or wind.</summary>
    public Vector3 Force { get; init; }

    public float Drag { get; init; }

    /// <summary>The share of its motion that a particle keeps when it strikes the ground; without one it falls through.</summary>
    public float? Bounce { get; init; }

    /// <summary>Factors of the size, spread evenly over a life.</summary>
    public float[] Growth { get; init; } = [1];

    /// <summary>Spread evenly over a life.</summary>
    public Color[] Colors { get; init; } = [Color.White];

    public ParticleFacing Facing { get; init; }

    /// <summary>The particles move with the emitter, where others are left behind in the world.</summary>
    public bool Follows { get; init; }
}
