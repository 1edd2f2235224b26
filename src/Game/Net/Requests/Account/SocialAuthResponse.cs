using GaleFront.Game.Net.Gateway;
using GaleFront.Game.Net.State;
using GaleFront.Game.Services.SignIn;
using Newtonsoft.Json.Linq;

namespace GaleFront.Game.Net.Requests.Account;

/// <summary>Signs in by a social login from within the running game, which goes on if that is refused.</summary>
public sealed class SocialAuthResponse(string socialID, Action<JObject>? onAuthenticated, Action<JObject?, ErrorCode>? onRefused)
    : CallbackResponse(onAuthenticated, onRefused)
{
    public override RequestMap Request()
    {
        var ids = SocialManager.Instance;
        return new AuthenticateResponse(UserType.Regular, ids.DeviceID, ids.AndroidID, ids.AppleID, socialID, null, null).Request();
    }
}
