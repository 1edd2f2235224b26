namespace GaleFront.Game.UI.Framework.Effects;

/// <summary>Particles for the big moments of the interface. Each waits to be played.</summary>
public static class Fireworks
{
    private static readonly ParticleSettings Burst = new() { PlayOnEnable = false, Direction = Vector3.UnitZ, Spread = new(90), Angle = new(0, 360) };

    /// <summary>Starts above the top of any screen when it is placed near the middle.</summary>
    private static readonly ParticleSettings Rain = Burst with { Loops = true, Radius = new(1400, 20, 0), Direction = -Vector3.UnitY, Spread = new(0, 25), Life = new(5, 7) };

    private static readonly ParticleSettings Twinkle = Burst with
    {
        Picture = "ui_spark",
        Additive = true,
        Loops = true,
        Direction = Vector3.UnitY,
        Size = new(24, 56),
        Spin = new(-120, 120),
        Growth = [0.4f, 1, 0.8f, 0],
    };

    public static UiParticles Shockwave(float delay = 0, float size = 1500) => Emitter(Burst with
    {
        Picture = "fx_ring",
        Additive = true,
        Delay = delay,
        Burst = 1,
        Life = new(0.55f),
        Size = new(size),
        Growth = [0.15f, 0.65f, 0.9f, 1],
        Colors = [Color.White, Theme.Gold.WithAlpha(0.6f), Theme.Gold.WithAlpha(0)],
    });

    /// <param name="reach">1 crosses half the screen.</param>
    public static UiParticles Sparks(float delay = 0, float reach = 1) => Emitter(Burst with
    {
        Picture = "ui_spark",
        Additive = true,
        Delay = delay,
        Burst = (int)(70 * reach),
        Speed = new Vector2(500, 2200) * reach,
        Drag = 3,
        Life = new(0.5f, 1.3f),
        Size = new(28, 72),
        Spin = new(-200, 200),
        Growth = [1, 1, 0],
        Colors = [Color.White, Theme.Gold],
    });

    /// <summary>A burst of paper in three colours, and then a steady fall of it from the top of the screen.</summary>
    public static Box Confetti()
    {
        return Kit.Box([.. new[] { Theme.Gold, Theme.BlueSide, Theme.Text }.SelectMany(color => (Component[])
        [
            Emitter(Paper(Burst, color) with { Burst = 45, Speed = new(500, 2400), Drag = 2.2f, Force = new(0, -620, 0), Life = new(2.5f, 4) }),
            Emitter(Paper(Rain, color) with { PerSecond = 7, Speed = new(160, 300) }).At(Anchor.Center, 0, 520),
        ])]);

        static ParticleSettings Paper(ParticleSettings flight, Color color) =>
            flight with { Size = new(12, 20), Stretch = 1.7f, Spin = new(-420, 420), Colors = [color, color, color, color.WithAlpha(0)] };
    }

    /// <summary>Embers sinking from the top of the screen.</summary>
    public static UiParticles Embers() => Emitter(Rain with
    {
        Picture = "ui_glow",
        Additive = true,
        PerSecond = 14,
        Speed = new(120, 260),
        Force = new(-14, 0, 0),
        Size = new(16, 40),
        Colors = [Theme.Gold, Theme.Bad, Theme.Bad.WithAlpha(0)],
    }).At(Anchor.Center, 0, 520);

    /// <summary>A handful of white sparks thrown out all round, to be tinted.</summary>
    public static UiParticles Scatter(float speed, int count) => Emitter(Twinkle with
    {
        Loops = false,
        Burst = count,
        Direction = Burst.Direction,
        Spread = Burst.Spread,
        Speed = new Vector2(0.7f, 1.5f) * speed,
        Drag = 2.5f,
        Life = new(0.5f, 0.9f),
    });

    /// <summary>White sparks drifting up from an oval. These play by themselves for as long as they are shown.</summary>
    public static UiParticles Glitter(Vector2 radius, float perSecond = 24) => Emitter(
        Twinkle with { PlayOnEnable = true, PerSecond = perSecond, Radius = new(radius, 0), Spread = new(0, 20), Speed = new(40, 90), Life = new(0.7f, 1.2f) });

    /// <summary>White sparks spraying up from a point until they are stopped.</summary>
    public static UiParticles Fountain() =>
        Emitter(Twinkle with { PerSecond = 70, Size = new(14, 36), Spread = new(0, 40), Speed = new(260, 620), Drag = 1.5f, Life = new(0.4f, 0.8f) });

    /// <summary>Rings that close in on a point while it gathers strength.</summary>
    public static UiParticles Charge(float size, float seconds) => Emitter(Burst with
    {
        Picture = "fx_ring",
        Additive = true,
        Burst = 1,
        Duration = seconds / 2,
        PerSecond = 6 / seconds,
        Life = new(seconds / 2),
        Size = new(size),
        Growth = [1, 0.7f, 0.1f],
        Colors = [Color.Clear, Theme.Gold.WithAlpha(0.45f), Theme.Gold],
    });

    private static UiParticles Emitter(ParticleSettings settings) => Kit.Widget(new UiParticles(settings));
}
