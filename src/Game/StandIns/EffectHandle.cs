/*
 * Wraps an effect, or none, in a small value that equals another when their effects are equal.
 */
namespace GaleFront.Game.StandIns;

public readonly record struct EffectHandle(EffectObject? Effect);
