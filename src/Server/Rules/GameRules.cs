namespace GaleFront.Server.Rules;

/// <summary>What the server goes by: the very game data that its clients download, and its own house rules.</summary>
public sealed class GameRules
{
    public required HouseRules House { get; init; }

    /// <summary>The cards that a player can own.</summary>
    public required IReadOnlyDictionary<int, Card> Cards { get; init; }

    /// <summary>From the lowest rating up.</summary>
    public required IReadOnlyList<League> Leagues { get; init; }

    public required Season Season { get; init; }

    /// <summary>The experience at which each player level begins, by level.</summary>
    public required IReadOnlyDictionary<int, int> LevelThresholds { get; init; }

    /// <summary>What one unit costs, for the materials that are sold for gold.</summary>
    public required IReadOnlyDictionary<int, float> GoldPrices { get; init; }

    public required int PaidWinsPerDay { get; init; }

    public int MaxRating => Leagues[^1].Ratings.Max;

    public League LeagueFor(int rating) => Leagues.FirstOrDefault(league => rating <= league.Ratings.Max, Leagues[^1]);

    /// <summary>The first league stands in for one that the data no longer has, as it does on the client.</summary>
    public League LeagueById(int id) => Leagues.FirstOrDefault(league => league.Id == id, Leagues[0]);

    public int LevelFor(int experience) => LevelThresholds.Where(level => level.Value <= experience).Select(level => level.Key).DefaultIfEmpty().Max();
}
