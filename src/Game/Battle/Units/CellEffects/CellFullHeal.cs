/*
 * Orders the full heal directly and not through a buff, so no buff stays on the squad to count
 * down or end, and the effect plays on the unit.
 */
using GaleFront.Game.Battle.Map;
using GaleFront.Game.Battle.Units.Orders;
using GaleFront.Game.Battle.View.Effects;
using GaleFront.Game.Data.Assets;

namespace GaleFront.Game.Battle.Units.CellEffects;

/// <summary>A bonus that revives and heals a whole squad.</summary>
public sealed class CellFullHeal(int targetCell) : CellBonus(targetCell, CellEffectType.CellFullHeal)
{
    protected override void GiveTo(IUnit unit)
    {
        unit.OrderHandler(this, new OnTakeFullHealArguments());
        EffectObject.PlayOn(EffectType.FullHeal, unit.UnitTransform);
    }
}
