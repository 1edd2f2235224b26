/*
 * Shows healing on each cell, then picks the caster's own units whose class has a factor above 0.
 * These get the icon online too, but only offline are they healed here.
 */
using GaleFront.Game.Battle.Units.Orders;
using GaleFront.Game.Battle.Units.Soldiers;
using GaleFront.Game.Data.Assets;
using GaleFront.Game.Data.Cards;

namespace GaleFront.Game.Battle.Units.Supports;

/// <summary>Heals the caster's units in an area.</summary>
public sealed class TornHealingSupport : SupportObject
{
    protected override void Strike()
    {
        PlayEffect();
        PlayOnEachCell(EffectType.Heal);
        foreach (var unit in UnitsInArea())
        {
            if (unit.Info.Fraction == fraction && FactorAgainst(unit) is var factor and > 0)
            {
                // The cast drops the fraction: 25 points at a factor of 0.5 heal 12.
                Heal(unit, (int)(Strength(StatType.Heal) * factor));
            }
        }
    }

    private void Heal(IUnit unit, int healPoints)
    {
        unit.OrderHandler(this, new OnEffectsPlacedOnSoldiers(SoldierEffectPlacementBone.Head, EffectType.HealIcon));
        if (!IsOnline)
        {
            unit.OrderHandler(this, new OnTakeHealArguments(healPoints, Data.GetSkill(StatType.Splash) > 0));
        }
    }
}
