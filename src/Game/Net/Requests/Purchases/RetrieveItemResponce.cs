using GaleFront.Game.Net.Gateway;

namespace GaleFront.Game.Net.Requests.Purchases;

/// <summary>Buys a number of one item at its list price.</summary>
public sealed class RetrieveItemResponce(int sid, int count) : TypicalResponse
{
    public override RequestMap Request() => Signed("stock", "buy").With("sID", sid).With("count", count);
}
