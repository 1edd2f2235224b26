/*
 * Runs a ParticleCloud as a component and draws it in the world. Enabling may start the cloud,
 * LateUpdate advances it, Submit hands its particles to a camera pass as solids or quads, and
 * disabling empties it. Particles that follow live in the node's space and are transformed when
 * drawn; others are born in world space. Release moves the living particles to an heir shared by
 * emitters with the same settings object.
 */
namespace GaleFront.Engine.Effects;

/// <summary>Particles in the world. Sizes and speeds grow with the node's scale; switching it off clears them.</summary>
public sealed class ParticleEmitter(ParticleSettings settings) : Renderer
{
    /// <summary>
    /// Keyed by reference because the settings are a record, whose own equality would compare its
    /// properties on each lookup.
    /// </summary>
    private static readonly Dictionary<ParticleSettings, ParticleEmitter> Heirs = new(ReferenceEqualityComparer.Instance);

    private readonly ParticleCloud cloud = new(settings);
    private Sprite? sprite;

    public bool IsEmitting => cloud.IsEmitting;

    public int ParticleCount => cloud.Particles.Length;

    public Color StartColor
    {
        get => cloud.StartColor;
        set => cloud.StartColor = value;
    }

    /// <inheritdoc cref="ParticleCloud.StartRotation"/>
    public float StartRotation
    {
        get => cloud.StartRotation;
        set => cloud.StartRotation = value;
    }

    /// <inheritdoc cref="ParticleCloud.Play"/>
    public void Play() => cloud.Play();

    /// <inheritdoc cref="ParticleCloud.Stop"/>
    public void Stop() => cloud.Stop();

    public void Clear() => cloud.Clear();

    /// <summary>Leaves the living particles to run out in the scene, even if this emitter is switched off: the smoke behind a shell.</summary>
    public void Release()
    {
        // Following particles are stored in this node's space and would land elsewhere under an
        // heir, so they stay here.
        if (cloud.Particles.IsEmpty || settings.Follows || Node.Scene is not { } scene)
        {
            return;
        }

        // An heir is destroyed along with its scene, so a stale entry is replaced by a new heir in
        // the current one.
        if (!Heirs.TryGetValue(settings, out var heir) || heir.IsDestroyed)
        {
            Heirs[settings] = heir = scene.Add(new ParticleEmitter(settings) { SortingOrder = SortingOrder });
            // Enabling plays the heir if PlayOnEnable is set; stopped, it only lets what it was
            // given run out.
            heir.Stop();
        }

        cloud.HandOver(heir.cloud);
    }

    protected internal override void Submit(CameraPass pass)
    {
        if (cloud.Particles.IsEmpty)
        {
            return;
        }

        // The node's scale must count once. At scale 2, a particle of size 1 that follows is
        // stored as 1 and doubled here; any other was stored as 2 at birth.
        var toWorld = settings.Follows ? Node.LocalToWorld : Matrix4x4.Identity;
        var scale = settings.Follows ? Node.WorldScale.X : 1;
        if (settings.Solid is { } solid)
        {
            SubmitSolids(pass, solid.Mesh, toWorld, scale);
        }
        else
        {
            SubmitPictures(pass, toWorld, scale);
        }
    }

    protected override void WhenEnabled()
    {
        base.WhenEnabled();
        Inked = settings.Solid is { Inked: true };
        if (settings.PlayOnEnable)
        {
            Play();
        }
    }

    protected override void LateUpdate()
    {
        // Goes on after Stop until the last particle has died.
        if (cloud.IsEmitting || !cloud.Particles.IsEmpty)
        {
            cloud.Advance(Clock.DeltaTime, settings.Follows || !App.IsDrawing ? Matrix4x4.Identity : Node.LocalToWorld);
        }
    }

    /// <summary>
    /// Call Release before switching off if the living particles are to remain.
    /// </summary>
    protected override void WhenDisabled()
    {
        base.WhenDisabled();
        Stop();
        Clear();
    }

    private void SubmitSolids(CameraPass pass, Mesh mesh, in Matrix4x4 toWorld, float scale)
    {
        foreach (ref readonly var particle in cloud.Particles)
        {
            var size = cloud.SizeOf(particle) * scale;
            if (size > 0)
            {
                // The left factor applies first: stretch along the particle's own height, then
                // turn, then move.
                var world = Matrix4x4.CreateScale(size, size * settings.Stretch, size)
                    * Matrix4x4.CreateFromQuaternion(Rotations.Euler(particle.Angle, particle.Heading, 0))
                    * Matrix4x4.CreateTranslation(PlaceOf(particle, toWorld));
                // The alpha is forced to 1, so a solid cannot fade out through its colours; it can
                // shrink to size 0, which is skipped above.
                pass.Meshes.Add(this, mesh, new MeshInstance(world, cloud.ColorOf(particle).WithAlpha(1), Tint, default), settings.CastsShadows);
            }
        }
    }

    private void SubmitPictures(CameraPass pass, in Matrix4x4 toWorld, float scale)
    {
        sprite ??= settings.Picture is { } name ? Pictures.Get(name) : null;
        var style = settings.Facing == ParticleFacing.Flat ? QuadStyle.Flat : QuadStyle.None;
        pass.Quads.Begin(this, sprite?.Texture, settings.Additive ? BlendMode.Additive : BlendMode.Alpha, style);
        foreach (ref readonly var particle in cloud.Particles)
        {
            var (right, up) = Axes(particle, toWorld, pass);
            var half = cloud.SizeOf(particle) * scale / 2;
            var center = PlaceOf(particle, toWorld);

            // Drawn a little nearer than it is, or the ground would cut a straight edge through it.
            if (settings.Facing == ParticleFacing.Camera)
            {
                center += (pass.Position - center).Normalized() * half;
            }

            pass.Quads.Add(center, right * half, up * (half * settings.Stretch), cloud.ColorOf(particle), sprite?.Uv);
        }
    }

    private Vector3 PlaceOf(in Particle particle, in Matrix4x4 toWorld)
    {
        var place = Vector3.Transform(particle.Position, toWorld);
        // Overrides the height only for drawing; the simulated position keeps its own.
        return place with { Y = settings.Ground ?? place.Y };
    }

    private (Vector3 Right, Vector3 Up) Axes(in Particle particle, in Matrix4x4 toWorld, CameraPass pass)
    {
        // The width lies across both the motion and the view. A particle at rest, or moving
        // straight along the view, gets a zero axis and so no area.
        if (settings.Facing == ParticleFacing.Motion)
        {
            var along = Vector3.TransformNormal(particle.Velocity, toWorld).Normalized();
            return (Vector3.Cross(along, pass.Forward).Normalized(), along);
        }

        var (x, y) = settings.Facing == ParticleFacing.Flat ? (Vector3.UnitX, Vector3.UnitZ) : (pass.Right, pass.Up);
        // Turns both axes within their plane: at 90 degrees, right becomes y and up becomes -x.
        var (sin, cos) = MathF.SinCos(particle.Angle * Maths.DegToRad);
        return (x * cos + y * sin, y * cos - x * sin);
    }
}
