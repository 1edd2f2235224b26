/*
 * Turns a bot definition into a hand of card levels plus three energy settings. DataParce fills
 * everything through CardsParce, so the getters are of use only after it has run. Bad values are
 * logged and parsing goes on.
 */
using Newtonsoft.Json.Linq;

namespace GaleFront.Game.Data.Bots;

/// <summary>A fixed bot hand with its energy settings.</summary>
public sealed class DataBot : StorageObject
{
    private readonly Dictionary<int, int> _cards = [];
    private List<int> _cardList = [];

    public string? name { get; set; }
    public float energyGainTime { get; private set; }
    public int startEnergy { get; private set; }
    public int maxEnergy { get; private set; }

    public override void DataParce(JToken item) => CardsParce(item);

    public List<int> GetCards() => _cardList;

    /// <summary>
    /// A sid outside the hand gives 0, the same as a card whose count is missing.
    /// </summary>
    public int GetLevelCard(int sid) => _cards.GetValueOrDefault(sid);

    private void CardsParce(JToken item)
    {
        foreach (var card in (item.Optional("squads")?.Optional("header")).Elements().Where(card => card.HasKey("sID")))
        {
            if (card["sID"].IsInt(out var cardSid))
            {
                // The record's count serves as the card's level. When a sid occurs twice, the
                // first level stands.
                _cards.TryAdd(cardSid, ReadInt(card, "count", $"[Bot {sid}] Incorect Card lvl {card["count"]}"));
            }
            else
            {
                Log.Info($"[Bot {sid}] Incorect Card sid {card["sID"]}");
            }
        }

        // IsFloat must run first, since it assigns fillTime for the code below; a missing key is
        // passed over without a log line.
        if (!item["filltime"].IsFloat(out var fillTime) && item.HasKey("filltime"))
        {
            Log.Info($"Wrong energy gain time in bot {sid}");
        }

        energyGainTime = fillTime;
        startEnergy = ReadInt(item, "startScores", $"Wrong start energy in bot {sid}");
        maxEnergy = ReadInt(item, "maxscores", $"Wrong max energy in bot {sid}");
        _cardList = [.. _cards.Keys];
    }

    private static int ReadInt(JToken record, string key, string complaint) => record[key]?.IntOrReport(Log.Info, complaint) ?? 0;
}
