using Newtonsoft.Json;

namespace GaleFront.Game.Services.Analytics;

/// <summary>Counts how often each card is played, for the request that ends the battle.</summary>
public sealed class StatisticsManager : Component
{
    private readonly OrderedDictionary<int, StatisticData> usedCardsInBattle = [];

    public void Init() => ManagerUtility.EventManager.OnCardUse += CardUsed;

    public void CardUsed(CardUseEventData eventData)
    {
        usedCardsInBattle.TryAdd(eventData.cardSid, new StatisticData { cost = eventData.energySpent, target = eventData.cardSid });
        usedCardsInBattle[eventData.cardSid].progress++;
    }

    /// <summary>The plays since the last call as JSON text; empty when there were none.</summary>
    public string GetStatistics()
    {
        var text = usedCardsInBattle.Count == 0 ? "" : JsonConvert.SerializeObject(new Statistics([.. usedCardsInBattle.Values]));
        usedCardsInBattle.Clear();
        return text;
    }

    private sealed record Statistics(StatisticData[] stats);

    // The names and the order of the fields are the wire format.
    private sealed class StatisticData
    {
        public int progress;
        public int cost;
        public string controller = "battlestats";
        public int target;
        public string action = "use";
    }
}
