using GaleFront.Game.Services.Analytics;
using Newtonsoft.Json.Linq;

namespace GaleFront.Game.Net.Requests.Chests;

/// <summary>Takes the contents of a chest whose timer has run out.</summary>
public sealed class CardsBoxStorage(string uniqId) : ChestResponse("TakeReward", uniqId)
{
    public override void OnSuccess(JObject reply)
    {
        RemoveChest(reply);
        ShowDrop(reply, ChestReceiveSource.BattleChest);
        base.OnSuccess(reply);
        if (User.IsTutorialFinished)
        {
            User.GetUserState();
        }
    }
}
