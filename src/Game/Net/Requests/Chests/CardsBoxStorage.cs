using GaleFront.Game.Net.Gateway;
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

    public override void OnError(JObject? reply, ErrorCode code)
    {
        base.OnError(reply, code);

        // It was taken by a request whose reply got lost. No state reply removes a chest, so it would sit in its slot for good.
        if (code == ErrorCode.UNDEFINED_ID)
        {
            User.Chests.RemoveChest(UniqId);
        }
    }
}
