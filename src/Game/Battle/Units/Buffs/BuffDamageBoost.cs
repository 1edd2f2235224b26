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
