/*
 * Supplies the hazard with the gas effect and stats and with a poison buff for each hit. Its id
 * differs from that of burning, so a squad can carry both at once.
 */
using GaleFront.Game.Battle.Map;
using GaleFront.Game.Battle.Units.Buffs;
using GaleFront.Game.Data.Assets;
using GaleFront.Game.Data.Cards;

namespace GaleFront.Game.Battle.Units.CellEffects;

/// <summary>A cell full of gas.</summary>
public sealed class CellPoisoned(int targetCell, int applierSid, int level = DataCard.LocalPlayersLevel)
    : CellHazard(targetCell, applierSid, level, CellEffectType.CellPoisoned, EffectType.CellPoisoned, StatType.PoisonDamage, StatType.PoisonImmunity)
{
    protected override IBuff CreateBuff(int damagePerTick, int ticks, IUnit unit) =>
        new BuffPoison(damagePerTick, ticks, (int)BuffType.Poison, unit);
}
