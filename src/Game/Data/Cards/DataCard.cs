using Newtonsoft.Json.Linq;

namespace GaleFront.Game.Data.Cards;

/// <summary>What squads, heroes and supports have in common as cards.</summary>
public class DataCard : StorageObject
{
    /// <summary>As a level, stands for the one at which the local player owns the card.</summary>
    public const int LocalPlayersLevel = -1;

    private static readonly List<int> CardSids = [];

    public int MaxLevel;
    public int startLevel;

    /// <summary>The energy that playing the card costs.</summary>
    public int scores = 1;
    public UnitClassType _class;
    public PathfinderUnitType pathfinder;
    public CellOccupationType cellOccupation = CellOccupationType.NotDefined;
    public int uselimit;
    public CardType _cardType;
    public CardRarity rarity;

    /// <summary>The index of the league whose pool brings the card.</summary>
    public int UnlockLeagueIndex { get; set; }

    public virtual bool UseUnitsLimit => uselimit == 1;

    public int NeedEnergy => scores;

    public bool CardAquired => PlayerLevel > startLevel || ManagerUtility.Instance.Stock.GetItemCount(sid) > 0;

    private int PlayerLevel => ManagerUtility.User.GetCardLevel(sid);

    /// <summary>The sid of every card ever parsed, the built-in squads among them.</summary>
    public static List<int> GetCardsList() => CardSids;

    public static CardType GetTypeCard(int sid) => DataUtility.Storage.GetObjectBySid<DataCard>(sid)?._cardType ?? CardType.NotDefined;

    public static CardRarity GetRangeType(int sid) => DataUtility.Storage.GetObjectBySid<DataCard>(sid)?.rarity ?? CardRarity.Normal;

    public override void DataParce(JToken item)
    {
        _class = (UnitClassType)item.Optional("u_type").IntOr((int)_class);

        // The test range parses the definitions a second time.
        if (!CardSids.Contains(sid))
        {
            CardSids.Add(sid);
        }
    }

    public void SetCardEnergy(int energy) => scores = energy;

    public void SetCardUnlockLeagueIndex(int unlockLeague) => UnlockLeagueIndex = unlockLeague;

    /// <summary>The stats that the card's screens list, in order.</summary>
    public virtual List<int> GetStatsToShow() => [];

    /// <summary>The price of reaching a level; null when there is no such level or it is free.</summary>
    public virtual Dictionary<int, int>? GetPrice(int lvl) => null;

    /// <summary>The player experience for reaching a level.</summary>
    public virtual int GetExperienceReward(int lvl) => 0;

    protected int ResolveLevel(int lvl) => lvl < 0 ? PlayerLevel : lvl;

    protected void ReadLevels<T>(JToken item, Dictionary<int, T> levels, Func<JToken, T> read)
    {
        foreach (var (key, record) in item.Optional("levels").Entries())
        {
            if (GameJson.TryInt(key, out var level))
            {
                MaxLevel = Math.Max(MaxLevel, level);
                levels.Add(level, read(record));
            }
        }
    }
}
