using GaleFront.Game.Net.Gateway;
using Newtonsoft.Json.Linq;

namespace GaleFront.Game.Net.Requests.Service;

/// <summary>A service action: has the server flush what it has cached of the player.</summary>
public sealed class ClearCashResponse(Action<JObject>? onClearCash, Action<JObject?, ErrorCode>? onClearCashError = null)
    : CallbackResponse(onClearCash, onClearCashError)
{
    public override RequestMap Request() => Signed("save", "flush");
}
