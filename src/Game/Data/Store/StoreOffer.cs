/*
 * Works out an offer's price in one of two ways, and from that whether it can be sold. A derived
 * class calls SetInGamePrice or SetRealPrice after its JSON fields are mapped. Both set storeType,
 * which CanBeSold reads together with product; DataStore drops an offer where it is false.
 */
using System.Globalization;
using GaleFront.Platform.Billing;

namespace GaleFront.Game.Data.Store;

/// <summary>What packs and special offers share: their content, and a price in real money or in an item.</summary>
public abstract class StoreOffer
{
    protected const string ProductKey = "Android";

    /// <summary>"Android" and the billing product's number, or item sids and amounts.</summary>
    public Dictionary<string, int>? price;
    public Dictionary<string, RewardData> reward = [];
    public Dictionary<string, RewardData> bonus = [];

    public Dictionary<int, int>? Price { get; private set; }
    public int firstPriceSid { get; private set; }
    public float firstPriceValue { get; protected set; }
    public string priceText { get; private set; } = "";
    public StoreType storeType { get; set; }
    public MarketType market { get; protected set; } = MarketType.Other;
    public StoreTabType storeTab { get; protected set; }
    public string? productId { get; private set; }
    public string? currencyISOCode { get; private set; }
    public string? transactionID { get; set; }
    public Product? product { get; private set; }

    /// <summary>False for a real-money offer whose product the billing service does not have.</summary>
    public bool CanBeSold => storeType == StoreType.InGame || product != null;

    protected void SetInGamePrice()
    {
        storeType = StoreType.InGame;
        Price = price?.WithSidKeys();
        // { "3": 50 } gives firstPriceSid 3, firstPriceValue 50 and priceText "50"; no price gives
        // 0, 0 and "0".
        var first = Price?.FirstOrDefault() ?? default;
        (firstPriceSid, firstPriceValue) = (first.Key, first.Value);
        priceText = firstPriceValue.ToString("0", CultureInfo.InvariantCulture);
    }

    protected void SetRealPrice()
    {
        storeType = StoreType.Google;
        // { "Android": 12 } gives productId "12". A missing price or key throws, so past this
        // point productId is set.
        productId = price?.ContainsKey(ProductKey) == true
            ? price[ProductKey].ToString(CultureInfo.InvariantCulture)
            : throw new InvalidDataException($"A real-money price has no \"{ProductKey}\" product.");

        var billing = ManagerUtility.IAP_Manager;
        if (!billing.Initialized)
        {
            // productId is already set but product stays null, so CanBeSold is false until the
            // offer is built again with billing ready.
            return;
        }

        product = billing.GetProductById(productId);
        if (product == null)
        {
            Log.Error($"No product with id {productId} in store");
            return;
        }

        // The amount itself, firstPriceValue, is left to the caller.
        priceText = product.LocalizedPriceString;
        currencyISOCode = product.IsoCurrencyCode;
    }
}
