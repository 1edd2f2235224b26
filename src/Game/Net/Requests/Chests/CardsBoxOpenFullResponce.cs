using GaleFront.Game.Services.Analytics;
using Newtonsoft.Json.Linq;

namespace GaleFront.Game.Net.Requests.Chests;

/// <summary>Pays gold to open a chest at once, out of the queue, and takes its contents.</summary>
public sealed class CardsBoxOpenFullResponce(string uniqId) : ChestResponse("BoostAndTake", uniqId)
{
    public event Action? OnBuySuccess;

    public override void OnSuccess(JObject reply)
    {
        RemoveChest(reply);
        base.OnSuccess(reply);
        ShowDrop(reply, ChestReceiveSource.BattleChest);
        OnBuySuccess?.Invoke();
    }
}
