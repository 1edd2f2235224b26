/*
 * Supplies the hazard with the fire effect and stats and with a burning buff for each hit. The
 * buff's id is fixed, so further hits restart the burning and do not stack it.
 */
using GaleFront.Game.Battle.Map;
using GaleFront.Game.Battle.Units.Buffs;
using GaleFront.Game.Data.Assets;
using GaleFront.Game.Data.Cards;

namespace GaleFront.Game.Battle.Units.CellEffects;

/// <summary>A burning cell.</summary>
public sealed class CellInFlame(int targetCell, int applierSid, int level = DataCard.LocalPlayersLevel)
    : CellHazard(targetCell, applierSid, level, CellEffectType.CellInFlame, EffectType.CellInFlame, StatType.FireDamage, StatType.FireImmunity)
{
    protected override IBuff CreateBuff(int damagePerTick, int ticks, IUnit unit) =>
        new BuffBurning(damagePerTick, ticks, (int)BuffType.Burn, unit);
}
