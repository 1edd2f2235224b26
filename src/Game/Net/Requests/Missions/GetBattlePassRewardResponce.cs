using GaleFront.Game.Data.Progress;
using GaleFront.Game.Net.Gateway;
using GaleFront.Game.Services.Analytics;
using Newtonsoft.Json.Linq;

namespace GaleFront.Game.Net.Requests.Missions;

/// <summary>Takes a reward of the battle pass; the level after the last is the endless chest.</summary>
public sealed class GetBattlePassRewardResponce(
    BattlePassRewardType type, int level, int seasonID, Action<JObject, BattlePassRewardType>? onBuySuccess) : TypicalResponse
{
    public override RequestMap Request() => Signed("battlepasses", "take").With("lvl", level).With("type", (int)type).With("seasonID", seasonID);

    public override void OnSuccess(JObject reply)
    {
        base.OnSuccess(reply);
        ReportAccrual(reply, CurrencySourceType.BattlePass);
        onBuySuccess?.Invoke(reply, type);
    }
}
