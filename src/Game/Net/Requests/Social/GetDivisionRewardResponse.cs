using GaleFront.Game.Data.Chests;
using GaleFront.Game.Net.Gateway;
using GaleFront.Game.UI.Progress.Chests.Opening;
using Newtonsoft.Json.Linq;

namespace GaleFront.Game.Net.Requests.Social;

/// <summary>Takes the reward of a division that the player has reached, and shows it as a chest.</summary>
public sealed class GetDivisionRewardResponse(int leagueID, int divisionID, Action? onRewardTaken) : TypicalResponse
{
    private const int DivisionChestSid = 604;

    public override RequestMap Request() => Signed("rating", "getDivisionReward").With("divisionID", divisionID).With("leagueID", leagueID);

    public override void OnSuccess(JObject reply)
    {
        base.OnSuccess(reply);
        if (reply.Data("sbonus") is not { } bonus)
        {
            return;
        }

        WindowChestOpen.Open([new ChestReward(DivisionChestSid, bonus.IntTable())]);
        onRewardTaken?.Invoke();
    }
}
