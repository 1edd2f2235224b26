using GaleFront.Game.Net.Gateway;

namespace GaleFront.Game.Net.Requests.Cards;

/// <summary>Chooses the deck that the player fights with.</summary>
public sealed class SetDeckResponse(int currentDeck, Action? onSetDeck = null) : CallbackResponse(_ => onSetDeck?.Invoke())
{
    public override RequestMap Request() => Signed("user", "changeCurrentUserDeck").With("deckID", currentDeck);
}
