/*
 * Adds its value to the squad's relative damage boost and shows an effect at the barrel ends. Its
 * end only stops the particles; the summed boost stays until the unit's deactivation clears the
 * sums.
 */
using GaleFront.Game.Battle.Units.Orders;
using GaleFront.Game.Battle.Units.Soldiers;
using GaleFront.Game.Data.Assets;
using GaleFront.Game.Data.Cards;

namespace GaleFront.Game.Battle.Units.Buffs;

/// <summary>The squad hits harder for the rest of its life.</summary>
public sealed class BuffDamageBoost(float damageBoost, int _ID, IUnit unit) : BuffWithEffects(unit, _ID, WholeBattle, damageBoost)
{
    public override void StartEffect()
    {
        PlaceEffects(SoldierEffectPlacementBone.BarrelEnd, EffectType.DamageBoost);
        Order(new OnChangeUnitBuffsArguments((int)StatType.Damage, BuffValue, true));
    }

    public override void EndEffect() => StopEffects();
}
