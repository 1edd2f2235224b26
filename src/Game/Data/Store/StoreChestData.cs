/*
 * Holds a chest's store entry; DataStore maps its public fields from JSON and then calls Init,
 * which derives the price with sid keys and its first pair.
 */
using System.Globalization;

namespace GaleFront.Game.Data.Store;

/// <summary>A chest on sale in the store.</summary>
public sealed class StoreChestData
{
    public Dictionary<string, int>? price;
    public string? preview;
    public int chestSid;
    public MarketType market = MarketType.Chest;
    public StoreTabType storeTab = StoreTabType.Chests;

    public int id { get; private set; }
    public StoreType storeType { get; private set; }
    public Dictionary<int, int>? Price { get; private set; }
    public int firstPriceSid { get; private set; }
    public int firstPriceValue { get; private set; }
    public string priceText => firstPriceValue.ToString(CultureInfo.InvariantCulture);

    public void Init(int id)
    {
        this.id = id;
        storeType = StoreType.InGame;
        // A chest without a price keeps Price null, and the pair falls back to 0 and 0, which
        // makes priceText "0".
        Price = price?.WithSidKeys();
        (firstPriceSid, firstPriceValue) = Price?.FirstOrDefault() ?? default;
    }
}
