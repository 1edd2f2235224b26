using GaleFront.Game.Net.Realtime;

namespace GaleFront.Game.Battle.Units.Orders;

/// <summary>Fires one volley whose damage lands after the given seconds.</summary>
public sealed class OnAttackArguments(float delayForDoDamage) : OrderArgumentBase(MessageType.MUnit.Attack)
{
    public float delayForDoDamage { get; } = delayForDoDamage;
}
