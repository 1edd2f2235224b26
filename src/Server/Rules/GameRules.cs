namespace GaleFront.Server.Rules;

/// <summary>
/// What the server goes by: the very game data that its clients download, and its own house rules. A feature reads its part into a
/// record of its own.
/// </summary>
public sealed class GameRules(RuleSource source)
{
    public HouseRules House { get; } = source.House;

    public Season Season { get; } = source.Season;

    public NameRules Names { get; } = NameRules.Read(source);

    // Stock and cards

    /// <summary>Every sid that the content defines.</summary>
    public IReadOnlySet<int> Items { get; } = source.Storage.Keys.ToHashSet();

    /// <summary>The cards that a player can own.</summary>
    public IReadOnlyDictionary<int, Card> Cards { get; } = source.Cards;

    /// <summary>The experience at which each player level begins, by level.</summary>
    public IReadOnlyDictionary<int, int> LevelThresholds { get; } =
        source.Game["levels"].Entries().ToDictionary(level => level.Key, level => level.Value["experience"].Whole());

    /// <summary>What one unit costs, for the materials that are sold for gold.</summary>
    public IReadOnlyDictionary<int, float> GoldPrices { get; } =
        source.House.SoldForGold.ToDictionary(sid => sid, sid => source.Storage[sid]["price"].Entries().ToDictionary()[Sids.Gold].Real());

    // Battles

    public WinRules Wins { get; } = WinRules.Read(source);

    // Tutorial

    public TutorialRules Tutorial { get; } = TutorialRules.Read(source);

    // Store

    public StoreRules Store { get; } = StoreRules.Read(source);

    // Missions
    public MissionRules Missions { get; } = new(source);

    // Battle pass
    public PassRules Pass { get; } = PassRules.Read(source);

    // Rating

    /// <summary>From the lowest rating up.</summary>
    public IReadOnlyList<League> Leagues { get; } = League.ReadAll(source);

    public SeasonRules Tops { get; } = SeasonRules.Read(source);

    public int MaxRating => Leagues[^1].Ratings.Max;

    public League LeagueFor(int rating) => Leagues.FirstOrDefault(league => rating <= league.Ratings.Max, Leagues[^1]);

    /// <summary>The first league stands in for one that the data no longer has, as it does on the client.</summary>
    public League LeagueById(int id) => Leagues.FirstOrDefault(league => league.Id == id, Leagues[0]);

    /// <summary>Every league has a table for every chest.</summary>
    public bool IsChest(int sid) => Leagues[0].Chests.ContainsKey(sid);

    public int LevelOf(Player player) => LevelFor(player.Stock.GetValueOrDefault(Sids.Experience));

    public int LevelFor(int experience) => LevelThresholds.Where(level => level.Value <= experience).Select(level => level.Key).DefaultIfEmpty().Max();
}
