namespace GaleFront.Game.Battle.Units.CellEffects;

/// <summary>A cell full of gas.</summary>
public sealed class CellPoisoned(int targetCell, int applierSid)
    : CellHazard(targetCell, applierSid, CellEffectType.CellPoisoned, EffectType.CellPoisoned, StatType.PoisonDamage, StatType.PoisonImmunity)
{
    protected override IBuff CreateBuff(int damagePerTick, int ticks, IUnit unit) =>
        new BuffPoison(damagePerTick, ticks, (int)BuffType.Poison, unit);
}
