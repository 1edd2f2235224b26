/*
 * Keeps handles to the effects that a buff places, so that they can be prolonged or ended later.
 * PlaceEffects sends an order, the effects come back through EffectPlaced, and the other methods
 * then act on whatever handles have arrived.
 */
using GaleFront.Game.Battle.Units.Orders;
using GaleFront.Game.Battle.Units.Soldiers;
using GaleFront.Game.Battle.View.Effects;
using GaleFront.Game.Data.Assets;

namespace GaleFront.Game.Battle.Units.Buffs;

/// <summary>A buff that shows on every soldier of its squad.</summary>
public abstract class BuffWithEffects(IUnit unit, int id, int duration, float value) : BuffBase(unit, id, duration, value), IEffectsPlacer
{
    private readonly List<EffectHandle> effects = [];

    public void EffectPlaced(Dictionary<int, List<EffectObject>> placedEffects) =>
        effects.AddRange(placedEffects.Values.SelectMany(onSoldier => onSoldier).Select(effect => effect.Handle));

    protected void PlaceEffects(SoldierEffectPlacementBone bone, EffectType type) => Order(new OnEffectsPlacedOnSoldiers(bone, type));

    /// <summary>Makes the effects last the buff's full length from now.</summary>
    protected void ProlongEffects()
    {
        foreach (var handle in effects)
        {
            // A handle can come up with no effect; it stays in the list and is passed over.
            handle.Effect?.SetEffectDuration(Duration);
        }
    }

    protected void ReleaseEffects() => effects.ForEach(handle => handle.Effect?.ForcePush(false));

    protected void StopEffects() => effects.ForEach(handle => handle.Effect?.StopParticles());
}
