/*
 * Describes a squad or hero card: its soldiers, its levels and the stats that result. DataParce
 * reads the shared card data first, then levels and soldiers, and finally decides between hero and
 * squad. Stat queries look at the level's own values and fall back on the main soldier, found
 * through storage on each read, so the soldiers must be stored before anyone asks.
 */
using Newtonsoft.Json.Linq;

namespace GaleFront.Game.Data.Cards;

/// <summary>A card that puts soldiers on the map, or a hero.</summary>
public sealed class DataSquad : DataCard
{
    public string activateAbilityPreview = "";
    public string deactivateAbilityPreview = "";

    /// <summary>Of a hero: the card that is played as its skill.</summary>
    public int skill = Constants.EMPTY_OBJECT_SID;

    /// <summary>Of a hero's own squad: that hero.</summary>
    public int general = Constants.EMPTY_OBJECT_SID;
    public int heroSquad = Constants.EMPTY_OBJECT_SID;
    public int PathfinderUnitType;
    public int CellOccupationType;
    public int canBeSelected;
    public int canCapturePoints;

    /// <summary>Soldier sid and head count; the first pair is the squad's main soldier.</summary>
    public List<KeyValuePair<int, int>> _soldiers { get; private set; } = [];
    public Dictionary<int, SquadLevelData> _levels { get; } = [];

    public PathfinderUnitType PathfinderType => (PathfinderUnitType)PathfinderUnitType;

    /// <summary>
    /// An inherited cellOccupation that has been set wins over the raw number. The Cards prefix is
    /// needed because the int field CellOccupationType hides the enum of that name in an
    /// expression.
    /// </summary>
    public CellOccupationType CellOccupation =>
        cellOccupation == Cards.CellOccupationType.NotDefined ? (CellOccupationType)CellOccupationType : cellOccupation;

    public bool CanBeSelected => canBeSelected > 0;
    public bool CanCapturePoints => canCapturePoints > 0;
    public bool IsOpen => true;

    /// <summary>The first soldier, whose stats and class stand for the squad.</summary>
    public DataSoldier? MainSoldier => _soldiers.Count > 0 ? DataUtility.Storage.GetObjectBySid<DataSoldier>(_soldiers[0].Key) : null;

    public static int GetSquadSidForSoldierSid(int soldierSid) => GetSquadForSoldierSid(soldierSid)?.sid ?? -1;

    public static DataSquad? GetSquadForSoldierSid(int soldierSid)
    {
        foreach (var squad in DataUtility.Storage.Squads.Values)
        {
            // Only the main soldier is compared, so a soldier listed second or later does not lead
            // to its squad. If several squads share a main soldier, the first one enumerated is
            // returned.
            if (squad._soldiers.Count > 0 && squad._soldiers[0].Key == soldierSid)
            {
                return squad;
            }
        }

        return null;
    }

    public override void DataParce(JToken item)
    {
        base.DataParce(item);
        // Levels are added under their number and a repeated number throws, so an instance that
        // already holds levels cannot read them again.
        ReadLevels(item, _levels, ReadLevel);
        _soldiers = [.. item.Optional("personages").AsCounts()];
        // Without this key the card type and pathfinder keep the values they had.
        if (item.HasKey("u_type"))
        {
            _cardType = item["u_type"].IntOr(0) == (int)UnitClassType.Hero ? CardType.Hero : CardType.Squad;
            pathfinder = PathfinderType;
        }
    }

    public float GetStatValue(StatType stat, int lvl) => GetStatValue((int)stat, lvl);

    /// <summary>
    /// A level's value replaces the soldier's base and is not added to it: base 100 with 120 at
    /// level 5 gives 120 there, and 100 at a level that omits the stat. A negative level means the
    /// player's own.
    /// </summary>
    public float GetStatValue(int skillsid, int lvl) =>
        _levels.TryGetValue(ResolveLevel(lvl), out var level) && level.bonus.TryGetValue(skillsid, out var value)
            ? value
            : MainSoldier?.GetSkill(skillsid) ?? 0;

    /// <summary>
    /// The level is looked up as given; unlike in GetStatValue, a negative one is not turned into
    /// the player's.
    /// </summary>
    public override Dictionary<int, int>? GetPrice(int lvl) => _levels.GetValueOrDefault(lvl)?.GetPrice();

    public override int GetExperienceReward(int lvl) => _levels.GetValueOrDefault(lvl)?.experienceReward ?? 0;

    public override List<int> GetStatsToShow()
    {
        if (_cardType != CardType.Hero)
        {
            return MainSoldier?.displayAbilities ?? [];
        }

        if (skill == Constants.EMPTY_OBJECT_SID)
        {
            Log.Info($"NO skill in hero card {sid}!!!");
            return [];
        }

        // A hero has no stats of its own to list, so those of its skill card are shown, whether
        // that is a support or a squad. A sid that finds neither gives an empty list.
        return DataUtility.Storage.GetObjectBySid(skill) switch
        {
            DataSupport support => support.displayAbilities,
            DataSquad squad => squad.MainSoldier?.displayAbilities ?? [],
            _ => [],
        };
    }

    /// <summary>
    /// Just the first element of the reward counts as experience, and a missing reward gives 0.
    /// </summary>
    private static SquadLevelData ReadLevel(JToken level) => new()
    {
        price = level.Optional("obj").OnlyCounts(),
        experienceReward = level.Optional("rew").Elements().FirstOrDefault()?.AsInt() ?? 0,
        bonus = level.Optional("char").Entries().ToDictionary(stat => GameJson.Int(stat.Key), stat => GameJson.Float(stat.Value.AsText())),
    };
}
