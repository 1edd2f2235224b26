using GaleFront.Game.Net.Realtime;

namespace GaleFront.Game.Battle.Units.Orders;

/// <summary>Starts draining the unit's health over its lifetime in seconds.</summary>
public sealed class OnDecayStartArguments(float lifetime) : OrderArgumentBase(MessageType.MUnit.HealthDecayStart)
{
    public float lifetime { get; } = lifetime;
}
