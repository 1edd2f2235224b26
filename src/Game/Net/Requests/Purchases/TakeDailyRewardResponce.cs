/*
 * The request names no reward, so what is shown on success follows from the rewardType and
 * rewardSid that the caller passed in.
 */
using GaleFront.Game.Net.Gateway;
using GaleFront.Game.Net.State;
using GaleFront.Game.Services.Analytics;
using Newtonsoft.Json.Linq;

namespace GaleFront.Game.Net.Requests.Purchases;

/// <summary>Takes today's reward of the daily bonus calendar.</summary>
public sealed class TakeDailyRewardResponce(DailyRewardType rewardType, int rewardSid) : TypicalResponse
{
    /// <summary>Raised for a material only: a chest opens its own window.</summary>
    public event Action? OnRewardTaken;

    public override RequestMap Request() => Signed("user", "takeDailyBonus");

    public override void OnSuccess(JObject reply)
    {
        base.OnSuccess(reply);
        // The same reply data feeds both the daily bonus state and the free chest state.
        User.UserInfoData.UpdateDailyBonus(reply.Data());
        User.UserInfoData.UpdateFreeChest(reply.Data());
        ReportAccrual(reply, CurrencySourceType.DailyBonus);
        // A reward that is neither a chest nor a material is still reported as an accrual above,
        // but opens nothing and raises no event.
        if (rewardType == DailyRewardType.Chest)
        {
            User.Chests.ParseAndOpenChest(rewardSid, ChestReceiveSource.DailyRewardChest, reply.Data("sbonus"));
        }
        else if (rewardType == DailyRewardType.Material)
        {
            OnRewardTaken?.Invoke();
        }
    }
}
