/*
 * Shows a special offer and carries its purchase from the confirmation to the collecting effects.
 * Init rebuilds the reward cells when the offer changes, and Reload refreshes the texts, badges
 * and buttons. TryToBuy confirms, Buy checks the funds and sends the request, and
 * OnPurchasedByVirtual reports it and waits for any open chest window before ItemBought. These
 * later steps get the offer as an argument, because SaleData may have changed by then.
 */
using System.Globalization;
using GaleFront.Game.Core.Formatting;
using GaleFront.Game.Data.Cards;
using GaleFront.Game.Data.Store;
using GaleFront.Game.Net.Gateway;
using GaleFront.Game.Net.Requests.Purchases;
using GaleFront.Game.Services.Analytics;
using GaleFront.Game.UI.Progress.Chests.Opening;
using GaleFront.Game.UI.Shell;
using GaleFront.Game.UI.Store.Tabs;

namespace GaleFront.Game.UI.Store.SpecialOffers;

/// <summary>The card of one special offer.</summary>
public sealed partial class SpecialOfferItem : StoreItemBase
{
    /// <summary>With more than this many, rewards and bonuses get a row each.</summary>
    private const int CellsInRow = 4;
    private const float SecondsBetweenFlights = 0.6f;

    /// <summary>
    /// Owns the cells now shown; LayOutRewards removes them before it adds others.
    /// </summary>
    private readonly List<OfferObjectExtended> offersList = [];

    public StoreSpecialOfferData SaleData { get; private set; } = null!;

    public int BoughtCount => ManagerUtility.User.GetActionItemCount(SaleData._id);

    public int BoughtMaxCount => SaleData.boughtMaxCount;

    /// <summary>
    /// A limit below 1 means no limit. With a limit of 3, the offer is open at 2 purchases and
    /// closed at 3.
    /// </summary>
    public bool mayToBuy => BoughtMaxCount < 1 || BoughtCount < BoughtMaxCount;

    public int ExpireTime => SaleData.end - ManagerUtility.unixTime.GetServerTime();

    /// <summary>
    /// The last valid second is 1; at 0 the offer is already over.
    /// </summary>
    public bool IsTimeOver => ExpireTime < 1;

    /// <summary>What the offer would cost without its bonus; null when there is no such price.</summary>
    public static int? OldPrice(OfferBonusType bonusType, float price, float value) => bonusType switch
    {
        OfferBonusType.Auto or OfferBonusType.Bonus => (int)(price + price * value / 100),
        OfferBonusType.Benefit => (int)(price * value),
        OfferBonusType.Discount when value < 100 => (int)(price * 100 / (100 - value)),
        _ => null,
    };

    public void Init(StoreSpecialOfferData data, Action? gold)
    {
        NotEnoughGold = gold;
        // Cells are rebuilt only for different data, so a refresh with the same offer keeps them.
        // SaleData is set first because the layout reads it.
        if (data != SaleData)
        {
            SaleData = data;
            this.Named($"Offer{data.order}").LayOutRewards();
        }

        expireText.RunTo(data.end);
        Reload();
    }

    public override void Reload()
    {
        offerNameText.Text = TextTranslate.GetTextByPath(SaleData.title);
        actionBottomText.Text = TextTranslate.GetTextByPath(SaleData.description);
        boughtText.Text = BoughtMaxCount >= 1 ? TextTranslate.Format(StoreTexts.BoughtOfLimit, BoughtCount, BoughtMaxCount) : "";
        boughtText.SetActive(boughtText.Text != "");
        offerBackImg.Sprite = Sprites.GetOfferBackSprite(SaleData.back);
        offerFrontImg.Sprite = Sprites.GetOfferBackSprite(SaleData.frontBack);
        ShowBadges();
        // Comes after ShowBadges, which decides whether the old price is active.
        termsHolder.SetActive(boughtText.Node.ActiveSelf || oldPriceText.Node.ActiveSelf);

        // Either a used-up limit or the end of the time closes the offer, which locks the buy
        // button and disables the info button too.
        var open = mayToBuy && !IsTimeOver;
        ShowPrice(SaleData.firstPriceSid, (int)SaleData.firstPriceValue);
        buyBtn.Style = open ? buyBtn.Style : ButtonStyle.Locked;
        buyBtn.Interactable = offerInfoBtn.Interactable = open;
    }

    public void OpenOfferInfo() => MainWindow.Instance?.OpenOfferInfo(SaleData);

    public void TryToBuy()
    {
        // By the time of the answer this card may show another offer.
        var offer = SaleData;
        Confirm(offer, () => Buy(offer));
    }

    protected override void WhenCreated()
    {
        expireText.Format = left => left > TimeSpan.Zero ? DateTimeUtils.GetTimeInMainFormat(left) : TextTranslate.GetTextByPath(StoreTexts.Expired);
        // Reload then finds the time over and locks the card, with no need for a new state from
        // the server.
        expireText.Ended += Reload;
    }

    private static void OnPurchasedByVirtual(StoreSpecialOfferData offer, Vector3 from)
    {
        // Analytics gets the first reward alone, with the price of the whole offer; an empty list
        // sends nothing.
        if (offer.Reward is [var first, ..])
        {
            ManagerUtility.AnalyticsManager.SendInAppPurchaseEvent(
                AnalyticsManager.ItemKey(first.sid), MarketType.SpecialOffer, first.count, (int)MathF.Round(offer.firstPriceValue), AnalyticsManager.ItemKey(offer.firstPriceSid));
        }

        // The request has opened the offer's chests already, if it had any.
        if (ManagerUtility.WindowManager.GetOpenWindow<WindowChestOpen>() is { } chests)
        {
            // The state refresh and the flights wait until the player has closed the chests.
            chests.OnClose += () => ItemBought(offer, from);
        }
        else
        {
            ItemBought(offer, from);
        }
    }

    /// <summary>The new state may take the card away, so the flights are timed by the layer that they cross.</summary>
    private static void ItemBought(StoreSpecialOfferData offer, Vector3 from)
    {
        ManagerUtility.User.GetUserState();
        var flights = CollectResourceEffectController.Instance;
        // Delays follow the index: 0, 0.6 and 1.2 seconds. A chest gets no flight but keeps its
        // slot, so a card, a chest and a material fly at 0 and 1.2.
        foreach (var (index, reward) in offer.Reward.Index())
        {
            if (DataUtility.Storage.GetObjectBySid(reward.sid) is DataCard or DataMaterial)
            {
                flights?.After(SecondsBetweenFlights * index, () => flights.PlayEffect(reward.sid, reward.count, from));
            }
        }
    }

    private void Buy(StoreSpecialOfferData offer)
    {
        if (CanPay(offer.firstPriceSid, offer.firstPriceValue))
        {
            // Blocks a second tap while the request is under way; on failure, Reload enables the
            // buttons again if the offer is still open.
            buyBtn.Interactable = offerInfoBtn.Interactable = false;
            // Taken before sending, since the card may be gone when the answer comes and the
            // flights still need a start.
            var from = offersContent.Parent!.TransformPoint(new Vector3(0, 100, 0));
            ServerBridge.SendRequest(new BuyStoreSpecialOfferResponce(offer, _ => OnPurchasedByVirtual(offer, from)) { OnFailed = Reload });
        }
    }

    private void ShowBadges()
    {
        gradientBack.Color = Sprites.GetOfferVisualItem(SaleData.popupType)?.gradientColor ?? Theme.Edge;

        var mode = Sprites.GetOfferShowType(SaleData.showType);
        offerShowTypeHolder.SetActive(mode is not null);
        offerShowTypeImage.Sprite = mode?.sprite;
        offerShowTypeText.Text = mode is null ? "" : TextTranslate.GetTextByPath(mode.localeID);

        var value = SaleData.popupValue;
        // A value of 0 counts as no bonus, which hides both the badge and the old price.
        var bonus = value == 0 ? null : Sprites.GetOfferBonusType(SaleData.bonusType);
        // For a price of 100, Auto or Bonus with 20 gives 120, Benefit with 3 gives 300, and
        // Discount with 20 gives 100 * 100 / 80 = 125. A discount of 100 or more has no old price,
        // which also avoids a division by zero.
        var oldPrice = bonus is null ? null : OldPrice(bonus.type, SaleData.firstPriceValue, value);
        oldPriceText.Text = oldPrice?.ToString(CultureInfo.InvariantCulture) ?? "";
        oldPriceText.SetActive(oldPrice is not null);
        discountHolder.SetActive(bonus is not null);
        if (bonus is not null)
        {
            discountHolder.Require<Image>().Color = bonus.backColor;
            discountText.Text = $"{TextTranslate.GetTextByPath(bonus.localeID)}: {(bonus.type == OfferBonusType.Benefit ? $"x{value}" : $"{value}%")}";
        }
    }

    private void LayOutRewards()
    {
        var offersCount = SaleData.Bonus.Count + SaleData.Reward.Count;
        // One bonus and three rewards share a row; with a fourth reward the total is 5 and they
        // split.
        var split = offersCount > CellsInRow;
        offersContent.SetActive(!split);
        // Matches the single and double views, the two that move their counts below the cells.
        offerCountHolder.SetActive(offersCount <= 2);
        setOfferHolder.SetActive(split);
        bonusOfferHolder.SetActive(split && SaleData.Bonus.Count > 0);

        offersList.ForEach(cell => cell.Remove());
        offersList.Clear();
        // Bonuses are added first, so they lead in a shared row.
        AddCells(SaleData.Bonus, split ? bonusOfferHolder : offersContent, offersCount);
        AddCells(SaleData.Reward, split ? setOfferHolder : offersContent, offersCount);
    }

    private void AddCells(List<RewardData> rewards, RectNode row, int offersCount)
    {
        // Entries past the fourth of either list get no cell, though they still count in
        // offersCount.
        foreach (var reward in rewards.Take(CellsInRow))
        {
            // One cell is 156 wide and two are 148 each; a total of 6 is capped to index 3, which
            // gives 110. The index cannot fall below 0, since a reward in the loop means a count
            // of at least 1.
            var cell = OfferObjectExtended.Build(offerSizes[Math.Min(offersCount, offerSizes.Length) - 1]).Spawn(row);
            offersList.Add(cell);
            // Needs to precede the view, which places the count that Init has filled.
            cell.Init(reward, offerCountHolder);
            Action view = offersCount switch
            {
                1 => cell.InitSingleView,
                2 => cell.InitDoubleView,
                3 => cell.InitTrippleView,
                _ => cell.InitMultipleView,
            };
            view();
        }
    }
}
