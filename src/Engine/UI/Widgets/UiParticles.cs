/*
 * Feeds a ParticleCloud with time and draws each of its particles as a turned, tinted quad.
 * LateUpdate advances the cloud, Draw reads the result, and disabling empties it so that nothing
 * old shows when the node returns.
 */
namespace GaleFront.Engine.UI.Widgets;

/// <summary>Particles inside a canvas, in canvas units. They move with their node and run on real time.</summary>
public sealed class UiParticles : Graphic
{
    private readonly ParticleCloud cloud;
    private Sprite? sprite;

    public UiParticles(ParticleSettings settings) => (cloud, Additive) = (new ParticleCloud(settings), settings.Additive);

    protected internal override bool KeepsToRect => false;

    /// <inheritdoc cref="ParticleCloud.Play"/>
    public void Play() => cloud.Play();

    /// <inheritdoc cref="ParticleCloud.Stop"/>
    public void Stop() => cloud.Stop();

    public void Clear() => cloud.Clear();

    protected internal override void Draw(Painter painter)
    {
        var settings = cloud.Settings;
        // Looked up at the first draw and then kept. Without a picture the particle is a plain
        // square.
        sprite ??= settings.Picture is { } name ? Pictures.Get(name) : new Sprite("square", Vector2.One);
        var (texture, uv) = sprite.RegionAt(settings.Size.Y / sprite.Size.X * painter.PixelsPerUnit);
        foreach (ref readonly var particle in cloud.Particles)
        {
            var (sin, cos) = MathF.SinCos(particle.Angle * Maths.DegToRad);
            // The quad's upward direction. Angle 0 points up and 90 points left, so angles turn
            // anticlockwise.
            var along = settings.Facing == ParticleFacing.Motion ? particle.Velocity.XY().Normalized() : new Vector2(-sin, cos);
            var half = cloud.SizeOf(particle) / 2;
            // Right is up turned clockwise by a quarter. Stretch lengthens the particle only along
            // its upward direction.
            var (center, right, up) = (particle.Position.XY(), new Vector2(along.Y, -along.X) * half, along * half * settings.Stretch);
            painter.Quad(
                texture,
                [center - right - up, center + right - up, center + right + up, center - right + up],
                [uv.Min, new(uv.XMax, uv.Y), uv.Max, new(uv.X, uv.YMax)],
                cloud.ColorOf(particle) * Color);
        }
    }

    protected override void WhenEnabled()
    {
        if (cloud.Settings.PlayOnEnable)
        {
            Play();
        }
    }

    /// <summary>
    /// The identity matrix leaves positions in the node's own space, so the particles follow the
    /// node. A long frame counts as MaxDeltaTime at most.
    /// </summary>
    protected override void LateUpdate() => cloud.Advance(Math.Min(Clock.RealDeltaTime, Clock.MaxDeltaTime), Matrix4x4.Identity);

    protected override void WhenDisabled()
    {
        Stop();
        Clear();
    }
}
