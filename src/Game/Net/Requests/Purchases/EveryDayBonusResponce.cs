using GaleFront.Game.Net.Gateway;

namespace GaleFront.Game.Net.Requests.Purchases;

/// <summary>Takes the bonus of the day directly, without the calendar.</summary>
public sealed class EveryDayBonusResponce : TypicalResponse
{
    public override RequestMap Request() => Signed("user", "day");
}
