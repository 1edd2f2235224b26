/*
 * Sends a signed request and passes on the name found in the reply.
 */
using GaleFront.Game.Net.Gateway;
using Newtonsoft.Json.Linq;

namespace GaleFront.Game.Net.Requests.Account;

/// <summary>Asks for a display name to suggest.</summary>
public sealed class UserGetNameResponse(Action<string> onNewName) : TypicalResponse
{
    public override RequestMap Request() => Signed("user", "getAkaExample");

    public override void OnSuccess(JObject reply)
    {
        base.OnSuccess(reply);
        // Without a name in the reply the callback is not run.
        if (reply.Data("aka").Text() is { } name)
        {
            onNewName(name);
        }
    }
}
