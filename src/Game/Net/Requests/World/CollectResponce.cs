/*
 * Builds the "storage" call for one building, under the controller found by its sid, with the type
 * of goods fixed to "ritems".
 */
using GaleFront.Game.Data.Crafting;
using GaleFront.Game.Net.Gateway;
using Newtonsoft.Json.Linq;

namespace GaleFront.Game.Net.Requests.World;

/// <summary>Empties a building's storage.</summary>
public sealed class CollectResponce(Building building, Action<JObject>? onRequest = null) : WorldResponse(onRequest)
{
    public override RequestMap Request() => Signed(ControllerOf(building.Sid), "storage")
        .With("wID", WorldId).With("type", "ritems").With("sID", building.Sid).With("id", building.Id);
}
