/*
 * Replaces the held chest with the record in the reply before the base success step runs.
 */
using Newtonsoft.Json.Linq;

namespace GaleFront.Game.Net.Requests.Chests;

/// <summary>Starts a chest's opening timer.</summary>
public sealed class CardsBoxOpenResponce(string uniqId) : ChestResponse("OpenChest", uniqId)
{
    public override void OnSuccess(JObject reply)
    {
        UpdateChest(reply);
        base.OnSuccess(reply);
    }
}
