/*
 * Builds the "buy" call for a building sid, under the controller of its type and with both
 * coordinates fixed at 0.
 */
using GaleFront.Game.Net.Gateway;
using Newtonsoft.Json.Linq;

namespace GaleFront.Game.Net.Requests.World;

/// <summary>Buys a building.</summary>
public sealed class BuildCreateResponce(int sidToBuy, Action<JObject>? onRequest = null) : WorldResponse(onRequest)
{
    public override RequestMap Request() =>
        Signed(ControllerOf(sidToBuy), "buy").With("x", 0).With("z", 0).With("wID", WorldId).With("sID", sidToBuy);
}
