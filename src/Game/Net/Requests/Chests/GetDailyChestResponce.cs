/*
 * Opens the chest under the sid given at construction, with its contents taken from the reply's
 * "sbonus", and then fetches the player's state again.
 */
using GaleFront.Game.Net.Gateway;
using GaleFront.Game.Services.Analytics;
using Newtonsoft.Json.Linq;

namespace GaleFront.Game.Net.Requests.Chests;

/// <summary>Takes the chest of the daily quests.</summary>
public sealed class GetDailyChestResponce(int sid) : TypicalResponse
{
    public override RequestMap Request() => Signed("Cardsbox", "getDailyQuestChest").With("sID", sid);

    public override void OnSuccess(JObject reply)
    {
        base.OnSuccess(reply);
        User.Chests.ParseAndOpenChest(sid, ChestReceiveSource.QuestChest, reply.Data("sbonus"));
        User.GetUserState();
    }
}
