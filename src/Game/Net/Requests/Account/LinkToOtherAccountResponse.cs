using GaleFront.Game.Net.Gateway;
using GaleFront.Game.Services.SignIn;
using Newtonsoft.Json.Linq;

namespace GaleFront.Game.Net.Requests.Account;

/// <summary>Binds this device to the account that the player chose; the reply brings that account's user id and token.</summary>
/// <param name="socialID">Proves that the account is the player's; without it, the present login does.</param>
public sealed class LinkToOtherAccountResponse(
    string userID, Action<JObject>? onLinked, Action<JObject?, ErrorCode>? onLinkRejection = null, string? socialID = null)
    : CallbackResponse(onLinked, onLinkRejection)
{
    public override RequestMap Request()
    {
        var ids = SocialManager.Instance;
        return new RequestMap("user", "changeOwner")
            .WithIds(ids.DeviceID, ids.AndroidID, ids.AppleID, socialID ?? ids.SocialID)
            .With(RequestMap.UserIdKey, userID);
    }
}
