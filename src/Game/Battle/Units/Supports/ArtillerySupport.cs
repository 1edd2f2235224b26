using GaleFront.Game.Battle.Units.Orders;
using GaleFront.Game.Battle.View.Effects;
using GaleFront.Game.Data.Assets;
using GaleFront.Game.Data.Cards;

namespace GaleFront.Game.Battle.Units.Supports;

/// <summary>Shells an area, friend and foe alike. A base is hit once for each of its cells there.</summary>
public sealed class ArtillerySupport : SupportObject
{
    protected override void Strike()
    {
        PlayEffect();
        EffectObject.PlayAt(EffectType.ArtilleryStrikeExplosion, Node.Position);
        if (!IsOnline)
        {
            DamageUnits();
        }
    }

    private void DamageUnits()
    {
        foreach (var unit in UnitsInArea())
        {
            if (FactorAgainst(unit) is var factor and > 0)
            {
                unit.OrderHandler(this, new OnTakeDamageArguments((int)(Strength(StatType.Damage) * factor), true));
            }
        }
    }
}
