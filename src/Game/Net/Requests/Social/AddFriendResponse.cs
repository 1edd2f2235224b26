using GaleFront.Game.Net.Gateway;
using Newtonsoft.Json.Linq;

namespace GaleFront.Game.Net.Requests.Social;

/// <summary>Sends a friend request to the player with that user id.</summary>
public sealed class AddFriendResponse(string friendUID, Action<JObject>? onSuccess, Action<JObject?, ErrorCode>? onFailed)
    : CallbackResponse(onSuccess, onFailed)
{
    public override RequestMap Request() => Signed("friends", "addFriendByUID").With("friendUID", friendUID);
}
