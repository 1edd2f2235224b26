using Newtonsoft.Json.Linq;

namespace GaleFront.Game.Net.Gateway;

/// <summary>One action on the game server: its parameters and what to do with the reply.</summary>
public interface IRequest
{
    RequestMap Request();

    void OnSuccess(JObject reply);

    /// <summary>The reply is null when it could not be read.</summary>
    void OnError(JObject? reply, ErrorCode code);
}
