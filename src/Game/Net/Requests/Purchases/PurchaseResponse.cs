/*
 * Fixes the order of a successful purchase: base step, the subclass's Deliver, the two callbacks
 * given at construction, then the OnBuySuccessful event. Subclasses build their requests from
 * Goods, and those for store orders share Order.
 */
using GaleFront.Game.Data.Store;
using GaleFront.Game.Net.Gateway;
using GaleFront.Game.Services.Analytics;
using Newtonsoft.Json.Linq;

namespace GaleFront.Game.Net.Requests.Purchases;

/// <summary>A purchase: after the shared steps the goods are delivered, then the buyer's callbacks run.</summary>
public abstract class PurchaseResponse<TGoods>(TGoods goods, Action<JObject>? onBuySuccess, Action<JObject, TGoods>? onBuySuccessData)
    : TypicalResponse
{
    public event Action? OnBuySuccessful;

    protected TGoods Goods { get; } = goods;

    public override void OnSuccess(JObject reply)
    {
        base.OnSuccess(reply);
        // Delivery precedes the callbacks so that they find it done; an exception thrown here
        // would keep them from running.
        Deliver(reply);
        onBuySuccess?.Invoke(reply);
        onBuySuccessData?.Invoke(reply, Goods);
        OnBuySuccessful?.Invoke();
    }

    protected static RequestMap Order(StoreType storeType, StoreTabType storeTab, int itemId) =>
        Signed("orders", "buy").With("storeType", (int)storeType).With("storeTab", (int)storeTab).With("storeItemID", itemId);

    /// <summary>
    /// The paid flag sets just the chest's source; the free chest state is updated from the reply
    /// either way.
    /// </summary>
    protected static void DeliverChest(JObject reply, int chestSid, bool paid)
    {
        User.UserInfoData.UpdateFreeChest(reply.Data());
        User.Chests.ParseAndOpenChest(chestSid, paid ? ChestReceiveSource.DonateChest : ChestReceiveSource.FreeChest, reply.Data("sbonus"));
    }

    protected abstract void Deliver(JObject reply);
}
