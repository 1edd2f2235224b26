using GaleFront.Game.Battle.Units.Orders;

namespace GaleFront.Game.Battle.Units.Buffs;

/// <summary>The squad's soldiers are tougher for the rest of its life.</summary>
public sealed class BuffHealthBoost(float healthBoost, int _ID, IUnit unit) : BuffBase(unit, _ID, WholeBattle, healthBoost)
{
    public override void StartEffect() => Order(new OnHealthBoostArguments(BuffValue));
}
