namespace GaleFront.Game.Battle.View.Helpers;

/// <summary>Records the scale for which an explosion's particles were made.</summary>
public sealed class ExplosionsParticleSystemScaler : Component
{
    public float particlesScale { get; init; } = 1;

    public float oldScale { get; private set; }

    protected override void FirstFrame() => oldScale = particlesScale;
}
