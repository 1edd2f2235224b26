namespace GaleFront.Server.Missions;

/// <summary>The missions, how they are dealt and changed, and the two chests that their stars open.</summary>
public sealed class MissionRules
{
    private const int DailyStar = 851;
    private const int ContractStar = 704;

    internal MissionRules(RuleSource source)
    {
        var contracts = source.Option("contractOptions")!;
        var eventChests = source.Game["league"].Entries().First().Value["EventChests"].Entries()
            .SelectMany(chest => chest.Value["openPrice"].Counts().Select(price => new StarChest(chest.Key, price.Key, price.Value)))
            .ToDictionary(chest => chest.Star);

        All = source.Game["daylics"].Entries().ToDictionary(mission => mission.Key, mission => Mission.Read(mission.Key, mission.Value));
        ChangePrice = source.Option("ChangeDaylicPrice").Counts().First();
        FreeDailyChanges = source.Option("dailyQuestOptions")!["changeCount"].Whole();
        FreeContractChanges = contracts["changeCount"].Whole();
        CellLevels = [.. contracts["poolLevels"].Items().Select(RuleJson.Whole)];
        ContractSeconds = contracts["timeComplete"].Whole();
        RestSeconds = contracts["time"].Whole();
        ExtensionPrice = contracts["price"].Counts().First();
        DailyChest = eventChests[DailyStar];
        ContractChest = eventChests[ContractStar];
    }

    public IReadOnlyDictionary<int, Mission> All { get; }

    /// <summary>What a change costs once the day's free ones are used up.</summary>
    public KeyValuePair<int, int> ChangePrice { get; }

    public int FreeDailyChanges { get; }

    public int FreeContractChanges { get; }

    /// <summary>The player level that opens each contract cell, from the lowest up.</summary>
    public IReadOnlyList<int> CellLevels { get; }

    /// <summary>How long a contract runs from its start or its extension.</summary>
    public int ContractSeconds { get; }

    /// <summary>How long a cell stays empty after its contract.</summary>
    public int RestSeconds { get; }

    public KeyValuePair<int, int> ExtensionPrice { get; }

    public StarChest DailyChest { get; }

    /// <summary>Challenges fill it too.</summary>
    public StarChest ContractChest { get; }
}

/// <summary>A chest that opens for so many stars of one kind.</summary>
public sealed record StarChest(int Sid, int Star, int Price);
