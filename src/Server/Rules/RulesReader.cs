/*
 * Turns the parsed game data and the house rules into one GameRules for a given moment. Read
 * indexes the item definitions by sid first, builds the cards from them, and then the leagues,
 * which look their cards up by sid, so that order must stay. Nothing is kept between calls. The
 * helpers at the end take missing values as 0 or empty, while malformed numbers and failed lookups
 * throw and so end the whole read.
 */
using System.Globalization;

namespace GaleFront.Server.Rules;

/// <summary>Reads the rules out of game.json as a client reads that file, so that both come to the same prices.</summary>
internal static class RulesReader
{
    private const int HeroClass = 21;

    public static GameRules Read(JsonNode game, HouseRules house, DateTimeOffset now)
    {
        var storage = Entries(game["storage"]).ToDictionary();
        // The option is text that itself holds JSON, hence the second parse. Without it the
        // multiplier and the daily limit both come out as 0.
        var winRewards = JsonNode.Parse((string?)game["options"]?["PVP_Daily_Rewards"] ?? "{}")!;
        var records = Entries(game["league"]).ToList();

        // Leagues may list the same sid, and ToDictionary throws on a repeated key, so repeats go
        // first.
        var cards = records
            .SelectMany(league => Items(league.Value["CardsPool"]).Select(Whole))
            .Distinct()
            .ToDictionary(sid => sid, sid => ReadCard(sid, storage));

        List<Card> unlocked = [];
        List<League> leagues = [];
        foreach (var (id, record) in records)
        {
            // Builds a new list each time instead of adding to the old one, because every league
            // keeps the list it was handed. The pools add up in the file's order; sorting by
            // rating comes only afterwards.
            unlocked = [.. unlocked.Union(Items(record["CardsPool"]).Select(sid => cards[Whole(sid)]))];
            leagues.Add(ReadLeague(id, record, unlocked, Real(winRewards["Multiplier"])));
        }

        // Both ends of a season count, so at a second shared by two seasons the one listed later
        // wins. Last throws if no season spans the moment, and a SoldForGold sid without a gold
        // price throws here too, not at the first purchase.
        return new GameRules
        {
            House = house,
            Cards = cards,
            Leagues = [.. leagues.OrderBy(league => league.Ratings.Min)],
            Season = Entries(game["top"])
                .Select(season => new Season(season.Key, Second(season.Value["SeasonStarts"]), Second(season.Value["SeasonEnds"])))
                .Last(season => season.Spans(now)),
            LevelThresholds = Entries(game["levels"]).ToDictionary(level => level.Key, level => Whole(level.Value["experience"])),
            GoldPrices = house.SoldForGold.ToDictionary(sid => sid, sid => Real(Entries(storage[sid]["price"]).ToDictionary()[Sids.Gold])),
            PaidWinsPerDay = Whole(winRewards["DailyLimit"]),
        };
    }

    private static Card ReadCard(int sid, Dictionary<int, JsonNode> storage)
    {
        var item = storage[sid];
        var isHero = Whole(item["u_type"]) == HeroClass;
        var levels = Entries(item["levels"]).ToDictionary();

        // A hero is upgraded at the prices of its skill card, and earns the experience of its own table.
        var priced = isHero ? storage[Whole(item["skill"])] : item;
        // A level whose "obj" is missing or empty has no price and so gives no upgrade. The
        // experience is the first amount in "rew" at the same level of the card's own table, or 0
        // if there is none.
        var upgrades = Entries(priced["levels"]).Where(level => level.Value["obj"] is JsonObject { Count: > 0 }).ToDictionary(
            level => level.Key,
            level => new Upgrade(Counts(level.Value["obj"]), Counts(levels.GetValueOrDefault(level.Key)?["rew"]).Values.FirstOrDefault()));

        // Both 0 (a missing value) and Sids.None mean that the card belongs to no hero.
        int? hero = Whole(item["general"]) is not (0 or Sids.None) and var general ? general : null;
        return new Card(sid, (Rarity)Whole(item["rarity"]), isHero, hero, Whole(item["startLevel"]), upgrades, (string?)item["preview"] ?? "");
    }

    /// <summary>
    /// Win materials grow linearly with the league id: with an amount of 10 and a multiplier of
    /// 0.25, league 1 gives 10 and league 3 gives 10 + 0.25 * 10 * 2 = 15. Halves round away from
    /// zero, so 12.5 becomes 13.
    /// </summary>
    private static League ReadLeague(int id, JsonNode record, List<Card> cards, float winMultiplier) => new()
    {
        Id = id,
        Ratings = FromTo(record["RatingBorders"]),
        RatingWin = FromTo(record["RatingWin"]),
        RatingLoss = FromTo(record["RatingLoose"]),
        WinMaterials = Counts(record["WinMaterials"]).ToDictionary(
            material => material.Key,
            material => (int)MathF.Round(material.Value + winMultiplier * material.Value * (id - 1), MidpointRounding.AwayFromZero)),
        Cards = cards,
        Maps = [.. Items(record["MapsPool"]).Select(Whole)],
        Chests = Entries(record["Chests"]).ToDictionary(chest => chest.Key, chest => ReadChest(chest.Value)),
        Divisions = [.. (record["divisions"]?.AsObject() ?? []).Select(division => ReadDivision(division.Value!))],
    };

    private static Division ReadDivision(JsonNode record)
    {
        // The key is the rarity and the value the count, so "2": 5 means five cards of rarity 2.
        // Only the first pair is read, and an empty reward throws.
        var (rarity, count) = Counts(record["reward"]).First();
        return new Division(Whole(record["min"]), (Rarity)rarity, count);
    }

    private static ChestTable ReadChest(JsonNode record) => new(
        Whole(record["TimeToOpen"]),
        Whole(record["TotalCards"]),
        [.. Items(record["MaterialsDrop"]).Select(row => new MaterialDrop(Whole(row["sid"]), MinMax(row), Real(row["chance"])))],
        [.. Items(record["CardsDrop"]).Select(row => new CardDrop((Rarity)Whole(row["rarity"]), MinMax(row), Real(row["chance"])))],
        Items(record["Duplicates"]).ToDictionary(row => (Rarity)Whole(row["rarity"]), FromTo));

    private static Interval FromTo(JsonNode? pair) => new(Whole(pair?["from"]), Whole(pair?["to"]));

    private static Interval MinMax(JsonNode pair) => new(Whole(pair["min"]), Whole(pair["max"]));

    private static Dictionary<int, int> Counts(JsonNode? table) => Entries(table).ToDictionary(entry => entry.Key, entry => Whole(entry.Value));

    /// <summary>
    /// The keys must be whole numbers, or the parse throws once the sequence is enumerated.
    /// </summary>
    private static IEnumerable<KeyValuePair<int, JsonNode>> Entries(JsonNode? table) =>
        (table?.AsObject() ?? []).Select(entry => KeyValuePair.Create(int.Parse(entry.Key, CultureInfo.InvariantCulture), entry.Value!));

    private static IEnumerable<JsonNode> Items(JsonNode? list) => (list?.AsArray() ?? []).OfType<JsonNode>();

    // The file may give any number as text, and leaves out the ones that are 0.
    private static int Whole(JsonNode? value) => int.Parse(value?.ToString() ?? "0", CultureInfo.InvariantCulture);

    private static long Second(JsonNode? value) => long.Parse(value?.ToString() ?? "0", CultureInfo.InvariantCulture);

    private static float Real(JsonNode? value) => float.Parse(value?.ToString() ?? "0", CultureInfo.InvariantCulture);
}
