/*
 * Turns one league record into an object that can be asked about ratings, cards, chests and
 * divisions. The constructor has LeagueDataContainer.Read parse the record, then works out what
 * the record alone can't give: the type as an enum, the divisions, and a card pool that grows from
 * league to league through DataUtility.Rating. That pool relies on DataRating.Init, which adds
 * each league to its list before it builds the next. The properties and lookups mostly pass on
 * values held in data.
 */
using GaleFront.Game.Data.Cards;
using Newtonsoft.Json.Linq;

namespace GaleFront.Game.Data.Leagues;

/// <summary>One league: its rating borders, its cards and maps, its chests and its divisions.</summary>
public sealed class DataLeague
{
    /// <summary>
    /// Must match the record's "type" letter for letter, as the constructor throws on a text that
    /// is neither constant.
    /// </summary>
    public const string Qualifying_League = "Qualifying_League";
    public const string Rating_League = "Rating_League";

    /// <summary>Reads a league record. The league with the id before it must have been read already.</summary>
    public DataLeague(JToken record, int id)
    {
        ID = id;
        data = LeagueDataContainer.Read(record);
        leagueType = data.type switch
        {
            Qualifying_League => LeagueType.Qualifying_League,
            Rating_League => LeagueType.Rating_League,
            _ => throw new InvalidDataException($"League {id} has the unknown type \"{data.type}\"."),
        };
        leagueDivisions = [.. record.Optional("divisions").Elements().Select(ReadDivision)];

        // Once a league has been read, GetLeagueByID answers an unknown id with the first league
        // and not with null, so a gap in the ids would build on the first league's pool without an
        // error.
        var previous = id >= 2 ? DataUtility.Rating.GetLeagueByID(id - 1) : null;
        // After a league with the pool [10, 11], one that lists [12] gets [10, 11, 12]. Repeated
        // sids are kept.
        AllAvailableCardsPoolSid = [.. previous?.AllAvailableCardsPoolSid ?? [], .. data.CardsPool];
        var cards = FindCards(AllAvailableCardsPoolSid);
        AllAvailableHeroCardsPoolSid = [.. cards.Where(card => card._cardType == CardType.Hero).Select(card => card.sid)];
        // A Squad card is left out only when it has a general. A rarity without cards gets no key,
        // so look it up with TryGetValue.
        AllAvailableCardsDataByRarity = cards
            .Where(card => card is not ({ _cardType: CardType.Hero } or DataSquad { _cardType: CardType.Squad, general: not Constants.EMPTY_OBJECT_SID }))
            .GroupBy(card => (int)card.rarity)
            .ToDictionary(group => group.Key, group => group.ToList());
    }

    public int ID { get; }
    public LeagueDataContainer data { get; }
    public LeagueType leagueType { get; }
    public List<LeagueDivisionData> leagueDivisions { get; }

    /// <summary>The cards of this league and of all before it.</summary>
    public List<int> AllAvailableCardsPoolSid { get; }
    public List<int> AllAvailableHeroCardsPoolSid { get; }

    /// <summary>The available cards other than heroes and their squads.</summary>
    public Dictionary<int, List<DataCard>> AllAvailableCardsDataByRarity { get; }

    public string Type => data.type;
    public string IconName => data.view;
    public string Name => TextTranslate.GetTextByPath(data.title);
    public FromTo<int> RatingBorders => data.RatingBorders;
    public List<int> CardsPoolSid => data.CardsPool;
    public List<DataCard> CardsPoolData => FindCards(data.CardsPool);
    public Dictionary<int, LeagueChestData> ChestsPoolData => data.ChestsData;
    public int RatingDrop => data.LeagueDropOffset;
    public int AllowableLevelCard => data.allowableLevelCard;
    public int WinLimit => data.WinMaterialsLimit;
    public int DonateLimit => data.ClanCardDonateLimit;
    public Dictionary<int, int> WinMaterialsSid => data.WinMaterialsList;
    public int FinishRatingDrop => leagueType == LeagueType.Rating_League ? data.FinishRatingDrop : 0;
    public Dictionary<int, int> FinishRewardList => leagueType == LeagueType.Rating_League ? data.FinishRewardList : [];
    public CardRarity[] AvailableCardsRquestRarity => [.. data.ClanCardRequestsData.Select(row => row.Rarity)];
    public CardRarity[] AvailableCardsDonateRarity => [.. data.ClanCardDonateData.Select(row => row.Rarity)];

    /// <summary>
    /// A rating on a border shared by two leagues is in both; DataRating.GetLeagueByRating then
    /// takes the league that starts lower.
    /// </summary>
    public bool Contains(int rating) => RatingBorders.from <= rating && rating <= RatingBorders.to;

    public string GetLeagueName() => Name;

    public List<int> GetMapsPool() => data.MapsPool;

    public LeagueChestData? GetChestBySid(int sid)
    {
        // Ordinary chests are searched first, so they win if an event chest has the same sid.
        var chest = data.ChestsData.GetValueOrDefault(sid) ?? data.EventChestsData.GetValueOrDefault(sid);
        if (chest == null)
        {
            Log.Info($"No chest in league {ID} with sid {sid}");
        }

        return chest;
    }

    public LeagueEventChestData? GetEventChestBySid(int sid)
    {
        if (!data.EventChestsData.TryGetValue(sid, out var chest))
        {
            Log.Info($"No event chest in league {ID} with sid {sid}");
        }

        return chest;
    }

    /// <summary>
    /// RarityCount is a struct, so Find returns its default for a rarity without a row and the
    /// limit is 0.
    /// </summary>
    public int GetRequestLimitByRarity(CardRarity rarity) => data.ClanCardRequestsData.Find(row => row.Rarity == rarity).Count;

    public int GetDonateLimitByRarity(CardRarity rarity) => data.ClanCardDonateData.Find(row => row.Rarity == rarity).Count;

    /// <summary>Divisions are counted from 1.</summary>
    public LeagueDivisionData? GetDivisionData(int divisionID) => leagueDivisions.ElementAtOrDefault(divisionID - 1);

    /// <summary>
    /// OfType drops nulls and objects that aren't cards, so the result can be shorter than the list
    /// of sids.
    /// </summary>
    private static List<DataCard> FindCards(List<int> sids) => [.. sids.Select(DataUtility.Storage.GetObjectBySid).OfType<DataCard>()];

    private static LeagueDivisionData ReadDivision(JToken record)
    {
        var division = GameJson.Map<LeagueDivisionData>(record);
        // The serializer fills fields only, and cardReward is a property, so it is set here. Only
        // the first entry counts: {"2": 5} gives rarity 2 and count 5, and an empty reward throws.
        var (rarity, count) = record.Required("reward").Entries().First();
        division.cardReward = new((CardRarity)GameJson.Int(rarity), count.AsInt());
        return division;
    }
}
