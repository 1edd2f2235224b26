using GaleFront.Game.Net.Gateway;
using Newtonsoft.Json.Linq;

namespace GaleFront.Game.Net.Requests.Account;

/// <summary>Fetches the player's whole state.</summary>
public sealed class UserStateResponse(Action<JObject> onUpdateProfile) : CallbackResponse(onUpdateProfile)
{
    /// <summary>It leaves the screen free, and counts as lost once another request has followed it.</summary>
    public bool IsRepeat { get; init; }

    public override RequestMap Request() => Signed("user", "state");
}
