/*
 * Orders the stun state at the start, a hit of zero damage on each tick, and Idle when the
 * countdown runs out or the unit deactivates.
 */
using GaleFront.Game.Battle.Units.Orders;

namespace GaleFront.Game.Battle.Units.Buffs;

/// <summary>The squad is stunned.</summary>
public sealed class BuffElectricShock(int _ID, int duration, IUnit unit) : BuffBase(unit, _ID, duration, 0)
{
    public override void StartEffect()
    {
        // A squad that is stunned already gets no second order.
        if (Unit.Info.UnitState != UnitStateType.Stun)
        {
            Order(new OnSetStateArguments(UnitStateType.Stun));
        }
    }

    public override void TimeEffect()
    {
        base.TimeEffect();

        // A hit of nothing still holds regeneration back.
        Order(new OnTakeDamageArguments((int)BuffValue, true));
    }

    public override void EndEffect() => Order(new OnSetStateArguments(UnitStateType.Idle));
}
