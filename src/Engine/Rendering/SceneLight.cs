namespace GaleFront.Engine.Rendering;

/// <summary>Lights the world while it is enabled. Of several, the one enabled last holds; with none there is daylight.</summary>
public sealed class SceneLight : Component
{
    private static readonly List<SceneLight> enabled = [];

    public static Lighting Current => enabled.Count > 0 ? enabled[^1].Lighting : Lighting.Daylight;

    public Lighting Lighting { get; set; } = Lighting.Daylight;

    protected override void WhenEnabled() => enabled.Add(this);

    protected override void WhenDisabled() => enabled.Remove(this);
}
