using GaleFront.Game.Net.Realtime;

namespace GaleFront.Game.Battle.Units.Orders;

/// <summary>Names the unit that takes this one's health changes, or ends the protection.</summary>
public sealed class OnSetProtectorArguments(IUnit? protectorUnit) : OrderArgumentBase(MessageType.MUnit.SetProtector)
{
    public IUnit? protectorUnit { get; } = protectorUnit;
}
