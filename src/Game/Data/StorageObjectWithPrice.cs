/*
 * Turns the raw price table into sid and amount pairs, and looks up the gold price among them.
 */
using Newtonsoft.Json.Linq;

namespace GaleFront.Game.Data;

/// <summary>A definition that can be bought.</summary>
public class StorageObjectWithPrice : StorageObject
{
    public Dictionary<string, float> price = [];

    public List<DataPrice> pricePairs { get; } = [];

    public override void DataParce(JToken item) =>
        pricePairs.AddRange(price.OnlySidKeys().Select(entry => new DataPrice(entry.Key, entry.Value)));

    public DataPrice? GetGoldPricePair() => pricePairs.Find(pair => pair.sid == Constants.GOLDSID);

    /// <summary>
    /// The cast drops the fraction, so 99.9 becomes 99; without a gold price the result is 0.
    /// </summary>
    public int GetGoldPrice() => (int)(GetGoldPricePair()?.value ?? 0);
}
