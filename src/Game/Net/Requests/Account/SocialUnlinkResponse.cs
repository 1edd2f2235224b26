/*
 * Names the login to remove by the social id that SocialManager holds when the request is built,
 * so that id must not be cleared before then.
 */
using GaleFront.Game.Net.Gateway;
using GaleFront.Game.Services.SignIn;
using Newtonsoft.Json.Linq;

namespace GaleFront.Game.Net.Requests.Account;

/// <summary>Takes the social network login off the account.</summary>
public sealed class SocialUnlinkResponse(Action<JObject>? onSocialUnlinked, Action<JObject?, ErrorCode>? onUnlinkRejection)
    : CallbackResponse(onSocialUnlinked, onUnlinkRejection)
{
    public override RequestMap Request()
    {
        var ids = SocialManager.Instance;
        return Signed("user", "unlinkSocial").WithIds(ids.DeviceID, ids.AndroidID, ids.AppleID, ids.SocialID);
    }
}
