/*
 * Gives a damage buff sized by the bonus's own stat; its fixed id means that a squad which carries
 * one already only has it refreshed, with no second boost.
 */
using GaleFront.Game.Battle.Map;
using GaleFront.Game.Battle.Units.Buffs;
using GaleFront.Game.Data.Assets;
using GaleFront.Game.Data.Cards;

namespace GaleFront.Game.Battle.Units.CellEffects;

/// <summary>A bonus that makes a squad hit harder.</summary>
public sealed class CellDamageBoost(int bonusSid, int targetCell) : CellBonus(targetCell, CellEffectType.CellDamageBoost)
{
    protected override void GiveTo(IUnit unit) => GiveBuff(
        new BuffDamageBoost(Amount(bonusSid, StatType.DamageBoost), (int)BuffType.DamageBoost, unit), EffectType.DamageBoostBonusUse);
}
