/*
 * Shows one chest offer and sends the request to buy it. Init stores the offer and then calls
 * Reload, which fills in the name, picture, contents and price. The contents come from the
 * player's league rather than from the offer, so the same chest can show different totals in
 * another league. FreeChestItem reuses ShowChest and replaces Reload.
 */
using GaleFront.Game.Core.Sound;
using GaleFront.Game.Data.Store;
using GaleFront.Game.Net.Gateway;
using GaleFront.Game.Net.Requests.Purchases;
using GaleFront.Game.UI.Store.Tabs;
using Newtonsoft.Json.Linq;

namespace GaleFront.Game.UI.Store.ChestOffers;

/// <summary>A chest on sale, with what it holds in the player's league.</summary>
public partial class ChestOfferItem : StoreItemBase
{
    public StoreChestData BuyData { get; private set; } = null!;

    public void Init(StoreChestData data, Action? gold)
    {
        // Set before Reload, which reads the offer at once.
        BuyData = data;
        NotEnoughGold = gold;
        this.Named($"Chest{data.chestSid}").Reload();
    }

    public override void Reload()
    {
        ShowChest();
        ShowPrice(BuyData.firstPriceSid, BuyData.firstPriceValue);
    }

    public void Buy()
    {
        if (CanPay(Constants.GOLDSID, BuyData.firstPriceValue))
        {
            ServerBridge.SendRequest(new BuyStoreChestResponce(BuyData, OnPurchasedByVirtual));
        }
    }

    public void ItemIconClicked() => RewardCard.Describe(BuyData.chestSid, itemIcon.Node);

    protected void ShowChest()
    {
        itemNameText.Text = TextTranslate.GetTitleForSid(BuyData.chestSid);
        itemIcon.Sprite = string.IsNullOrEmpty(BuyData.preview) ? Sprites.GetChestSprite(BuyData.chestSid) : Sprites.GetShopItemSprite(BuyData.preview);
        InitChestContent();
    }

    private static void OnPurchasedByVirtual(JObject reply) => SoundUtils.PlaySfx(SoundNames.Purchase);

    private void InitChestContent()
    {
        // With no league, or no such chest in it, the method logs and leaves the totals as they
        // were.
        if (ManagerUtility.User.League?.GetChestBySid(BuyData.chestSid) is not { } chest)
        {
            Log.Info($"Chest with sid {BuyData.chestSid}is not in league data chest pool");
            return;
        }

        totalCardsCount.Text = $"x{chest.TotalCards}";
        // Only the first material is shown, as a range: a min of 10 and a max of 20 give "10-20".
        // An empty list gives an empty text, which hides the row below.
        totalOrensCount.Text = chest.MaterialsDrop is [var orens, ..] ? $"{orens.min}-{orens.max}" : "";
        orensHolder.SetActive(totalOrensCount.Text != "");
    }
}
