using GaleFront.Game.Net.Gateway;
using Newtonsoft.Json.Linq;

namespace GaleFront.Game.Net.Requests.Service;

/// <summary>Notes that the player went to rate the game.</summary>
public sealed class RateAppResponse : TypicalResponse
{
    public override RequestMap Request() => Signed("user", "rateApp");

    public override void OnSuccess(JObject reply)
    {
        base.OnSuccess(reply);
        User.UserInfoData.appRated = true;
    }
}
