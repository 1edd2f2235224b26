/*
 * Sends the text as given and then marks feedback as sent in the local user info.
 */
using GaleFront.Game.Net.Gateway;
using Newtonsoft.Json.Linq;

namespace GaleFront.Game.Net.Requests.Service;

/// <summary>Sends the feedback that the player typed.</summary>
public sealed class FeedbackResponse(string text) : TypicalResponse
{
    public override RequestMap Request() => Signed("user", "feedbackApp").With("text", text);

    public override void OnSuccess(JObject reply)
    {
        base.OnSuccess(reply);
        // Set on success, so a refused request leaves the flag unchanged.
        User.UserInfoData.feedbackApp = true;
    }
}
