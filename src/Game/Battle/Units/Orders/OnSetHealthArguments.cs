using GaleFront.Game.Net.Realtime;

namespace GaleFront.Game.Battle.Units.Orders;

/// <summary>Moves the health towards a value.</summary>
public sealed class OnSetHealthArguments(int healthValue) : OrderArgumentBase(MessageType.MUnit.SetHealth)
{
    public int health { get; } = healthValue;
}
