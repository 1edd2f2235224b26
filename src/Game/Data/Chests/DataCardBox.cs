/*
 * Describes a chest by its opening time, price and contents, which are read in two steps.
 * DataParce keeps the contents as plain sid and count rows, since a row does not say whether it is
 * a card. ClassifyContents then splits the rows, and until it has run the three drop maps are
 * empty and totalCardsDrop is zero.
 */
using GaleFront.Game.Data.Cards;
using GaleFront.Game.Net.Gateway;
using GaleFront.Game.Net.Requests.Chests;
using Newtonsoft.Json.Linq;

namespace GaleFront.Game.Data.Chests;

/// <summary>A chest that is given or bought. What it holds in play comes from the league's chest table.</summary>
public sealed class DataCardBox : StorageObject
{
    public Dictionary<string, int> price = [];
    public Dictionary<int, int> drop = [];
    public string EventName = "";

    private List<(int Sid, int Count)> listed = [];

    public int TimeToOpen { get; private set; }
    public Dictionary<int, float> pricePair { get; private set; } = [];
    public Dictionary<CardRarity, int> cardsDrop { get; } = [];
    public Dictionary<int, int> cardsDropSid { get; } = [];
    public Dictionary<int, int> materialsDrop { get; } = [];
    public int totalCardsDrop { get; private set; }
    public bool IsOpen => true;

    public override void DataParce(JToken item)
    {
        TimerParce(item);
        pricePair = price.OnlySidKeys().ToDictionary(entry => entry.Key, entry => (float)entry.Value);
        listed = [.. item.Optional("cards").Elements().Select(row => (row.Required("sID").AsInt(), row.Required("max").AsInt()))];
    }

    public void TimerParce(JToken item) => TimeToOpen = item["TimeToOpen"].IntOr(0);

    public bool CheckOpen() => true;

    public void Open(string chestID) => ServerBridge.SendRequest(new CardsBoxOpenResponce(chestID));

    /// <summary>Does nothing: the opening window takes the reward.</summary>
    public void Take()
    {
    }

    /// <summary>
    /// Needs the catalogue filled and sorted, because it looks up each sid. It runs once per chest:
    /// a second run would add the same sids again, and Add throws on a key it already has.
    /// </summary>
    internal void ClassifyContents(DataStorage storage)
    {
        foreach (var (itemSid, count) in listed)
        {
            if (storage.GetObjectBySid(itemSid) is DataCard card)
            {
                // Counts add up per rarity: two cards of one rarity with counts 3 and 5 give 8.
                cardsDrop[card.rarity] = cardsDrop.GetValueOrDefault(card.rarity) + count;
                totalCardsDrop += count;
                cardsDropSid.Add(itemSid, count);
            }
            else
            {
                materialsDrop.Add(itemSid, count);
            }
        }
    }
}
