namespace GaleFront.Server.Rules;

/// <summary>A stretch of the rating, with what battles and chests bring there.</summary>
public sealed class League
{
    public required int Id { get; init; }

    public required Interval Ratings { get; init; }

    public required Interval RatingWin { get; init; }

    public required Interval RatingLoss { get; init; }

    public required IReadOnlyDictionary<int, int> WinMaterials { get; init; }

    /// <summary>The cards of this league and of all before it.</summary>
    public required IReadOnlyList<Card> Cards { get; init; }

    public required IReadOnlyList<int> Maps { get; init; }

    public required IReadOnlyDictionary<int, ChestTable> Chests { get; init; }

    public required IReadOnlyList<Division> Divisions { get; init; }

    /// <summary>The rating that its players lose when a season ends; a qualifying league takes none, and gives no reward.</summary>
    public required int SeasonDrop { get; init; }

    public required IReadOnlyDictionary<int, int> SeasonReward { get; init; }

    /// <summary>From the lowest rating up.</summary>
    internal static List<League> ReadAll(RuleSource source)
    {
        var winMultiplier = WinRules.Read(source).LeagueMultiplier;
        List<Card> unlocked = [];
        List<League> leagues = [];
        foreach (var (id, record) in source.Game["league"].Entries())
        {
            unlocked = [.. unlocked.Union(record["CardsPool"].Items().Select(sid => source.Cards[sid.Whole()]))];
            leagues.Add(Read(id, record, unlocked, winMultiplier));
        }

        return [.. leagues.OrderBy(league => league.Ratings.Min)];
    }

    private static League Read(int id, JsonNode record, List<Card> cards, float winMultiplier) => new()
    {
        Id = id,
        Ratings = record["RatingBorders"].FromTo(),
        RatingWin = record["RatingWin"].FromTo(),
        RatingLoss = record["RatingLoose"].FromTo(),
        WinMaterials = record["WinMaterials"].Counts().ToDictionary(
            material => material.Key,
            material => (int)MathF.Round(material.Value + winMultiplier * material.Value * (id - 1), MidpointRounding.AwayFromZero)),
        Cards = cards,
        Maps = [.. record["MapsPool"].Items().Select(RuleJson.Whole)],
        Chests = record["Chests"].Entries().Concat(record["EventChests"].Entries()).ToDictionary(chest => chest.Key, chest => ChestTable.Read(chest.Value)),
        Divisions = [.. record["divisions"].Entries().Select(division => Division.Read(division.Value))],
        SeasonDrop = record["FinishRatingDrop"].Whole(),
        SeasonReward = record["FinishReward"].Counts(),
    };
}

/// <summary>A step within a league, and the cards given for reaching it.</summary>
public sealed record Division(int FromRating, Rarity RewardRarity, int RewardCount)
{
    internal static Division Read(JsonNode record)
    {
        var (rarity, count) = record["reward"].Counts().First();
        return new Division(record["min"].Whole(), (Rarity)rarity, count);
    }
}
