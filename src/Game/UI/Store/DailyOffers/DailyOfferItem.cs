/*
 * Shows one offer of the day and sends the request to take it. Init stores the cell and calls
 * Reload, which shows either the lock or the offer with its price and goods. BuyOffer checks the
 * price against Stock, then gives the request a callback that plays the collecting effect.
 */
using GaleFront.Game.Data.Cards;
using GaleFront.Game.Data.Store;
using GaleFront.Game.Net.Gateway;
using GaleFront.Game.Net.Requests.Purchases;
using GaleFront.Game.UI.Store.Tabs;

namespace GaleFront.Game.UI.Store.DailyOffers;

/// <summary>One offer of the day: locked by level, on sale, free or taken.</summary>
public sealed partial class DailyOfferItem : StoreItemBase
{
    public DailyOfferCell offer { get; private set; } = null!;

    public void Init(DailyOfferCell cell, Action? gold)
    {
        offer = cell;
        NotEnoughGold = gold;
        this.Named($"Cell{cell.cellId}").Reload();
    }

    public override void Reload()
    {
        var locked = ManagerUtility.User.UserInfoData.level < offer.level;
        lockedHolder.SetActive(locked);
        mainHolder.SetActive(!locked);
        if (locked)
        {
            lockedText.Text = TextTranslate.Format(TermTexts.OpensAtLevel, offer.level);
            return;
        }

        // Exactly one of these three shows: a taken offer counts as bought whatever its price, and
        // an untaken one is free below a price of 1.
        boughtHolder.SetActive(offer.Taken);
        freeHolder.SetActive(offer is { Taken: false, priceCount: < 1 });
        buyBtn.SetActive(offer is { Taken: false, priceCount: >= 1 });
        ShowPrice(offer.priceSid, offer.priceCount);
        ShowGoods();
    }

    public void BuyOffer()
    {
        if (!Stock.CanTake(offer.priceSid, offer.priceCount))
        {
            NotEnoughGold?.Invoke();
            return;
        }

        // A refusal means that these cells are out of date.
        var (cell, from) = (offer, cardHolder.Node.Position);
        // The locals hold the cell and place of this purchase, so Fly stays right if Init gives
        // the item another cell before the answer.
        ServerBridge.SendRequest(new BuyDailyOfferResponce(cell, Fly) { OnFailed = ManagerUtility.User.CatchUp });

        void Fly() => CollectResourceEffectController.Instance?.PlayEffect(cell.sID, cell.count, from);
    }

    public void OpenCardInfo() => RewardCard.Describe(offer.sID, cardHolder.Node);

    private void ShowGoods()
    {
        // A sid without a DataCard is treated as a material: its number is cast to MaterialType
        // and the rarity text is left empty.
        var cardData = DataUtility.Storage.GetObjectBySid<DataCard>(offer.sID);
        nameText.Text = TextTranslate.GetTitleForSid(offer.sID);
        offerCount.Text = $"x{offer.count}";
        cardHolder.Show(offer.sID, cardData is null ? Sprites.GetMaterialSpriteForCard((MaterialType)offer.sID) : Sprites.GetCardSprite(offer.sID));
        cardRarityImg.Sprite = cardData is null ? Sprites.GetCurrencySprite(offer.sID) : Sprites.GetCardByRarity(cardData.rarity);
        rarityText.Text = cardData is null ? "" : TextTranslate.GetRarityForCard(cardData.rarity);
        rarityText.Color = RewardCard.ColorOf(offer.sID);
        // Copies the rarity colour, so it must come after the line that sets it.
        rays.Color = glow.Color = rarityText.Color.WithAlpha(offer.Taken ? 0 : 0.45f);
        goods.Grey = offer.Taken ? 0.85f : 0;
    }
}
