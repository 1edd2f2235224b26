/*
 * Picks the server action by mission type, reports the reward as an accrual and fetches the
 * player's state again if the reply has data.
 */
using GaleFront.Game.Data.Progress;
using GaleFront.Game.Net.Gateway;
using GaleFront.Game.Services.Analytics;
using Newtonsoft.Json.Linq;

namespace GaleFront.Game.Net.Requests.Missions;

/// <summary>Takes the reward of a finished mission.</summary>
public sealed class TakeQuestRequest(MissionsTypeEnum type, int questId) : MissionRequest
{
    public Action? OnQuestTake { get; set; }

    /// <summary>
    /// A type other than Challenges or Contracts falls through to "takeQDaylicReward".
    /// </summary>
    private string Action => type switch
    {
        MissionsTypeEnum.Challenges => "takeNNDaylicReward",
        MissionsTypeEnum.Contracts => "takeDaylicReward",
        _ => "takeQDaylicReward",
    };

    public override RequestMap Request() => Signed("daylics", Action).With("id", questId);

    public override void OnSuccess(JObject reply)
    {
        base.OnSuccess(reply);
        ReportAccrual(reply, CurrencySourceType.QuestReward);
        if (reply.Data() is not null)
        {
            User.GetUserState();
        }

        // Runs with or without data in the reply and, unlike ContractRequest's callback, is not
        // tied to OnUserUpdate.
        OnQuestTake?.Invoke();
    }
}
