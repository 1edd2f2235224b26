/*
 * Sends the new name in a signed request; CallbackResponse gets the reply first, and
 * onSetNameSuccess is called after it.
 */
using GaleFront.Game.Net.Gateway;
using Newtonsoft.Json.Linq;

namespace GaleFront.Game.Net.Requests.Account;

/// <summary>Sets the player's display name; the reply brings the new profile.</summary>
public sealed class UserSetNameResponse(
    string newName,
    Action<JObject>? onUpdateProfileSuccess,
    Action<JObject?, ErrorCode>? onUpdateProfileFailed,
    Action<JObject, ErrorCode>? onSetNameSuccess) : CallbackResponse(onUpdateProfileSuccess, onUpdateProfileFailed)
{
    public override RequestMap Request() => Signed("user", "setNewUserAka").With("aka", newName);

    public override void OnSuccess(JObject reply)
    {
        base.OnSuccess(reply);
        // The error code is fixed here, as this path is only reached on success.
        onSetNameSuccess?.Invoke(reply, ErrorCode.NO_ERROR);
    }
}
