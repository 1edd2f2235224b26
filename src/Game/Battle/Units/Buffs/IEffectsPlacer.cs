using GaleFront.Game.Battle.View.Effects;

namespace GaleFront.Game.Battle.Units.Buffs;

/// <summary>Asks for effects on a unit's soldiers and wants them back, to end them later.</summary>
public interface IEffectsPlacer
{
    /// <summary>Receives the effects placed, by the index of their soldier.</summary>
    void EffectPlaced(Dictionary<int, List<EffectObject>> placedEffects);
}
