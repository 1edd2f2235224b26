namespace GaleFront.Game.UI.Cards.Widgets;

/// <summary>The sparks with which the card screens celebrate.</summary>
public static class Sparks
{
    private static readonly ParticleSettings Spark = new()
    {
        Picture = "ui_spark",
        Additive = true,
        PlayOnEnable = false,
        Size = new(24, 56),
        Angle = new(0, 90),
        Spin = new(-120, 120),
        Growth = [0.4f, 1, 0.8f, 0],
        Direction = Vector3.UnitZ,
        Spread = new(90, 90),
    };

    /// <summary>Thrown out all round, once for each Play.</summary>
    public static UiParticles Burst(Color color, float speed, int count = 28) =>
        Build(color, Spark with { Burst = count, Duration = 0.1f, Speed = new(speed * 0.7f, speed * 1.5f), Drag = 2.5f, Life = new(0.5f, 0.9f) });

    /// <summary>Drifting up from an oval for as long as they are shown.</summary>
    public static UiParticles Rising(Color color, Vector2 radius, float perSecond = 24) => Build(color, Spark with
    {
        PlayOnEnable = true,
        Loops = true,
        PerSecond = perSecond,
        Radius = new Vector3(radius, 0),
        Direction = Vector3.UnitY,
        Spread = new(0, 20),
        Speed = new(40, 90),
        Life = new(0.7f, 1.2f),
    });

    /// <summary>Spraying from a point between Play and Stop.</summary>
    public static UiParticles Fountain(Color color) => Build(color, Spark with
    {
        Loops = true,
        PerSecond = 70,
        Direction = Vector3.UnitY,
        Spread = new(0, 35),
        Speed = new(260, 620),
        Drag = 1.5f,
        Life = new(0.4f, 0.8f),
    });

    /// <summary>Rings that close in on a point while it gathers strength.</summary>
    public static UiParticles Charge(Color color, float size, float seconds) => Build(color, new ParticleSettings
    {
        Picture = "fx_ring",
        Additive = true,
        PlayOnEnable = false,
        Burst = 1,
        Duration = seconds / 2,
        PerSecond = 6 / seconds,
        Life = new(seconds / 2),
        Size = new(size),
        Growth = [1, 0.7f, 0.1f],
        Colors = [Color.Clear, Color.White, Color.White],
    });

    private static UiParticles Build(Color color, ParticleSettings settings) => Kit.Widget(new UiParticles(settings)).Tinted(color);
}
