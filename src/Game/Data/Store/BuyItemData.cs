/*
 * Describes a purchase in one flat object, built in one of two ways. The first constructor takes
 * an item and an amount for an in-game purchase; the second copies a catalogue good and, when
 * given a billing product, takes the price, currency and product id from it. DataStore builds its
 * tab lists with the second.
 */
using System.Globalization;
using GaleFront.Platform.Billing;

namespace GaleFront.Game.Data.Store;

/// <summary>One purchase as it is sent to the server: the names and the order of the fields are the wire format.</summary>
public sealed class BuyItemData
{
    public int sid = Constants.EMPTY_OBJECT_SID;
    public bool buyWithRealMoney;
    public int priceSid;
    public string? productId;
    public string? currencyISOCode;
    public float priceValue;
    public string? priceText;
    public string? preview;
    public string? type;
    public int expire;
    public int start;
    public int order;
    public int boughtMaxCount;
    public bool isNew;
    public MarketType market;
    public bool multiPack;
    public Dictionary<int, int> payout;
    public Dictionary<int, int>? pseudoPayout;
    public int bonus;
    public string transactionID = "";
    public StoreType storeType;

    /// <summary>A direct purchase of an item.</summary>
    public BuyItemData(MarketType market, int sidToBuy, int amount)
    {
        this.market = market;
        storeType = StoreType.InGame;
        // sid keeps EMPTY_OBJECT_SID here, and the payout names the item: five of item 12 become {
        // 12: 5 }.
        payout = new() { [sidToBuy] = amount };
        type = DataUtility.Storage.GetObjectBySid(sidToBuy)?.type;
    }

    /// <summary>The purchase of a good; with a product, for real money.</summary>
    public BuyItemData(DataVirtualGoods itemData, Product? product)
    {
        sid = itemData.sid;
        type = itemData.type;
        market = itemData.market;
        buyWithRealMoney = product != null;
        storeType = product != null ? StoreType.NotDefined : StoreType.InGame;
        productId = product?.Id;
        currencyISOCode = product?.IsoCurrencyCode;
        priceSid = itemData.priceSid;
        priceValue = (float)(product?.LocalizedPrice ?? itemData.priceValue);
        // A good priced 50 without a product gives the value 50 and the text "50" in any culture.
        priceText = product?.LocalizedPriceString ?? itemData.priceValue.ToString(CultureInfo.InvariantCulture);
        preview = string.IsNullOrEmpty(itemData.preview) ? null : itemData.preview;
        // The dictionary is shared with the catalogue good, so a change to it here would change
        // the good too.
        payout = itemData.virtualGoods;
        pseudoPayout = itemData.pseudoPayoutData;
        bonus = itemData.bonus;
        expire = itemData.expire;
        start = itemData.start;
        order = itemData.order;
        boughtMaxCount = itemData.boughtMaxCount;
        isNew = itemData.IsNew;
    }
}
