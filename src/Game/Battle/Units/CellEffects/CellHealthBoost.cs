/*
 * Gives a health buff sized by the bonus's own stat; a squad that has this buff already keeps the
 * first one's amount and only restarts its countdown.
 */
using GaleFront.Game.Battle.Map;
using GaleFront.Game.Battle.Units.Buffs;
using GaleFront.Game.Data.Assets;
using GaleFront.Game.Data.Cards;

namespace GaleFront.Game.Battle.Units.CellEffects;

/// <summary>A bonus that makes a squad's soldiers tougher.</summary>
public sealed class CellHealthBoost(int bonusSid, int targetCell) : CellBonus(targetCell, CellEffectType.CellHealthBoost)
{
    protected override void GiveTo(IUnit unit) => GiveBuff(
        new BuffHealthBoost(Amount(bonusSid, StatType.HealthBoost), (int)BuffType.HealthBoost, unit), EffectType.HealthBoostBonusUse);
}
