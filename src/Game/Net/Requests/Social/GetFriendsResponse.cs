/*
 * Builds the signed "getUserFriends" call, which adds no parameters of its own, and leaves the
 * unparsed reply to the callbacks given to the base class.
 */
using GaleFront.Game.Net.Gateway;
using Newtonsoft.Json.Linq;

namespace GaleFront.Game.Net.Requests.Social;

/// <summary>Lists the player's friends and friend requests.</summary>
public sealed class GetFriendsResponse(Action<JObject>? onGetFriendsSuccess, Action<JObject?, ErrorCode>? onGetFriendsFailed = null)
    : CallbackResponse(onGetFriendsSuccess, onGetFriendsFailed)
{
    public override RequestMap Request() => Signed("friends", "getUserFriends");
}
