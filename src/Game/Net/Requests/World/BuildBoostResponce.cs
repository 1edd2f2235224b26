/*
 * Builds the "boost" call for one building; the controller is looked up from the building's sid,
 * while "id" tells which building of that sid is meant.
 */
using GaleFront.Game.Data.Crafting;
using GaleFront.Game.Net.Gateway;
using Newtonsoft.Json.Linq;

namespace GaleFront.Game.Net.Requests.World;

/// <summary>Speeds a building's crafting up.</summary>
public sealed class BuildBoostResponce(Building building, Action<JObject>? onRequest = null) : WorldResponse(onRequest)
{
    public override RequestMap Request() =>
        Signed(ControllerOf(building.Sid), "boost").With("wID", WorldId).With("sID", building.Sid).With("id", building.Id);
}
