/*
 * Names the pack by its sid and fixes the count at 1.
 */
using GaleFront.Game.Net.Gateway;

namespace GaleFront.Game.Net.Requests.Purchases;

/// <summary>Opens one energy pack.</summary>
public sealed class EnergyPackResponce(int sid) : TypicalResponse
{
    public override RequestMap Request() => Signed("stock", "pack").With("count", 1).With("sID", sid);
}
