using GaleFront.Game.Net.Realtime;

namespace GaleFront.Game.Battle.Units.Orders;

/// <summary>Puts the unit into a state.</summary>
public sealed class OnSetStateArguments(UnitStateType newState) : OrderArgumentBase(MessageType.MUnit.SetState)
{
    public UnitStateType state { get; } = newState;
}
