/*
 * Sends a store order with its transaction id and price text. Delivery consists of reporting the
 * accrual, after which the base class runs the buyer's callbacks.
 */
using GaleFront.Game.Data.Store;
using GaleFront.Game.Net.Gateway;
using GaleFront.Game.Services.Analytics;
using Newtonsoft.Json.Linq;

namespace GaleFront.Game.Net.Requests.Purchases;

/// <summary>Buys a pack of gold or orens.</summary>
public sealed class BuyStoreItemResponce(
    StoreItemData buyData, Action<JObject>? onBuySuccess = null, Action<JObject, StoreItemData>? onBuySuccessData = null)
    : PurchaseResponse<StoreItemData>(buyData, onBuySuccess, onBuySuccessData)
{
    public override RequestMap Request() =>
        Order(Goods.storeType, Goods.storeTab, Goods.id).With("transactionID", Goods.transactionID).With("priceText", Goods.priceText);

    protected override void Deliver(JObject reply) => ReportAccrual(reply, CurrencySourceType.StoreBuy);
}
