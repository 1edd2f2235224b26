/*
 * Sends a store order under the offer's _id and opens the chests listed in the reply before the
 * buyer's callbacks run.
 */
using GaleFront.Game.Data.Store;
using GaleFront.Game.Net.Gateway;
using GaleFront.Game.Services.Analytics;
using Newtonsoft.Json.Linq;

namespace GaleFront.Game.Net.Requests.Purchases;

/// <summary>Buys a special offer and shows the chests that it held.</summary>
public sealed class BuyStoreSpecialOfferResponce(
    StoreSpecialOfferData saleData, Action<JObject>? onBuySuccess = null, Action<JObject, StoreSpecialOfferData>? onBuySuccessData = null)
    : PurchaseResponse<StoreSpecialOfferData>(saleData, onBuySuccess, onBuySuccessData)
{
    public override RequestMap Request() =>
        Order(Goods.storeType, Goods.storeTab, Goods._id).With("transactionID", Goods.transactionID).With("priceText", Goods.priceText);

    protected override void Deliver(JObject reply)
    {
        // Needs a SpecialOffer sale and a "chests" block with at least one entry; otherwise
        // nothing is opened and the callbacks still run.
        if (Goods.Type == SaleType.SpecialOffer && reply.Data("result").Member("chests") is { HasValues: true } chests)
        {
            // Real money changes the source passed along, not which chests are opened.
            var source = Goods.realMoney ? ChestReceiveSource.SpecialOfferRealChest : ChestReceiveSource.SpecialOfferChest;
            User.Chests.ParseAndOpenChests(source, chests);
        }
    }
}
