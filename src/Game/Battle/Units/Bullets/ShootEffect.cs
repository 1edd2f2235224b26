namespace GaleFront.Game.Battle.Units.Bullets;

/// <summary>The flash and smoke of one gun.</summary>
public sealed record ShootEffect(List<ParticleEmitter> effects);
