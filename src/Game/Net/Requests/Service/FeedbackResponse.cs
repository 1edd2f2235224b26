using GaleFront.Game.Net.Gateway;

namespace GaleFront.Game.Net.Requests.Service;

/// <summary>Sends the feedback that the player typed.</summary>
public sealed class FeedbackResponse(string text) : TypicalResponse
{
    public override RequestMap Request() => Signed("user", "feedbackApp").With("text", text);
}
