/*
 * Shows one currency pack and sells it, either for game currency or through the billing service.
 * Init stores the data and calls Reload, which fills the labels and picks the button. Buy branches
 * on the market: a virtual purchase is confirmed and sent to the server, while a real one waits
 * for a billing event and then sends the receipt. Both ways end in ItemBought, which plays the
 * collecting effect.
 */
using GaleFront.Game.Core.Formatting;
using GaleFront.Game.Data.Store;
using GaleFront.Game.Net.Gateway;
using GaleFront.Game.Net.Requests.Purchases;
using GaleFront.Game.Services.Analytics;
using GaleFront.Game.Services.Billing;
using GaleFront.Game.UI.Store.Tabs;
using GaleFront.Platform.Billing;
using Newtonsoft.Json.Linq;

namespace GaleFront.Game.UI.Store.Packs;

/// <summary>A pack of gold for real money, or of orens for gold.</summary>
public sealed partial class MaterialItem : StoreItemBase
{
    public StoreItemData BuyData { get; private set; } = null!;

    private static IAPManager Billing => ManagerUtility.IAP_Manager;

    private static AnalyticsManager Analytics => ManagerUtility.AnalyticsManager;

    private RewardData Reward => BuyData.firstReward!;

    private string ProductName => $"{BuyData.productId}_{Reward.Preview}";

    private string RewardName => $"{Reward.sid}_{Reward.Preview}";

    public void Init(StoreItemData data, Action? gold)
    {
        BuyData = data;
        NotEnoughGold = gold;
        this.Named($"Pack{data.id}").Reload();
    }

    public override void Reload()
    {
        itemNameText.Text = TextTranslate.GetTitleForSid(Reward.sid);
        itemAmountText.Text = IntegerCut.SeparateThousands(Reward.count);
        // A missing or empty list does not match the pattern, so the old amount is empty and the
        // two lines below hide it together with the bonus pennant.
        itemOldAmountText.Text = BuyData.FakeRewardd is [var former, ..] ? IntegerCut.SeparateThousands(former) : "";
        itemOldAmountText.SetActive(itemOldAmountText.Text != "");
        bonusHolder.SetActive(itemOldAmountText.Text != "");

        var picture = Sprites.GetShopItemSprite(Reward.Preview);
        // ErrorSprite means that the pack has no picture of its own; the plain currency sprite
        // takes its place.
        itemIcon.Sprite = picture == Sprites.ErrorSprite ? Sprites.GetCurrencySprite(Reward.sid) : picture;
        rays.Color = glow.Color = RewardCard.ColorOf(Reward.sid).WithAlpha(0.35f);

        // The button depends on storeType, whereas Buy chooses its route by market.
        var forGold = BuyData.storeType == StoreType.InGame;
        buyBtn.SetActive(forGold);
        buyButtonHard.SetActive(!forGold);
        if (forGold)
        {
            ShowPrice(BuyData.firstPriceSid, (int)BuyData.firstPriceValue);
        }
        else
        {
            buyButtonHard.Caption.Text = BuyData.priceText;
        }
    }

    public void ChangeTitleGradient(TextGradient gradient) => itemAmountText.Gradient = itemNameText.Gradient = gradient;

    public void Buy()
    {
        if (BuyData.market != MarketType.Real)
        {
            Confirm(BuyData, () => ServerBridge.SendRequest(new BuyStoreItemResponce(BuyData, OnPurchasedByVirtual)));
            return;
        }

        // The listeners stay even if the menu goes meanwhile: a payment must reach the server.
        Analytics.SendRealPaymentAttemptEvent(BuyData.priceText, ProductName, ManagerUtility.User.UserInfoData.level);
        // Subscribed before the click, so that an outcome raised during the call is not missed.
        // When the call returns false, no outcome is awaited and the handlers come off again.
        Billing.OnProductPurchased += OnPurchasedByReal;
        Billing.OnProductPurchaseFailed += OnPurchaseByRealFail;
        if (!Billing.PurchaseButtonClick(BuyData.productId!))
        {
            StopListeningToBilling();
        }
    }

    private void OnPurchasedByReal(StoreType storeType, string transactionID)
    {
        // Comes first because Billing is shared and its event names no product: a pack still
        // subscribed would take the next purchase for its own.
        StopListeningToBilling();
        // The request below is built from BuyData, so the store and transaction must be written
        // into it beforehand.
        BuyData.storeType = storeType;
        BuyData.transactionID = transactionID;
        // Keyed by the transaction, so each receipt has its own entry name in the Outbox.
        Outbox.Send($"receipt {transactionID}", new BuyStoreItemResponce(BuyData, _ => ItemBought()));
        Analytics.SendRealPaymentEvent(transactionID, BuyData.firstPriceValue, RewardName, BuyData.currencyISOCode!, BuyData.productId!);
        ManagerUtility.User.SetFirstRealMoneyPurchase(true);
    }

    private void OnPurchaseByRealFail(Product product, PurchaseFailureReason reason)
    {
        StopListeningToBilling();
        Analytics.SendRealPaymentFailEvent(BuyData.priceText, ProductName, ManagerUtility.User.UserInfoData.level, reason);
    }

    private void OnPurchasedByVirtual(JObject reply)
    {
        // Analytics gets a whole number: 4.6 is reported as 5.
        var price = (int)MathF.Round(BuyData.firstPriceValue);
        Analytics.SendInAppPurchaseEvent(RewardName, BuyData.market, Reward.count, price, AnalyticsManager.ItemKey(BuyData.firstPriceSid));
        ItemBought();
    }

    private void StopListeningToBilling()
    {
        Billing.OnProductPurchased -= OnPurchasedByReal;
        Billing.OnProductPurchaseFailed -= OnPurchaseByRealFail;
    }

    private void ItemBought()
    {
        // Only the effect depends on the pack being on screen; the purchase is complete by now.
        if (IsActiveAndEnabled)
        {
            CollectResourceEffectController.Instance?.PlayEffect(Reward.sid, Reward.count, itemIcon.Node.Position);
        }
    }
}
