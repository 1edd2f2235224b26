using GaleFront.Game.Net.Gateway;

namespace GaleFront.Game.Net.Requests.Service;

/// <summary>A service action: makes the next daily bonus due now.</summary>
public sealed class ResetDailyBonusTimerResponce() : CallbackResponse(_ => User.GetUserState())
{
    public override RequestMap Request() => Signed("service", "possibleTakeDailyBonus");
}
