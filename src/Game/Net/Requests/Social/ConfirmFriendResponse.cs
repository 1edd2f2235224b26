/*
 * Builds the signed "confirmFriendRequest" call, passing the caller's confirm number on as
 * "confirmation" just as given; the reply goes to whichever callbacks the caller handed to the
 * base class.
 */
using GaleFront.Game.Net.Gateway;
using Newtonsoft.Json.Linq;

namespace GaleFront.Game.Net.Requests.Social;

/// <summary>Answers another player's friend request.</summary>
public sealed class ConfirmFriendResponse(
    string userRequestedID, int confirm, Action<JObject>? onConfirmSuccess, Action<JObject?, ErrorCode>? onConfirmFailed = null)
    : CallbackResponse(onConfirmSuccess, onConfirmFailed)
{
    public override RequestMap Request() =>
        Signed("friends", "confirmFriendRequest").With("userRequestedID", userRequestedID).With("confirmation", confirm);
}
