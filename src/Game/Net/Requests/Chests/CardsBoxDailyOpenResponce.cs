/*
 * Removes the opened chest, shows its drop and queues the chests of the reply's "dailyChestQueue".
 * The base success step comes last, after the chest state has changed.
 */
using GaleFront.Game.Data.Chests;
using GaleFront.Game.Net.Gateway;
using GaleFront.Game.Services.Analytics;
using Newtonsoft.Json.Linq;

namespace GaleFront.Game.Net.Requests.Chests;

/// <summary>Opens the daily battle chest; the reply brings the next one.</summary>
public sealed class CardsBoxDailyOpenResponce(string uniqId) : ChestResponse("OpenDailyChest", uniqId)
{
    public override void OnSuccess(JObject reply)
    {
        RemoveChest(reply);
        // A reply without an integer timer leaves the held one as it is.
        if (reply.Data("DailyChestTimer").Int() is { } nextTime)
        {
            User.Chests.UpdateDailyChestTimer(nextTime);
        }

        ShowDrop(reply, ChestReceiveSource.WinChest);
        User.Chests.AddChests<ChestDaily>(reply.Data("dailyChestQueue"));
        base.OnSuccess(reply);
    }
}
