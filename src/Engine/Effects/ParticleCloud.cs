/*
 * Simulates the particles of one emitter and exposes them for a renderer to draw. Play resets the
 * clock; Advance then moves and ages the living particles, removes the dead and lets Emit add new
 * ones. Emission rests on state carried between steps: the time in the cycle, the fraction of a
 * birth still owed and the last origin. Current size and colour are not stored but worked out from
 * a particle's age by SizeOf and ColorOf.
 */
using System.Runtime.InteropServices;

namespace GaleFront.Engine.Effects;

/// <summary>The particles of one emitter, in the world or in a canvas. Without a window it keeps time but gives birth to none.</summary>
public sealed class ParticleCloud(ParticleSettings settings)
{
    private const int MaxParticles = 400;

    /// <summary>An emitter higher than this, for its scale, leaves nothing on the ground: a burst in the air scorches no grass.</summary>
    private const float GroundReach = 1.4f;

    /// <summary>How far the middle of a fallen particle stays above the ground, for its size.</summary>
    private const float RestingHeight = 0.2f;

    private readonly List<Particle> particles = [];
    /// <summary>
    /// Seconds into the emission cycle, negative while the delay runs.
    /// </summary>
    private float time;
    private float owed;
    private bool hasBurst;
    /// <summary>
    /// Null until the first emitting step after Play, so a move made between two plays counts as no
    /// travel.
    /// </summary>
    private Vector3? lastOrigin;

    public ParticleSettings Settings => settings;

    public Color StartColor { get; set; } = Color.White;

    /// <summary>Degrees added to each new particle's angle.</summary>
    public float StartRotation { get; set; }

    public bool IsEmitting { get; private set; }

    /// <summary>
    /// A view of the list's own storage: don't keep it across a call that adds or removes
    /// particles.
    /// </summary>
    public ReadOnlySpan<Particle> Particles => CollectionsMarshal.AsSpan(particles);

    /// <summary>Starts again from the beginning, unless it is a loop that already runs.</summary>
    public void Play()
    {
        if (!(IsEmitting && settings.Loops))
        {
            (IsEmitting, time, owed, hasBurst, lastOrigin) = (true, -settings.Delay, 0, false, null);
        }
    }

    /// <summary>The living particles run out.</summary>
    public void Stop() => IsEmitting = false;

    public void Clear() => particles.Clear();

    /// <summary>
    /// Positions and velocities pass over unchanged, so both clouds must live in the same space.
    /// </summary>
    public void HandOver(ParticleCloud heir)
    {
        heir.particles.AddRange(Particles);
        Clear();
    }

    /// <param name="emitter">From the emitter's own space to the one in which the particles live.</param>
    public void Advance(float seconds, in Matrix4x4 emitter)
    {
        // With drag 2 and a step of 0.1 s, 0.8 of the velocity stays. The floor of 0 keeps a long
        // step from reversing it.
        var keep = MathF.Max(0, 1 - settings.Drag * seconds);
        foreach (ref var particle in CollectionsMarshal.AsSpan(particles))
        {
            particle.Age += seconds / particle.Life;
            particle.Velocity = particle.Velocity * keep + settings.Force * (seconds * particle.Scale);
            particle.Position += particle.Velocity * seconds;
            particle.Angle += particle.Spin * seconds;
            // Only falling particles bounce, or one already rising would be turned down again.
            // With bounce 0.5, a velocity of (2, -4, 0) becomes (1, 2, 0).
            if (settings.Bounce is { } bounce && particle.Velocity.Y < 0 && particle.Position.Y < particle.Size * RestingHeight)
            {
                particle.Position.Y = particle.Size * RestingHeight;
                particle.Velocity *= new Vector3(bounce, -bounce, bounce);
                particle.Spin *= bounce;
            }
        }

        // Leaves only ages below 1, which keeps the index in Stage within its stops.
        particles.RemoveAll(static particle => particle.Age >= 1);
        if (IsEmitting)
        {
            Emit(seconds, emitter);
        }
    }

    public float SizeOf(in Particle particle)
    {
        var (from, to, blend) = Stage(settings.Growth, particle.Age);
        return particle.Size * float.Lerp(from, to, blend);
    }

    public Color ColorOf(in Particle particle)
    {
        var (from, to, blend) = Stage(settings.Colors, particle.Age);
        return particle.Color * Color.Lerp(from, to, blend);
    }

    /// <summary>
    /// With three stops and age 0.75, the place is 1.5: halfway between the second and third. A
    /// single stop is both ends.
    /// </summary>
    private static (T From, T To, float Blend) Stage<T>(T[] stops, float age)
    {
        var place = age * (stops.Length - 1);
        var index = (int)place;
        return (stops[index], stops[Math.Min(index + 1, stops.Length - 1)], place - index);
    }

    private static float ScaleOf(in Matrix4x4 emitter) => emitter.X.AsVector3().Length();

    private static float Draw(Vector2 range) => Rng.Cosmetic.Range(range.X, range.Y);

    private void Emit(float seconds, in Matrix4x4 emitter)
    {
        time += seconds;
        if (time < 0)
        {
            return;
        }

        var travelled = emitter.Translation - (lastOrigin ?? emitter.Translation);
        lastOrigin = emitter.Translation;
        // Fractions carry over: 25 a second over 0.1 s owes 2.5, which gives 2 births now and
        // keeps 0.5.
        owed += settings.PerSecond * seconds + settings.PerUnit * travelled.Length();
        var births = (int)owed + (hasBurst ? 0 : settings.Burst);
        (owed, hasBurst) = (owed % 1, true);

        // Births that go unseen are dropped, not saved up, because they have already been taken
        // from what is owed.
        var isSeen = App.IsDrawing && (settings.Ground is null || emitter.Translation.Y <= GroundReach * ScaleOf(emitter));
        for (var i = 0; isSeen && i < births && particles.Count < MaxParticles; i++)
        {
            // Spreads the births back along the path of this step, so a fast emitter leaves no
            // clumps: 4 births over 2 units lie 0, 0.5, 1 and 1.5 behind.
            particles.Add(Born(emitter, -travelled * i / births));
        }

        // A loop restarts at 0, not at minus the delay, so the delay is served once for each Play.
        if (time >= settings.Duration)
        {
            (IsEmitting, time, hasBurst) = (settings.Loops, 0, false);
        }
    }

    private Particle Born(in Matrix4x4 emitter, Vector3 behind)
    {
        // Draws the cosine, not the angle, which spreads directions evenly over the sphere; even
        // angles would crowd around the axis.
        var tilt = MathF.Acos(Draw(Vector2.Cos(settings.Spread * Maths.DegToRad))) * Maths.RadToDeg;
        var turn = Rotations.Look(settings.Direction) * Rotations.Euler(0, 0, Rng.Cosmetic.Range(0f, 360f)) * Rotations.Euler(tilt, 0, 0);
        var scale = ScaleOf(emitter);
        return new Particle
        {
            Position = Vector3.Transform(Rng.Cosmetic.InsideUnitSphere() * settings.Radius, emitter) + behind,
            Velocity = Vector3.TransformNormal(turn.Apply(Vector3.UnitZ) * Draw(settings.Speed), emitter),
            Life = Draw(settings.Life),
            Scale = scale,
            Size = Draw(settings.Size) * scale,
            Angle = Draw(settings.Angle) + StartRotation,
            Spin = Draw(settings.Spin),
            Heading = settings.Solid is null ? 0 : Rng.Cosmetic.Range(0f, 360f),
            Color = StartColor,
        };
    }
}
