using GaleFront.Game.Net.Gateway;
using Newtonsoft.Json.Linq;

namespace GaleFront.Game.Net.Requests.World;

/// <summary>Speeds the research of a tech level up.</summary>
public sealed class TechBoostResponce(int sid, int lvl, Action<JObject>? onRequest = null) : WorldResponse(onRequest)
{
    public override RequestMap Request() => Signed("user", "techboost").With("sID", sid).With("tech", lvl);
}
