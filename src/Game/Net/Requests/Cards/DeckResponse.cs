using GaleFront.Game.Net.Gateway;
using Newtonsoft.Json.Linq;

namespace GaleFront.Game.Net.Requests.Cards;

/// <summary>A change of one deck; the reply's "army" holds the decks as the server now has them.</summary>
public abstract class DeckResponse(string action, int deck) : TypicalResponse
{
    public Action<JObject>? OnUpdateProfile { get; set; }

    public Action? OnRecievedData { get; set; }

    public override RequestMap Request() => new RequestMap("stock", action).With("deck", deck).Signed();

    public override void OnSuccess(JObject reply)
    {
        base.OnSuccess(reply);
        Apply(reply);
        OnUpdateProfile?.Invoke(reply);
        OnRecievedData?.Invoke();
    }

    protected virtual void Apply(JObject reply)
    {
    }
}
