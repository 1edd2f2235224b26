/*
 * Asks for the result of the season, reports what the reply grants to analytics as a season
 * reward, and then hands the raw reply to the caller's callback.
 */
using GaleFront.Game.Net.Gateway;
using GaleFront.Game.Services.Analytics;
using Newtonsoft.Json.Linq;

namespace GaleFront.Game.Net.Requests.Social;

/// <summary>Takes the reward for the player's place in the last season.</summary>
public sealed class GetSeasonRewardResponse(Action<JObject>? onGetReward) : TypicalResponse
{
    private Action<JObject>? onGetReward = onGetReward;

    public override RequestMap Request() => Signed("rating", "getResultSeason");

    public override void OnSuccess(JObject reply)
    {
        base.OnSuccess(reply);
        // Runs before the callback, so the accrual is already reported when the caller acts on the
        // reply.
        ReportAccrual(reply, CurrencySourceType.SeasonReward);
        Once(ref onGetReward)?.Invoke(reply);
    }
}
