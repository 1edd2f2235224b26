/*
 * Sends the device's ids from SocialManager, read when the request is built, together with the
 * social id passed in by the caller rather than the one SocialManager holds.
 */
using GaleFront.Game.Net.Gateway;
using GaleFront.Game.Services.SignIn;
using Newtonsoft.Json.Linq;

namespace GaleFront.Game.Net.Requests.Account;

/// <summary>Links a social network login to the account.</summary>
public sealed class SocialLinkResponse(string socialID, Action<JObject>? onSocialLinked, Action<JObject?, ErrorCode>? onLinkRejection)
    : CallbackResponse(onSocialLinked, onLinkRejection)
{
    public override RequestMap Request()
    {
        var ids = SocialManager.Instance;
        return Signed("user", "linkSocial").WithIds(ids.DeviceID, ids.AndroidID, ids.AppleID, socialID);
    }
}
