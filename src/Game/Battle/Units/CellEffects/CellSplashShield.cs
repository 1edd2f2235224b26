/*
 * Gives a unit a splash-shield buff bound to that unit, by way of GiveBuff, which also gets the
 * effect type of the bonus.
 */
using GaleFront.Game.Battle.Map;
using GaleFront.Game.Battle.Units.Buffs;
using GaleFront.Game.Data.Assets;

namespace GaleFront.Game.Battle.Units.CellEffects;

/// <summary>A bonus that shields a squad from splash.</summary>
public sealed class CellSplashShield(int targetCell) : CellBonus(targetCell, CellEffectType.CellSplashShield)
{
    protected override void GiveTo(IUnit unit) =>
        GiveBuff(new BuffSplashShield((int)BuffType.SplashShield, unit), EffectType.SplashShieldBonusUse);
}
