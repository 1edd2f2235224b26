using GaleFront.Game.Net.Gateway;
using Newtonsoft.Json.Linq;

namespace GaleFront.Game.Net.Requests.Cards;

/// <summary>Chooses the deck that the player fights with.</summary>
public sealed class SetDeckResponse(int currentDeck, Action? onSetDeck = null) : CallbackResponse(_ => onSetDeck?.Invoke())
{
    public override RequestMap Request() => Signed("user", "changeCurrentUserDeck").With("deckID", currentDeck);

    public override void OnSuccess(JObject reply)
    {
        // A state that was written before the choice may have put the old deck back.
        User.SetCurrentDeck(currentDeck, sendRequest: false);
        base.OnSuccess(reply);
    }
}
