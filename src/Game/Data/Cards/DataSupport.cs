/*
 * Describes a support card: base stats, damage factors, target cells and the values that levels
 * override. DataParce runs the shared card parsing, fixes the type and pathfinder, then reads
 * levels and rekeys the text-keyed maps, which must be filled beforehand. Stat queries try the
 * level first and then the base stats, while damage factors go through DataSoldier's helper.
 */
using Newtonsoft.Json.Linq;

namespace GaleFront.Game.Data.Cards;

/// <summary>A card that acts on an area of the map instead of bringing a squad.</summary>
public sealed class DataSupport : DataCard
{
    public Dictionary<string, float> abilities = [];
    public Dictionary<string, float> damage_factor = [];
    public List<int> displayAbilities = [];

    /// <summary>The cells that are hit, as directions from the target cell.</summary>
    public List<HexDirection> demagePoints = [];

    public Dictionary<int, float> skills { get; set; } = [];
    public Dictionary<UnitClassType, float> DamageFactor { get; private set; } = [];
    public Dictionary<int, SupportLevelData> _levels { get; } = [];

    /// <summary>
    /// The use limit in the definition has no effect on supports, even when it is 1.
    /// </summary>
    public override bool UseUnitsLimit => false;

    /// <summary>It heals or brings ammunition.</summary>
    public bool IsForOwnSide => GetSkill(StatType.Heal) > 0f || GetSkill(StatType.ReloadBoost) > 0f;

    /// <summary>The factor of a support against a soldier; 1 when none is given.</summary>
    public static float GetDamageFactor(int sidSuppots, int sidTarget) =>
        DataSoldier.FactorAgainst(DataUtility.Storage.GetObjectBySid<DataSupport>(sidSuppots)?.DamageFactor, sidTarget);

    public override void DataParce(JToken item)
    {
        base.DataParce(item);
        // Set for every support regardless of its definition, unlike a squad, whose pathfinder and
        // type depend on the data.
        pathfinder = PathfinderUnitType.AllCells;
        _cardType = CardType.Support;
        ReadLevels(item, _levels, ReadLevel);
        skills = abilities.WithSidKeys();
        DamageFactor = DataSoldier.WithClassKeys(damage_factor);
    }

    public float GetStatValue(StatType stat, int lvl, bool isFull = false) => GetStatValue((int)stat, lvl, isFull);

    /// <summary>
    /// A value listed at the level replaces the base, even when it is 0: base 50 with 0 at level 2
    /// gives 0 there. An unknown level or unlisted stat gives the base, and a stat missing there
    /// too gives 0. A negative level means the player's own.
    /// </summary>
    public float GetStatValue(int skillsid, int lvl, bool isFull = false) =>
        _levels.TryGetValue(ResolveLevel(lvl), out var level) && level.skills.TryGetValue(skillsid, out var value) ? value : GetSkill(skillsid);

    public float GetSkill(StatType skill) => GetSkill((int)skill);

    public float GetSkill(int skillSid) => skills.GetValueOrDefault(skillSid);

    public override Dictionary<int, int>? GetPrice(int lvl) => _levels.GetValueOrDefault(lvl)?.GetPrice();

    public override int GetExperienceReward(int lvl) => _levels.GetValueOrDefault(lvl)?.experienceReward ?? 0;

    public override List<int> GetStatsToShow() => displayAbilities;

    /// <summary>
    /// An unknown level yields the literal word "description", whereas a known level without that
    /// text yields an empty string.
    /// </summary>
    public string GetInfo(int lvl) => _levels.GetValueOrDefault(lvl)?.GetInfo("description") ?? "description";

    private static SupportLevelData ReadLevel(JToken record)
    {
        // The reward is the last of the listed counts, not the first as for squads, and 0 when
        // there are none.
        var level = new SupportLevelData
        {
            price = record.Optional("obj").OnlyCounts(),
            req = record.Optional("req").Entries().ToDictionary(text => text.Key, text => text.Value.AsText()),
            experienceReward = record.Optional("rew").OnlyCounts().Values.LastOrDefault(),
        };
        foreach (var (key, value) in record.Optional("abilities").Entries())
        {
            // Keys that are not numbers are skipped. Should two keys parse to the same stat, the
            // first value is kept.
            if (GameJson.TryInt(key, out var stat))
            {
                level.skills.TryAdd(stat, value.FloatOr(0));
            }
        }

        return level;
    }

    /// <summary>One level of a support card.</summary>
    public sealed class SupportLevelData : CardLevelData
    {
        public Dictionary<string, string> req { get; init; } = [];
        public Dictionary<int, float> skills { get; set; } = [];

        public string GetInfo(string description) => req.GetValueOrDefault(description, "");

        public float GetBonus(StatType t) => GetBonus((int)t);

        /// <summary>
        /// Reads this level alone: a stat it does not list gives 0, without the fallback to the
        /// card's base that GetStatValue makes.
        /// </summary>
        public float GetBonus(int t) => skills.GetValueOrDefault(t);
    }
}
