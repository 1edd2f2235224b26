/*
 * Orders the chest by store type, tab and id, opens it through DeliverChest and fetches the
 * player's state once the buyer's callbacks have run.
 */
using GaleFront.Game.Data.Store;
using GaleFront.Game.Net.Gateway;
using Newtonsoft.Json.Linq;

namespace GaleFront.Game.Net.Requests.Purchases;

/// <summary>Buys a chest of the store, or takes its free one.</summary>
public sealed class BuyStoreChestResponce(
    StoreChestData buyData, Action<JObject>? onBuySuccess = null, Action<JObject, StoreChestData>? onBuySuccessData = null)
    : PurchaseResponse<StoreChestData>(buyData, onBuySuccess, onBuySuccessData)
{
    public override RequestMap Request() => Order(Goods.storeType, Goods.storeTab, Goods.id).With("priceText", Goods.priceText);

    public override void OnSuccess(JObject reply)
    {
        base.OnSuccess(reply);
        User.GetUserState();
    }

    /// <summary>
    /// A first price below 1 counts as free: 0 gives the FreeChest source, 1 gives DonateChest.
    /// </summary>
    protected override void Deliver(JObject reply) => DeliverChest(reply, Goods.chestSid, paid: Goods.firstPriceValue >= 1);
}
