namespace GaleFront.Game.Data.Store;

/// <summary>A bundle of rewards that is on sale for a limited time.</summary>
public sealed class StoreSpecialOfferData : StoreOffer
{
    public int _id;
    public int order;
    public int type;
    public string title = "";
    public string description = "";
    public int boughtMaxCount;
    public int popup;
    public int ishow;
    public int popupValue;
    public int billet;
    public int duration;
    public int start;
    public int end;
    public string back = "";
    public string frontBack = "";

    public StoreSpecialOfferData() => market = MarketType.SpecialOffer;

    public List<RewardData> Reward { get; private set; } = [];
    public List<RewardData> Bonus { get; private set; } = [];
    public bool realMoney => price != null && (price.ContainsKey(ProductKey) || price.ContainsKey("IOS"));

    public SaleType Type => (SaleType)type;
    public OfferBonusType bonusType => (OfferBonusType)popup;
    public OfferTopPanelType popupType => (OfferTopPanelType)ishow;
    public SpecialOfferMode showType => (SpecialOfferMode)billet;

    public void Init()
    {
        Reward = [.. reward.Values];
        Bonus = [.. bonus.Values];
        if (!realMoney)
        {
            SetInGamePrice();
        }
        else if (price!.ContainsKey(ProductKey))
        {
            // An offer made for iOS alone gets no product, and so is not sold here.
            SetRealPrice();
        }
    }
}
