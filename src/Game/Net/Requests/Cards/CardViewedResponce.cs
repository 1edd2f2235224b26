using GaleFront.Game.Net.Gateway;

namespace GaleFront.Game.Net.Requests.Cards;

/// <summary>Marks a card as seen, which takes its "new" badge away.</summary>
public sealed class CardViewedResponce(int sid) : CallbackResponse(_ => User.UpdateViewedCards(sid))
{
    public override RequestMap Request() => Signed("user", "viewCard").With("sID", sid);
}
