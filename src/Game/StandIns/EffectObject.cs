/*
 * Represents a visual effect. Both play methods give null, so callers must handle having no
 * effect.
 */
namespace GaleFront.Game.StandIns;

public sealed class EffectObject
{
    /// <summary>
    /// A new value on each read, equal to the other handles of this effect.
    /// </summary>
    public EffectHandle Handle => new(this);
    public bool EffectPlaying => false;
    public float removeDelay => 0;
    public static EffectObject? PlayAt(EffectType type, Vector3 position) => null;
    public static EffectObject? PlayOn(EffectType type, Node parent, Vector3 localPosition = default) => null;
    public void SetEffectDuration(float newDuration) { }
    public void ForcePush(bool instant) { }
    public void StopParticles() { }
}
