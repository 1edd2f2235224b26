using GaleFront.Game.Net.Realtime;

namespace GaleFront.Game.Battle.Units.Orders;

/// <summary>Hurts the weakest soldier, or every soldier when it splashes.</summary>
public sealed class OnTakeDamageArguments(int damageValue, bool isSplashDamage) : OrderArgumentBase(MessageType.MUnit.TakeDamage)
{
    public int damageValue { get; } = damageValue;
    public bool isSplashDamage { get; } = isSplashDamage;
}
