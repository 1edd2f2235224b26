/*
 * Builds the signed "deleteUserFromFriends" call, which sends the given id as "friendUID", and
 * leaves both outcomes to the callbacks handed to the base class.
 */
using GaleFront.Game.Net.Gateway;
using Newtonsoft.Json.Linq;

namespace GaleFront.Game.Net.Requests.Social;

/// <summary>Ends a friendship.</summary>
public sealed class DeleteFriendResponse(
    string uID, Action<JObject>? onDeleteFriendsSuccess, Action<JObject?, ErrorCode>? onDeleteFriendsFailed = null)
    : CallbackResponse(onDeleteFriendsSuccess, onDeleteFriendsFailed)
{
    public override RequestMap Request() => Signed("friends", "deleteUserFromFriends").With("friendUID", uID);
}
