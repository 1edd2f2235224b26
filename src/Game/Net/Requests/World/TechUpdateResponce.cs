/*
 * Builds the "tech" call for one tech sid and level, with the boost choice sent as 1 or 0.
 */
using GaleFront.Game.Net.Gateway;
using Newtonsoft.Json.Linq;

namespace GaleFront.Game.Net.Requests.World;

/// <summary>Researches a tech level.</summary>
public sealed class TechUpdateResponce(int sid, int lvl, bool boost, Action<JObject>? onRequest = null) : WorldResponse(onRequest)
{
    public override RequestMap Request() => Signed("user", "tech").With("sID", sid).With("tech", lvl).With("boost", boost ? 1 : 0);
}
