using GaleFront.Game.Net.Gateway;
using Newtonsoft.Json.Linq;

namespace GaleFront.Game.Net.Requests.Social;

/// <summary>Adds the player's social network friends as friends in the game.</summary>
public sealed class AddFBFriendsResponse(
    IEnumerable<FBFriendData> friends, Action<JObject>? onAddFriendsSuccess, Action<JObject?, ErrorCode>? onAddFriendsFailed = null)
    : CallbackResponse(onAddFriendsSuccess, onAddFriendsFailed)
{
    public override RequestMap Request() => Signed("friends", "addFriendsBySocial").WithJson("userSocials", friends.Select(friend => friend.id));
}
