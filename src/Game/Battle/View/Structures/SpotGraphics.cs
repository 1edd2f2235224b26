namespace GaleFront.Game.Battle.View.Structures;

/// <summary>The look of a capture spot, in the colour of whoever holds it.</summary>
public sealed partial class SpotGraphics : Component
{
    private const string Threshold = "_Threshold";

    private static List<SpotGraphics>? spots;

    private bool isInit;
    private Material? instanceMaterial;

    public required List<int> MapPos { get; init; }

    public required Renderer rend { get; init; }

    public ParticleEmitter? captureParticles { get; init; }

    /// <summary>Flags and lamps that take the owner's colour too.</summary>
    public List<MeshRenderer> props { get; init; } = [];

    /// <summary>Claims the first free spot that covers any of the cells.</summary>
    public static SpotGraphics? GetSpot(IReadOnlyCollection<int> pos)
    {
        spots ??= Scenes.FindAll<SpotGraphics>();
        var spot = spots.Find(other => !other.isInit && other.MapPos.Intersect(pos).Any());
        spot?.isInit = true;
        return spot;
    }

    public Material GetMaterial() => instanceMaterial ??= rend.Material = rend.Material.Copy();

    public void SetTintColor(Color color)
    {
        captureParticles?.StartColor = color;
        captureParticles?.Play();
        GetMaterial().SetColor(ShaderValues.TintColor, color);
        props.ForEach(prop => prop.SetColor(ShaderValues.TintColor, color));
    }

    public void SetThreshold(float threshold) => GetMaterial().SetFloat(Threshold, threshold);

    protected override void WhenCreated() => spots = null;

    protected override void FirstFrame() => captureParticles?.StartRotation = Node.EulerAngles.Y;

    protected override void WhenDestroyed() => spots = null;
}
