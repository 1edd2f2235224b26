/*
 * Sends the card ids of one deck as JSON and, on success, sets the player's decks from the reply's
 * "army".
 */
using GaleFront.Game.Net.Gateway;
using Newtonsoft.Json.Linq;

namespace GaleFront.Game.Net.Requests.Cards;

/// <summary>Writes a whole deck.</summary>
public sealed class CardSetDeckResponse(IReadOnlyList<int> sidList, int deck) : DeckResponse("groupToArmy", deck)
{
    public override RequestMap Request() => base.Request().WithJson("sID", sidList);

    protected override void Apply(JObject reply) => User.SetDecks(reply.Data("army"));
}
