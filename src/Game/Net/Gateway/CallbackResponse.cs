using Newtonsoft.Json.Linq;

namespace GaleFront.Game.Net.Gateway;

/// <summary>A request that leaves its reply to the caller's callbacks, after the shared steps.</summary>
public abstract class CallbackResponse(Action<JObject>? onSuccess = null, Action<JObject?, ErrorCode>? onFailure = null) : TypicalResponse
{
    private Action<JObject>? onSuccess = onSuccess;
    private Action<JObject?, ErrorCode>? onFailure = onFailure;

    public override void OnSuccess(JObject reply)
    {
        base.OnSuccess(reply);
        Once(ref onSuccess)?.Invoke(reply);
    }

    public override void OnError(JObject? reply, ErrorCode code)
    {
        base.OnError(reply, code);
        Once(ref onFailure)?.Invoke(reply, code);
    }
}
