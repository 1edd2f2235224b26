namespace GaleFront.Server.Store;

/// <summary>What the store sells and gives. Goods are listed by the id under which the client orders them.</summary>
public sealed class StoreRules
{
    public required IReadOnlyDictionary<int, Goods> GoldPacks { get; init; }

    public required IReadOnlyDictionary<int, Goods> OrenPacks { get; init; }

    public required IReadOnlyDictionary<int, ChestOffer> Chests { get; init; }

    /// <summary>Those of this season and of the next.</summary>
    public required IReadOnlyDictionary<int, SpecialOffer> SpecialOffers { get; init; }

    /// <summary>The login reward of each day.</summary>
    public required IReadOnlyList<IReadOnlyDictionary<int, int>> Calendar { get; init; }

    public required int FreeChestsPerDay { get; init; }

    public required DailyRules Daily { get; init; }

    internal static StoreRules Read(RuleSource source)
    {
        return new StoreRules
        {
            GoldPacks = Section("goldOffers", pack => new Goods(new Dictionary<int, int>(), Rewards(pack))),
            OrenPacks = Section("orenOffers", ReadGoods),
            Chests = Section("chestOffers", chest => new ChestOffer(chest["price"].Counts(), chest["chestSid"].Whole())),
            SpecialOffers = Section("specialOffers", offer =>
                new SpecialOffer(ReadGoods(offer), offer["start"].Second(), offer["end"].Second(), offer["boughtMaxCount"].Whole(), offer["order"].Whole())),
            Calendar = [.. source.Game["daylibonus"].Items().Select(day => day["bonus"].Counts())],
            FreeChestsPerDay = source.Option("limitOpenFreeCardsbox").Whole(),
            Daily = source.File<DailyRules>("store_daily"),
        };

        Dictionary<int, T> Section<T>(string name, Func<JsonNode, T> read) =>
            (source.Game["store"]?[name]).Entries().ToDictionary(entry => entry.Key, entry => read(entry.Value));
    }

    private static Goods ReadGoods(JsonNode record) => new(record["price"].Counts(), Rewards(record));

    private static KeyValuePair<int, int>[] Rewards(JsonNode record) =>
        [.. record["reward"].Entries().Concat(record["bonus"].Entries()).Select(row => KeyValuePair.Create(row.Value["sid"].Whole(), row.Value["count"].Whole()))];
}

/// <summary>Items for a price, both by sid. What is paid in real money has no price here.</summary>
public sealed record Goods(IReadOnlyDictionary<int, int> Price, IReadOnlyList<KeyValuePair<int, int>> Rewards);

/// <summary>A chest that opens as it is bought.</summary>
public sealed record ChestOffer(IReadOnlyDictionary<int, int> Price, int Sid)
{
    public bool IsFree => Price.Values.Sum() == 0;
}

/// <summary>Goods on sale between two unix seconds, neither included.</summary>
/// <param name="Limit">How often one player may buy it; 0 for any number of times.</param>
public sealed record SpecialOffer(Goods Goods, long Start, long End, int Limit, int Order);
