using GaleFront.Game.Net.Realtime;

namespace GaleFront.Game.Battle.Units.Orders;

/// <summary>Heals the weakest soldier, or every soldier when it splashes.</summary>
public sealed class OnTakeHealArguments(int healValue, bool isSplashHeal) : OrderArgumentBase(MessageType.MUnit.TakeHeal)
{
    public int healValue { get; } = healValue;
    public bool isSplashHeal { get; } = isSplashHeal;
}
