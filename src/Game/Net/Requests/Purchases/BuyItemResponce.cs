/*
 * Routes the purchase to a controller chosen by the goods' market and sends the goods whole as
 * "buyData".
 */
using GaleFront.Game.Data.Store;
using GaleFront.Game.Net.Gateway;
using Newtonsoft.Json.Linq;

namespace GaleFront.Game.Net.Requests.Purchases;

/// <summary>The generic purchase, by which gold becomes orens and the battle pass and its points are bought.</summary>
public sealed class BuyItemResponce(
    BuyItemData buyData, Action<JObject>? onBuySuccess = null, Action<JObject, BuyItemData>? onBuySuccessData = null)
    : PurchaseResponse<BuyItemData>(buyData, onBuySuccess, onBuySuccessData)
{
    /// <summary>
    /// A market without a case of its own goes to "stock".
    /// </summary>
    private string Controller => Goods.market switch
    {
        MarketType.SpecialOffer => "actions",
        MarketType.Chest => "Cardsbox",
        MarketType.Real => "orders",
        _ => "stock",
    };

    public override RequestMap Request() => Signed(Controller, "buy").WithJson("buyData", Goods);

    protected override void Deliver(JObject reply)
    {
        // Other markets have no delivery step here. For a chest the payout's first key is its sid,
        // and a priceValue of 0 counts as free.
        if (Goods.market == MarketType.Chest)
        {
            DeliverChest(reply, Goods.payout.Keys.First(), paid: Goods.priceValue > 0);
        }
    }
}
