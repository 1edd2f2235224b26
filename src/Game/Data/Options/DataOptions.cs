/*
 * Keeps the game's options as texts by key and serves typed values and prices from them. Init
 * first copies the whole section into options, then fills the hints, the price brackets and the
 * properties, mostly by way of GetJsonFromOption and GetOptionIntValueByKey. Energy settings are
 * instead parsed again at each request. Some options are required and throw when missing; others
 * are logged or fall back to a default, so check which reader a key uses before changing the data.
 */
using GaleFront.Game.Core.Diagnostics;
using GaleFront.Game.Net.Gateway;
using Newtonsoft.Json.Linq;

namespace GaleFront.Game.Data.Options;

/// <summary>The tunable numbers that belong to no definition. Every option is a text; a structured one holds JSON.</summary>
public sealed class DataOptions
{
    /// <summary>
    /// Used when the energy option, the battle type or its time is missing, or when the time isn't
    /// a number.
    /// </summary>
    private const float DefaultEnergyTime = 2.5f;
    private const int FreeSpeedUpSeconds = 300;
    /// <summary>
    /// Each started block costs one gold: 301 to 600 seconds cost 1, and 601 cost 2.
    /// </summary>
    private const int SecondsPerGold = 600;

    private readonly Dictionary<string, string> options = [];
    private readonly List<string> hints = [];
    /// <summary>
    /// Kept in file order, which must ascend, because PriceInBracket takes the entry before a
    /// bracket as its starting price.
    /// </summary>
    private readonly List<Price> boostPrices = [];
    private readonly Dictionary<int, List<Price>> buyPrices = [];

    /// <summary>The item that pays for a rename.</summary>
    public int ChengeAkaMaterial { get; private set; }
    public int ChengeAkaPrice { get; private set; }
    public int minLength { get; private set; }
    public int maxLength { get; private set; }
    public int topUsersRange { get; private set; }
    public int nearUserRange { get; private set; }
    public int limitOpenFreeCardsbox { get; private set; }
    public int FeedbackMinDescription { get; private set; }
    public int BattleTipCount { get; private set; }
    public int botFightsAfterTutorial { get; private set; }
    public float enemyEnergyGainInFirstFightAfterTutorial { get; private set; }
    public Dictionary<int, int>? ChangeDaylicPrice { get; set; }
    public WinLimitData WinLimitInfo { get; private set; }
    public ContractOptions ContractOptions { get; private set; }
    public DailyOptions DailyOptions { get; private set; }

    public void Init(JToken section)
    {
        foreach (var (key, value) in section.Entries())
        {
            // Nested objects are stored as compact JSON text. A null value throws, and so does a
            // second Init with the same keys, since Add refuses repeats.
            options.Add(key, value.AsText());
        }

        // Both readers look in options, so they must come after the loop.
        ReadHints();
        ReadBrackets();
        ChengeAkaMaterial = GetOptionIntValueByKey("ChengeAkaMaterial");
        ChengeAkaPrice = GetOptionIntValueByKey("ChengeAkaPrice");
        minLength = GetOptionIntValueByKey("minLength");
        maxLength = GetOptionIntValueByKey("maxLength");
        if (GetJsonFromOption("PVP_Daily_Rewards") is { } wins)
        {
            // The three keys must be present and not null. A limit or multiplier that isn't a
            // number becomes 0, and bad reward entries are skipped. Without the option,
            // WinLimitInfo keeps its default.
            WinLimitInfo = new(wins.Required("DailyLimit").IntOr(0), wins.Required("Multiplier").FloatOr(0), wins.Required("BaseReward").OnlyCounts());
        }

        // Stricter than the options above: a missing key, or an entry that isn't a pair of
        // integers, stops the load.
        ChangeDaylicPrice = GameJson.Parse(section.Required("ChangeDaylicPrice").AsText()).AsCounts();
        topUsersRange = section.Required("topUsersRange").AsInt();
        nearUserRange = section.Required("nearUserRange").AsInt();
        limitOpenFreeCardsbox = GetOptionIntValueByKey("limitOpenFreeCardsbox");
        FeedbackMinDescription = GetOptionIntValueByKey("FeedbackMinDescription");
        // The Russian message says that the game options lack the number of battle hints. Loading
        // goes on with 1.
        if (!section.HasKey("numberOfHint"))
        {
            Log.Error("Нету поля кол-во подсказок для боя в опциях игры");
        }

        BattleTipCount = section["numberOfHint"]?.AsInt() ?? 1;
        botFightsAfterTutorial = section["botFightsAfterTutorial"]?.AsInt() ?? 0;
        enemyEnergyGainInFirstFightAfterTutorial = GameJson.Float(options.GetValueOrDefault("enemyEnergyGainInFirstFightAfterTutorial", "0"));
        if (GetJsonFromOption("contractOptions") is { } contracts)
        {
            // Map fills a field only from a key of the same name, so "price" has to be read
            // separately into _price.
            ContractOptions = GameJson.Map<ContractOptions>(contracts) with { _price = JsonDataHelper.DictionaryToDictionaryIntInt(contracts, "price") };
        }

        if (GetJsonFromOption("dailyQuestOptions") is { } daily)
        {
            DailyOptions = GameJson.Map<DailyOptions>(daily) with { _price = JsonDataHelper.DictionaryToDictionaryIntInt(daily, "price") };
        }
    }

    /// <summary>
    /// Strips each slash before parsing, so texts inside the JSON, hints included, lose theirs too.
    /// An absent option gives null, which Entries and Elements treat as empty; malformed JSON
    /// throws.
    /// </summary>
    public JToken? GetJsonFromOption(string key) => options.TryGetValue(key, out var text) ? GameJson.Parse(text.Replace("/", "")) : null;

    /// <summary>
    /// Returns 0 for a missing or unreadable option, so a caller can't tell that from a real 0;
    /// only the log can.
    /// </summary>
    public int GetOptionIntValueByKey(string key)
    {
        if (!GameJson.TryInt(options.GetValueOrDefault(key), out var value))
        {
            TWDebug.LogFormat(options.ContainsKey(key) ? "Don`t parsed a key {0}" : "Not contain a key {0}", key);
        }

        return value;
    }

    /// <summary>Seconds per point of energy in a "pvp" or a "standart" battle.</summary>
    public float GetEnergyTime(string type) => EnergyOption(type, "time").FloatOr(DefaultEnergyTime);

    public Dictionary<int, float> GetTimeBoost(string type)
    {
        var boosts = new Dictionary<int, float>();
        foreach (var (key, value) in EnergyOption(type, "boost").Entries())
        {
            // Entries with a key that isn't an integer or a value that isn't a number are skipped.
            if (GameJson.TryInt(key, out var time) && value.IsFloat(out var boost))
            {
                boosts.Add(time, boost);
            }
        }

        return boosts;
    }

    /// <summary>The gold that opens a chest with so many seconds left.</summary>
    public int GetChestSpeedUpPrice(int time) => time <= FreeSpeedUpSeconds ? 0 : (time - 1) / SecondsPerGold + 1;

    public string GetRandomHint() => hints.Count == 0 ? "" : hints[Rng.Range(0, hints.Count)];

    /// <summary>
    /// The lower end of a bracket is inside and the upper end outside. A time in no bracket costs
    /// 0.
    /// </summary>
    public int GetPriceForBoost(int time) =>
        PriceInBracket(boostPrices, boostPrices.FindIndex(bracket => bracket.minTime <= time && time < bracket.maxTime), time);

    /// <summary>
    /// Takes the first bracket whose top exceeds the amount, so the brackets must ascend. A sid
    /// without brackets, or an amount at or past the last top, gives 0.
    /// </summary>
    public int GetPriceForSid(int sid, int amount) =>
        buyPrices.TryGetValue(sid, out var brackets) ? PriceInBracket(brackets, brackets.FindIndex(bracket => amount < bracket.maxTime), amount) : 0;

    public int GetPrice(int time, Dictionary<int, int> materials) =>
        GetPriceForBoost(time) + materials.Sum(material => GetPriceForSid(material.Key, material.Value));

    // The price climbs from the previous bracket's to this one's, so that more never costs less.
    private static int PriceInBracket(List<Price> brackets, int index, int amount)
    {
        // FindIndex gives -1 when no bracket fits.
        if (index < 0)
        {
            return 0;
        }

        var bracket = brackets[index];
        var floor = index > 0 ? brackets[index - 1].price : 0;
        // The cast prevents integer division. With brackets of price 10 for 0 to 60 and price 30
        // for 60 to 120, an amount of 90 gives 30 / 60 = 0.5, so 10 + 0.5 * 20 = 20. Part units
        // round up: 61 costs 11.
        var fraction = (float)(amount - bracket.minTime) / (bracket.maxTime - bracket.minTime);
        return floor + (int)MathF.Ceiling(fraction * (bracket.price - floor));
    }

    /// <summary>
    /// A row must have all three keys, not null, but a value that isn't an integer counts as 0.
    /// </summary>
    private static IEnumerable<Price> Brackets(JToken? list) =>
        list.Elements().Select(row => new Price(row.Required("price").IntOr(0), row.Required("min").IntOr(0), row.Required("max").IntOr(0)));

    /// <summary>
    /// Gives null as soon as the option, the type or the key is missing, which lets the callers use
    /// their defaults.
    /// </summary>
    private JToken? EnergyOption(string type, string key) => GetJsonFromOption("Energy")?.Optional(type)?.Optional(key);

    private void ReadHints() => hints.AddRange(GetJsonFromOption("Hints").Elements().Select(hint => hint.AsText()));

    private void ReadBrackets()
    {
        boostPrices.AddRange(Brackets(GetJsonFromOption("boostSettings")));
        foreach (var (key, list) in GetJsonFromOption("purchaseSettings").Entries())
        {
            // Keys that aren't sids are passed over without a message.
            if (GameJson.TryInt(key, out var sid))
            {
                buyPrices.Add(sid, [.. Brackets(list)]);
            }
        }
    }

    /// <summary>A price bracket: what the top of a range of times or amounts costs.</summary>
    public readonly record struct Price(int price, int minTime, int maxTime);
}
