/*
 * Holds a league record in typed form for DataLeague. Read works in two passes: the serializer
 * fills the public fields, ignoring the case of keys, and then the properties, which it skips, are
 * read by hand from keys of exact case. The tables are keyed by sid, and a key that isn't an
 * integer stops the load.
 */
using GaleFront.Game.Data.Cards;
using Newtonsoft.Json.Linq;

namespace GaleFront.Game.Data.Leagues;

/// <summary>A league record as it stands in the game data.</summary>
public sealed class LeagueDataContainer
{
    public string title = "";
    public string description = "";
    public string view = "";
    public string type = "";
    public string uniq = "";
    public int allowableLevelCard;
    /// <summary>
    /// DataRating sorts the leagues by the lower end, and an absent key leaves 0 to 0.
    /// </summary>
    public FromTo<int> RatingBorders;
    public FromTo<int> RatingWin;
    public FromTo<int> RatingLoose;
    public int LeagueDropOffset;
    public int FinishRatingDrop;
    public List<int> CardsPool = [];
    public List<int> MapsPool = [];
    public int WinMaterialsLimit;
    public int BattlePassRepeatable;
    public int ClanCardDonateLimit;

    public Dictionary<int, int> BattlePassPriceList { get; private set; } = [];
    public Dictionary<int, int> WinMaterialsList { get; private set; } = [];
    public Dictionary<int, int> FinishRewardList { get; private set; } = [];
    public Dictionary<int, LeagueChestData> ChestsData { get; private set; } = [];
    public Dictionary<int, LeagueEventChestData> EventChestsData { get; private set; } = [];
    public List<BattlePassData> BattlePassStepsData { get; private set; } = [];
    public List<RarityCount> ClanCardDonateData { get; private set; } = [];
    public List<RarityCount> ClanCardRequestsData { get; private set; } = [];

    internal static LeagueDataContainer Read(JToken record)
    {
        var data = GameJson.MapIgnoringCase<LeagueDataContainer>(record);
        data.BattlePassPriceList = record.Optional("BattlePassPrice").AsCounts();
        data.WinMaterialsList = record.Optional("WinMaterials").AsCounts();
        // Needs type, so it must follow the mapping above. Other leagues get an empty list even if
        // their record has a finish reward.
        data.FinishRewardList = data.type == DataLeague.Rating_League ? record.Optional("FinishReward").AsCounts() : [];
        data.ChestsData = ReadChests<LeagueChestData>(record.Optional("Chests"));
        data.EventChestsData = ReadChests<LeagueEventChestData>(record.Optional("EventChests"));
        data.BattlePassStepsData = [.. record.Optional("BattlePassSteps").Elements().Select(ReadStep)];
        data.ClanCardDonateData = ReadColumns(record.Optional("ClanCardDonate"));
        data.ClanCardRequestsData = ReadColumns(record.Optional("ClanCardRequests"));
        return data;
    }

    /// <summary>
    /// The sid comes from the table's key and isn't copied to ChestSid, which is filled only from
    /// the chest's own record. Two keys for one sid, such as "7" and "07", throw.
    /// </summary>
    private static Dictionary<int, T> ReadChests<T>(JToken? table) where T : new() =>
        table.Entries().ToDictionary(chest => GameJson.Int(chest.Key), chest => GameJson.MapIgnoringCase<T>(chest.Value));

    /// <summary>
    /// An absent or null rating counts as 0, but one that isn't an integer throws.
    /// </summary>
    private static BattlePassData ReadStep(JToken step) =>
        new(step.Optional("Rating")?.AsInt() ?? 0, step.Optional("RegularReward").AsCounts(), step.Optional("PremiumReward").AsCounts());

    /// <summary>
    /// Joins two parallel columns by row: {"rarity": [1, 2], "count": [10, 20]} gives (1, 10) and
    /// (2, 20). A count column that is too short throws, and surplus counts are ignored. Without
    /// columns there are no rows, so the lambda never meets a null.
    /// </summary>
    private static List<RarityCount> ReadColumns(JToken? columns) =>
    [
        .. (columns?.Optional("rarity")).Elements()
            .Select((rarity, row) => new RarityCount((CardRarity)rarity.AsInt(), columns!.Required("count").Elements().ElementAt(row).AsInt())),
    ];
}
