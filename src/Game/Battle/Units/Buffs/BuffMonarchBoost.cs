/*
 * Raises the squad's relative reload boost at the start and takes the same amount off at the end.
 * A refresh only lengthens the countdown and the effects, so the boost is not added twice.
 */
using GaleFront.Game.Battle.Units.Orders;
using GaleFront.Game.Battle.Units.Soldiers;
using GaleFront.Game.Data.Assets;
using GaleFront.Game.Data.Cards;

namespace GaleFront.Game.Battle.Units.Buffs;

/// <summary>The squad reloads faster for a while.</summary>
public sealed class BuffMonarchBoost(float reloadBoost, int duration, int _ID, IUnit unit) : BuffWithEffects(unit, _ID, duration, reloadBoost)
{
    public override void StartEffect()
    {
        PlaceEffects(SoldierEffectPlacementBone.Base, Unit.Soldiers.Count < 2 ? EffectType.MonarchBigBoost : EffectType.MonarchBoost);
        ProlongEffects();
        Order(new OnChangeUnitBuffsArguments((int)StatType.ReloadTime, BuffValue, true));
    }

    public override void Refresh()
    {
        base.Refresh();
        ProlongEffects();
    }

    public override void EndEffect()
    {
        // The boosts are summed, so the negated value undoes the start: with 0.2, 1 goes to 1.2
        // and back to 1.
        Order(new OnChangeUnitBuffsArguments((int)StatType.ReloadTime, -BuffValue, true));
        ReleaseEffects();
    }
}
