using Newtonsoft.Json.Linq;

namespace GaleFront.Game.Net.Requests.Chests;

/// <summary>Pays gold to end a chest's opening timer.</summary>
public sealed class CardsBoxSpeedupResponce(string uniqId) : ChestResponse("BoostChest", uniqId)
{
    public override void OnSuccess(JObject reply)
    {
        UpdateChest(reply);
        base.OnSuccess(reply);
    }
}
