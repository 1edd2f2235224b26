using GaleFront.Game.Battle.Units.Buffs;
using GaleFront.Game.Battle.Units.Orders;
using GaleFront.Game.Data.Assets;
using GaleFront.Game.Data.Cards;

namespace GaleFront.Game.Battle.Units.Supports;

/// <summary>Makes the caster's squads in an area reload faster. It is the one support that acts online too.</summary>
public sealed class MonarchBootsSupport : SupportObject
{
    protected override void Strike()
    {
        PlayEffect();
        PlayOnEachCell(EffectType.MonarchBoostStart);
        var reloadBoost = Data.GetStatValue(StatType.ReloadBoost, EffectLevel);
        var duration = Maths.RoundToInt(Data.GetStatValue(StatType.Duration, EffectLevel));
        foreach (var unit in UnitsInArea().Where(unit => unit.Info.Fraction == fraction))
        {
            unit.OrderHandler(this, new OnAddBuffArguments(new BuffMonarchBoost(reloadBoost, duration, (int)BuffType.ReloadBoost, unit)));
        }
    }
}
