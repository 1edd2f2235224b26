/*
 * Sends the status as its enum number in a signed request, so renumbering OnlineStatusType would
 * change what the server is told; both callbacks may be left out.
 */
using GaleFront.Game.Net.Gateway;
using Newtonsoft.Json.Linq;

namespace GaleFront.Game.Net.Requests.Account;

/// <summary>Reports the player's presence.</summary>
public sealed class ChangeOnlineStatusResponse(
    OnlineStatusType onlineStatus, Action<JObject>? onChangeStatusSuccess = null, Action<JObject?, ErrorCode>? onChangeStatusFailed = null)
    : CallbackResponse(onChangeStatusSuccess, onChangeStatusFailed)
{
    public override RequestMap Request() => Signed("user", "changeOnlineStatus").With("onlineStatus", (int)onlineStatus);
}
