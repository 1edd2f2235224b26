using GaleFront.Game.Net.Gateway;

namespace GaleFront.Game.Net.Requests.Cards;

/// <summary>Puts one card into a slot of a deck.</summary>
public sealed class CardArmyResponse(int sid, int ind, int deck) : DeckResponse("toArmy", deck)
{
    public override RequestMap Request() => base.Request().With("sID", sid).With("id", ind);
}
