using GaleFront.Game.Net.Realtime;

namespace GaleFront.Game.Battle.Units.Orders;

/// <summary>Raises each soldier's maximum by a fraction of the unboosted one.</summary>
public sealed class OnHealthBoostArguments(float healthBoostAmount) : OrderArgumentBase(MessageType.MUnit.HealthBoost)
{
    public float healthBoostAmount { get; } = healthBoostAmount;
}
