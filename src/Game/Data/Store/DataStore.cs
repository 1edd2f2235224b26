/*
 * Builds the store's offer lists from one JSON section and answers tab queries over the
 * catalogue's goods. Init reads the offers at once and, if billing isn't ready, subscribes to its
 * initialisation event; IAPManagerInitialized then reads them again from the kept section. Tab
 * queries don't use these lists: they pick the visible goods of a market, wrap them in BuyItemData
 * and leave the sorted result in sortedItems.
 */
using GaleFront.Game.Core.Diagnostics;
using GaleFront.Game.Services.Billing;
using Newtonsoft.Json.Linq;

namespace GaleFront.Game.Data.Store;

/// <summary>What the store sells. Real-money offers join the lists once the billing service has priced them.</summary>
public sealed class DataStore
{
    private JToken? data;

    public Dictionary<StoreTabType, List<StoreItemData>> offers { get; } = [];
    public List<StoreChestData> chestOffers { get; } = [];
    public List<StoreItemData> goldOffers { get; } = [];
    public List<StoreItemData> orenOffers { get; } = [];
    public List<StoreSpecialOfferData> specialOffers { get; } = [];

    /// <summary>The result of the last tab query: new goods first, then by expiry and order.</summary>
    public List<BuyItemData> sortedItems { get; private set; } = [];

    public void Init(JToken section)
    {
        data = section;

        // Billing may never come up, and the offers that don't need it must be on sale all the same.
        ReadOffers();
        if (!ManagerUtility.IAP_Manager.Initialized)
        {
            IAPManager.OnInitializedManager += IAPManagerInitialized;
        }
    }

    public void IAPManagerInitialized()
    {
        // The event is static, so a handler left on it would keep this object alive and reread the
        // offers at a later raise.
        IAPManager.OnInitializedManager -= IAPManagerInitialized;
        ReadOffers();
    }

    public StoreSpecialOfferData? GetSpecialOfferByID(int id)
    {
        var found = specialOffers.Find(offer => offer._id == id);
        if (found == null)
        {
            TWDebug.Log($"<color=red>ERROR</color> Special offer with ID:{id} is not present in the list!");
        }

        return found;
    }

    public List<BuyItemData> GetTabItems(MarketType market) =>
        sortedItems = Sorted(VisibleGoods(market).Select(good => new BuyItemData(good, null)));

    /// <summary>The real-money goods in catalogue order.</summary>
    public List<BuyItemData> GetRealTabItems()
    {
        // Until the billing service has products the tab is empty, and sortedItems with it.
        List<BuyItemData> items = ManagerUtility.IAP_Manager.Products is { } products
            ? [.. VisibleGoods(MarketType.Real).Select(good => new BuyItemData(good, products.FirstOrDefault(product => product.Id == $"{good.sid}")))]
            : [];
        sortedItems = Sorted(items);
        return items;
    }

    private static IEnumerable<DataVirtualGoods> VisibleGoods(MarketType market) =>
        DataUtility.Storage.VirtualGoods.Values.Where(good => good.market == market && good.isVisible);

    /// <summary>
    /// A new good expiring at 500 comes before old ones expiring at 100 and 300.
    /// </summary>
    private static List<BuyItemData> Sorted(IEnumerable<BuyItemData> items) =>
        [.. items.OrderByDescending(item => item.isNew).ThenBy(item => item.expire).ThenBy(item => item.order)];

    private void ReadOffers()
    {
        Fill(goldOffers, "goldOffers", (pack, key) => pack.Init(true, MarketType.Real, StoreTabType.Gold, GameJson.Int(key)));
        offers[StoreTabType.Gold] = goldOffers;
        Fill(orenOffers, "orenOffers", (pack, key) => pack.Init(false, MarketType.Oren, StoreTabType.Oren, GameJson.Int(key)));
        offers[StoreTabType.Oren] = orenOffers;
        Fill(chestOffers, "chestOffers", (chest, key) => chest.Init(GameJson.Int(key)));
        Fill(specialOffers, "specialOffers", (offer, _) => offer.Init());
    }

    private void Fill<T>(List<T> list, string member, Action<T, string> init) where T : new()
    {
        // Clearing first keeps the second reading from doubling the entries, and the offers table
        // keeps pointing at the same list objects.
        list.Clear();
        foreach (var (key, entry) in (data?.Optional(member)).Entries())
        {
            var offer = GameJson.Map<T>(entry);
            init(offer, key);
            // The test has to follow init, which sets the store type and product. Before billing
            // is ready a gold pack has no product and is left out; the second reading adds it if
            // its product is found.
            if (offer is not StoreOffer { CanBeSold: false })
            {
                list.Add(offer);
            }
        }
    }
}
