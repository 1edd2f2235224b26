using GaleFront.Game.Net.Realtime;

namespace GaleFront.Game.Battle.Units.Orders;

/// <summary>Names the unit's target, or clears it.</summary>
public sealed class OnSetTargetArguments(IUnit? targetUnit) : OrderArgumentBase(MessageType.MUnit.SetTarget)
{
    public IUnit? targetUnit { get; } = targetUnit;
}
