/*
 * Builds the "crafting" call, whose controller is fixed to "Building" instead of being looked up
 * by sid; "mID" carries the material and "fID" the recipe.
 */
using GaleFront.Game.Net.Gateway;
using Newtonsoft.Json.Linq;

namespace GaleFront.Game.Net.Requests.World;

/// <summary>Has a building craft a material by a recipe.</summary>
public sealed class TechMaterialResponce(int buildingSid, int buildingId, int materialSid, int recipeId, Action<JObject>? onRequest = null)
    : WorldResponse(onRequest)
{
    public override RequestMap Request() => Signed("Building", "crafting")
        .With("wID", WorldId).With("type", "ritems").With("sID", buildingSid).With("id", buildingId)
        .With("mID", materialSid).With("fID", recipeId);
}
