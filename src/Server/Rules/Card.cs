namespace GaleFront.Server.Rules;

/// <summary>A collectable card.</summary>
public sealed record Card
{
    public required int Sid { get; init; }

    public required Rarity Rarity { get; init; }

    /// <summary>The data's "u_type": infantry, vehicle and so on.</summary>
    public required int Class { get; init; }

    public bool IsHero => Class == ClassSids.Hero;

    /// <summary>The hero whose own squad this is, if any.</summary>
    public required int? Hero { get; init; }

    /// <summary>The sid that the card has in a battle's hand: a hero is there as its skill.</summary>
    public required int PlayedAs { get; init; }

    /// <summary>What it costs to play.</summary>
    public required int Energy { get; init; }

    public required int StartLevel { get; init; }

    /// <summary>By the level that each one reaches.</summary>
    public required IReadOnlyDictionary<int, Upgrade> Upgrades { get; init; }

    public required string Picture { get; init; }

    internal static Card Read(int sid, IReadOnlyDictionary<int, JsonNode> storage)
    {
        var item = storage[sid];
        var levels = item["levels"].Entries().ToDictionary();
        var playedAs = item["u_type"].Whole() == ClassSids.Hero ? item["skill"].Whole() : sid;
        return new Card
        {
            Sid = sid,
            Rarity = (Rarity)item["rarity"].Whole(),
            Class = item["u_type"].Whole(),
            Hero = item["general"].Whole() is not (0 or Sids.None) and var general ? general : null,
            PlayedAs = playedAs,
            Energy = storage[playedAs]["scores"].Whole(),
            StartLevel = item["startLevel"].Whole(),

            // A hero is upgraded at the prices of its skill card, and earns the experience of its own table.
            Upgrades = storage[playedAs]["levels"].Entries().Where(level => level.Value["obj"] is JsonObject { Count: > 0 }).ToDictionary(
                level => level.Key,
                level => new Upgrade(level.Value["obj"].Counts(), (levels.GetValueOrDefault(level.Key)?["rew"]).Counts().Values.FirstOrDefault())),
            Picture = (string?)item["preview"] ?? "",
        };
    }
}

/// <summary>What a card's level costs, by item sid, and the experience that it earns the player.</summary>
public sealed record Upgrade(IReadOnlyDictionary<int, int> Price, int Experience);

/// <summary>How seldom a card drops.</summary>
public enum Rarity
{
    Normal,
    Rare,
    Epic,
    Legendary,
}
