/*
 * Completes a catalogue good after its public fields are filled: DataParce turns the string-keyed
 * payout tables into tables by int sid and takes one price from the price table.
 */
using Newtonsoft.Json.Linq;

namespace GaleFront.Game.Data.Store;

/// <summary>A good of the catalogue. The enabled real-money ones are the billing service's products.</summary>
public sealed class DataVirtualGoods : StorageObject
{
    public Dictionary<string, int> payout = [];
    public Dictionary<string, int> pseudoPayout = [];
    public Dictionary<string, int> price = [];
    public int @new;
    public int extra;
    public int bonus;
    public int expire;
    public int start;
    public int order;
    public int boughtMaxCount;

    public Dictionary<int, int> virtualGoods { get; private set; } = [];
    public Dictionary<int, int> pseudoPayoutData { get; private set; } = [];
    public int priceSid { get; private set; }
    public int priceValue { get; private set; }
    public bool IsNew => @new == 1;

    public override void DataParce(JToken item)
    {
        virtualGoods = payout.OnlySidKeys();
        pseudoPayoutData = pseudoPayout.OnlySidKeys();
        if (price.Count > 0)
        {
            // The first entry alone counts: { "3": 50 } gives priceSid 3 and priceValue 50. An
            // empty table leaves both at 0.
            var (key, amount) = price.First();
            (priceSid, priceValue) = (GameJson.Int(key), amount);
        }
    }
}
