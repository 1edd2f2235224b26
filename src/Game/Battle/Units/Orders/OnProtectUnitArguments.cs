using GaleFront.Game.Net.Realtime;

namespace GaleFront.Game.Battle.Units.Orders;

/// <summary>Tells a protector whom it covers, if anyone.</summary>
public sealed class OnProtectUnitArguments(IUnit? protectedUnit) : OrderArgumentBase(MessageType.MUnit.Protect)
{
    public IUnit? protectedUnit { get; } = protectedUnit;
}
