/*
 * Sends the goods whole as "buyData" and follows the shared purchase steps, so the chest is opened
 * before the buyer's callbacks run; the player's state is fetched after them.
 */
using GaleFront.Game.Data.Store;
using GaleFront.Game.Net.Gateway;
using GaleFront.Game.Net.Requests.Purchases;
using GaleFront.Game.Services.Analytics;
using Newtonsoft.Json.Linq;

namespace GaleFront.Game.Net.Requests.Chests;

/// <summary>Takes the star chest of contracts and challenges.</summary>
public sealed class GetQuestChestResponce(
    BuyItemData buyData, Action<JObject>? onBuySuccess = null, Action<JObject, BuyItemData>? onBuySuccessData = null)
    : PurchaseResponse<BuyItemData>(buyData, onBuySuccess, onBuySuccessData)
{
    public override RequestMap Request() => Signed("Cardsbox", "buy").WithJson("buyData", Goods);

    public override void OnSuccess(JObject reply)
    {
        base.OnSuccess(reply);
        User.GetUserState();
    }

    /// <summary>
    /// The payout must hold at least one entry, because its first key is the chest's sid.
    /// </summary>
    protected override void Deliver(JObject reply) =>
        User.Chests.ParseAndOpenChest(Goods.payout.Keys.First(), ChestReceiveSource.QuestChest, reply.Data("sbonus"));
}
